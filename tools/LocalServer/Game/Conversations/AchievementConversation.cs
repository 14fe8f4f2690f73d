using brav.vrk.achievement.etc;
using brav.vrk.quest;

namespace LocalServer.Game.Conversations;

/// <summary>An achievement becomes active once its predecessor's goal has been reached, so that nothing done before the claim is lost.</summary>
[Conversation]
public static class AchievementConversation
{
    /// <summary>The client takes the finished achievements only before the answer.</summary>
    public static void LoadAchievementInfo(Player player, P_CS_LoadAchievementInfo_Req _)
    {
        var log = LogOf(player);
        FollowTable(player, log);
        Deal(log, player.Now);
        player.Send(new P_SC_LoadAchievementLogBody_Ntf { infos = log.finished });
        player.Send(new P_SC_LoadAchievementInfo_Ack { finishCount = (ushort)log.finished.Count, vecAchievementInfo = log.active });
    }

    public static P_SC_UpdateAchievement_Ack StoreProgress(Player player, P_CS_UpdateAchievement_Req request)
    {
        var achievement = Need(player, request.achievementID);
        var isFinishedNow = achievement.objects.StoreReport(request.objectIndex, request.finished, request.data, player.Now);
        if (isFinishedNow && achievement.getInfo() is { } info)
        {
            player.Game.Raise(new AchievementFinished(player, info));
            StartNext(player);
        }
        return new() { achievementID = achievement.id };
    }

    public static P_SC_TakeAchievementReward_Ack TakeReward(Player player, P_CS_TakeAchievementReward_Req request)
    {
        var (inventory, achievement) = (player.InventoryInCamp(), Need(player, request.achievementID));
        var info = achievement.getInfo();
        Refusal.Unless(info != null && achievement.objects.AreReached());
        if (info.awardTable != 0)
            player.Rewards.Grant(info.awardTable);
        new SeasonPass(player).AddExperience(info.starNum);

        var log = LogOf(player);
        log.active.Remove(achievement);
        log.finished.Add(info.id);
        player.Send(new P_SC_FinishAchievement_Ntf { achievementID = info.id });
        return new() { achievementID = info.id, itemVersion = inventory.Version };
    }

    public static void AddStars(CharacterDescribing describing) => describing.Entry.achievementStarNum =
        describing.Player.Section<AchievementLog>().finished.Sum(id => AchievementReader.getInstance().getItem(id)?.starNum ?? 0);

    private static AchievementLog LogOf(Player player) => player.Section<AchievementLog>();

    private static Achievement Need(Player player, uint id) =>
        LogOf(player).active.Find(achievement => achievement.id == id) ?? throw new Refusal();

    private static void FollowTable(Player player, AchievementLog log)
    {
        foreach (var achievement in log.active.Where(achievement => !achievement.objects.AreReached() && achievement.getInfo() != null))
        {
            achievement.objects.FollowTable(achievement.getInfo()!.objects, player.Now);
            if (achievement.objects.AreReached())
                player.Game.Raise(new AchievementFinished(player, achievement.getInfo()!));
        }
    }

    private static void StartNext(Player player)
    {
        foreach (var next in Deal(LogOf(player), player.Now))
            player.Send(new P_SC_AcceptAchievement_Ntf { achievement = next });
    }

    /// <summary>Activates the achievements that are due, and returns them.</summary>
    private static List<Achievement> Deal(AchievementLog log, int now)
    {
        List<Achievement> dealt =
        [
            .. from info in AchievementReader.getInstance().getAllItem().Values
               where info.previousAchievement == 0 || log.HasReached(info.previousAchievement)
               where !log.finished.Contains(info.id) && !log.active.Exists(achievement => achievement.id == info.id)
               select new Achievement { id = info.id, objects = Objectives.create(info.objects, now) },
        ];
        log.active.AddRange(dealt);
        return dealt;
    }
}

[Record]
public sealed partial class AchievementLog
{
    public List<Achievement> active = [];
    public List<uint> finished = [];

    public bool HasReached(uint id) => finished.Contains(id) || active.Exists(achievement => achievement.id == id && achievement.objects.AreReached());
}
