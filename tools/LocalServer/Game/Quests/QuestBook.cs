using brav;
using brav.vrk.account.season.etc;
using brav.vrk.quest;
using brav.vrk.quest.etc;
using static ProtoC.QuestType;

namespace LocalServer.Game;

/// <summary>
/// A character's quests. Daily and weekly ones are assigned again in each period, those of a recurring activity in each of its
/// runs, and all others once. The latest ones of other periods are kept: the machine's date may be wrong now.
/// </summary>
public sealed partial class QuestBook(Player player)
{
    /// <summary>Enough for a date that stays wrong for a week.</summary>
    private const int MaxPast = 150;

    private readonly QuestLog _stored = player.Section<QuestLog>();

    public List<Quest> Active => _stored.active;

    public List<uint> Finished => _stored.finished;

    /// <summary>Refuses the request if the quest isn't active.</summary>
    public Quest Need(uint id) => Active.Find(quest => quest.id == id) ?? throw new Refusal();

    /// <summary>Removes the quests of past periods and assigns those that are due.</summary>
    /// <returns>The notices for a client that has loaded its quests before.</returns>
    public List<Packable> Renew() => [.. DropDaily(), .. DropWeekly(), .. DropActivities(), .. Deal()];

    /// <summary>Makes the next <see cref="Renew"/> assign new quests for today.</summary>
    public void ForgetDay()
    {
        _stored.day = 0;
        Active.RemoveAll(quest => quest.isOfType(QT_DAILY));
    }

    /// <summary>Moves a quest to the log, so that it is never assigned again.</summary>
    public void Close(Quest quest)
    {
        Active.Remove(quest);
        Finished.Add(quest.id);
        player.Send(new P_SC_FinishQuest_Ntf { questID = quest.id });
    }

    private List<Packable> DropDaily()
    {
        var today = player.Game.Clock.StartOfDay;
        if (_stored.day == today)
            return [];
        _stored.day = today;
        Drop(quest => quest.isOfType(QT_DAILY));
        return [new P_SC_RefreshQuest_Ntf { type = (byte)QT_DAILY }];
    }

    private List<Packable> DropWeekly()
    {
        if (player.Game.IsPlain) // seven days from the quest's first one
            return Drop(quest => quest.isOfType(QT_WEEKLY) && player.Game.Clock.StartOfDay - quest.time > 6 * time.SECS_PER_DAY);
        var week = player.Game.Clock.StartOfWeek;
        if (_stored.week == week)
            return [];
        _stored.week = week;
        return Drop(quest => quest.isOfType(QT_WEEKLY));
    }

    /// <summary>Drops the tasks of other runs. An activity for the first purchase isn't of this kind and happens once.</summary>
    private List<Packable> DropActivities()
    {
        var runs = RecurringRuns();
        return Drop(quest => IsOfOtherRun(quest, runs));
    }

    private List<ActivityRun> RecurringRuns() => ActivityRun.All(player.Game, ACTIVITY_TYPE.AT_QUEST)
        .FindAll(run => run.Info.activityUIType == (byte)UI_ACTIVITY_TYPE.UAT_QUEST);

    private static bool IsOfOtherRun(Quest quest, List<ActivityRun> runs) => runs.Exists(run =>
        (quest.time < run.Start || quest.time > run.End) && run.Body.quest.questList.Contains((ushort)quest.id));

    private List<Packable> Drop(Predicate<Quest> match)
    {
        var dropped = Active.FindAll(match);
        Active.RemoveAll(dropped.Contains);
        _stored.past.AddRange(dropped);
        _stored.past.RemoveRange(0, Math.Max(0, _stored.past.Count - MaxPast));
        return [.. dropped.Select(quest => new P_SC_FinishQuest_Ntf { questID = quest.id })];
    }

    private List<Packable> Deal()
    {
        var offered = OfferedBySeason();
        var kept = FindKept();
        List<Quest> dealt =
        [
            .. from info in QuestReader.getInstance().getAllItem().Values
               where !Finished.Contains(info.id) && !Active.Exists(quest => quest.id == info.id)
               let known = kept.Find(quest => quest.id == info.id)
               where known != null || (info.minLevel <= player.Detail.level && (offered.Contains(info.id) || !IsSeasonal(info)))
               select known ?? new Quest { id = info.id, time = player.Now, objects = Objectives.create(info.objects, player.Now) },
        ];
        Active.AddRange(dealt);
        _stored.past.RemoveAll(dealt.Contains);
        return [.. dealt.Select(quest => new P_SC_AcceptQuest_Ntf { quest = quest })];
    }

    /// <summary>Returns the dropped quests that are of the current day, week or run after all.</summary>
    private List<Quest> FindKept()
    {
        var (clock, runs) = (player.Game.Clock, RecurringRuns());
        return _stored.past.FindAll(quest =>
            quest.isOfType(QT_DAILY) ? clock.IsToday(quest.time)
            : quest.isOfType(QT_WEEKLY) ? clock.IsThisWeek(quest.time) && !player.Game.IsPlain
            : !IsOfOtherRun(quest, runs));
    }

    /// <summary>The quests that the season tables offer to the player's card in this week.</summary>
    private HashSet<uint> OfferedBySeason()
    {
        var pass = new SeasonPass(player);
        var card = SeasonCardInfoReader.getInstance().getItem(pass.ActiveCard)!;
        var daily = SeasonDailyQuestInfoReader.getInstance().getAllItem().Values
            .Where(row => row.matchCards.Contains(card.id))
            .Take(card.dailyQuestCount)
            .Select(row => row.questID);
        var weekly = SeasonWeeklyQuestInfoReader.getInstance().getAllItem().Values
            .Where(row => row.week == pass.Season.Week)
            .SelectMany(row => row.quests)
            .Where(entry => entry.matchCards.Contains(card.id))
            .Select(entry => entry.questID);
        return [.. daily, .. weekly];
    }

    /// <summary>Whether the season tables decide who gets the quest. Everybody gets the others.</summary>
    private static bool IsSeasonal(QuestInfo info) =>
        info.type == (byte)QT_WEEKLY || SeasonDailyQuestInfoReader.getInstance().getAllItem().Values.Any(row => row.questID == info.id);

    [Record]
    internal sealed partial class QuestLog
    {
        public List<Quest> active = [];
        public List<uint> finished = [];

        // The start of the day and of the week for which quests were last assigned.
        public int day;
        public int week;

        public List<Quest> past = []; // those that were dropped last
    }
}
