/*
 * Builds a player with a season, quests, achievements and a guild, and opens the achievement
 * screen on a chosen tab. The base sample does this in its open method, and derived samples either
 * override the tab or call the base and then act on the open screen. Three samples use
 * FollowUpSample instead and give the path of a tab's button. Progress is derived from the ids in
 * the game's tables, so the same tables give the same picture.
 */
using brav.vrk.account.season;
using brav.vrk.account.season.etc;
using brav.vrk.achievement.etc;
using brav.vrk.quest;
using brav.vrk.quest.etc;
using Engine;
using game.ui.uidata.achievement;
using game.ui.uidata.guild;

namespace game.ui.samples;

/// <summary>An apprentice in the third week of a season, with quests and achievements in every state.</summary>
[SampleOf(UIPaths.ACHIEVEMENT)]
public class SeasonPassSample : ScreenSample
{
    /// <summary>
    /// Fixed, because the season's start and deadline are counted from the current time and would
    /// otherwise differ from run to run.
    /// </summary>
    private const int NOW = 1_781_071_200;

    protected virtual AchievementUIData.Tab tab => AchievementUIData.Tab.Season;

    /// <summary>
    /// Can be used only once open has run, since the screen's data must exist by then.
    /// </summary>
    protected static Node screen => UIModule.getInstance().getUIData<AchievementUIData>()!.Node;

    protected override void open()
    {
        SamplePlayer.inCamp();
        // Must come before the season and the quests, as both read time.now().
        time.reset(NOW, time.timeZone);
        // The start lies two whole weeks before the current week, which makes this the third and
        // agrees with weekIndex. The logs have gaps below level 7: 4 is missing from the first, 3
        // and 4 from the second.
        SamplePlayer.account.seasonControl.setData(new()
        {
            seasonIndex = 2,
            weekIndex = 3,
            startTime = time.beginOfWeek(time.now()) - 2 * time.SECS_PER_WEEK,
            duration = 84,
            card = SeasonCardUtils.APPRENTICE,
            deadline = time.now() + 3 * time.SECS_PER_DAY,
            level = 7,
            exp = 640,
            awardLogs = [new() { id = SeasonCardUtils.NORMAL, logs = [1, 2, 3, 5] }, new() { id = SeasonCardUtils.APPRENTICE, logs = [1, 2, 5] }],
        });
        SamplePlayer.character.quest.initQuest([.. QuestReader.getInstance().getAllItem().Values.Select(createQuest)]);
        // Ids such as 1, 5 and 9 go to the log of finished achievements; the others become running
        // ones with objectives. An id is never in both.
        var achievements = AchievementReader.getInstance().getAllItem().Values.ToLookup(info => info.id % 4 == 1);
        SamplePlayer.character.achievement.initAchievementLog([.. achievements[true].Select(info => info.id)]);
        SamplePlayer.character.achievement.initAchievement(
            [.. achievements[false].Select(info => new Achievement { id = info.id, objects = createObjectives(info.id, info.objects) })]);
        // Needed before opening, because the guild tab's button is active only for a player with a
        // guild.
        GuildSample.loadOwnGuild();
        UIModule.getInstance().openOverlay(UIPaths.ACHIEVEMENT, tab);
    }

    /// <summary>
    /// Ids divisible by 6 have their reward taken. They are divisible by 3 as well, so
    /// createObjectives has finished them, and no unfinished quest counts as taken.
    /// </summary>
    private static Quest createQuest(QuestInfo info) =>
        new() { id = info.id, isTakeReward = (byte)(info.id % 6 == 0 ? 1 : 0), objects = createObjectives(info.id, info.objects) };

    /// <summary>Every third id is finished, and the others are some way along.</summary>
    private static PyxoArray<QuestObject> createObjectives(uint id, List<QuestObjectInfo> infos)
    {
        PyxoArray<QuestObject> objectives = Objectives.create(infos, time.now());
        // With a goal of 9, id 3 gets 9, id 4 gets 6 and id 5 gets 3.
        objectives.ForEach(objective => objective.add(objective.getGoal() * (3 - id % 3) / 3));
        return objectives;
    }
}

[SampleOf(UIPaths.ACHIEVEMENT + " daily")]
public sealed class DailyQuestsSample : SeasonPassSample
{
    protected override AchievementUIData.Tab tab => AchievementUIData.Tab.Daily;
}

[SampleOf(UIPaths.ACHIEVEMENT + " adventure")]
public sealed class AdventureAchievementsSample : SeasonPassSample
{
    protected override AchievementUIData.Tab tab => AchievementUIData.Tab.Adventure;
}

[SampleOf(UIPaths.ACHIEVEMENT + " buy")]
public sealed class BuySeasonLevelsSample : SeasonPassSample
{
    protected override void open()
    {
        base.open();
        // Goes through the button's own handler; tap throws if the node has neither a toggle nor a
        // click handler, so a lost binding fails the sample.
        tap(screen.Need("Title/Buyexp"));
    }
}

[SampleOf(UIPaths.ACHIEVEMENT + " taken")]
public sealed class TakenSeasonRewardsSample : SeasonPassSample
{
    protected override void open()
    {
        base.open();
        // Rewards of the first four season levels. Those that are not a RewardNameInfo are
        // dropped, as playVfx takes only that type.
        List<RewardNameInfo> rewards =
        [
            .. SeasonLevelInfoReader.getInstance().getAllItem().Values.Take(4)
                .SelectMany(info => new BattlepassRewardUIItemData(info).rewards.OfType<RewardNameInfo>()),
        ];
        // Plays the effect directly on the screen's own node, without claiming anything. The
        // display time is 0 here, where the screen itself passes a second.
        new BattlepassGetReward(screen.Need("TopPanel/Getreward"), onClose: () => { }, showTip: _ => { }).playVfx(rewards, displayTime: 0);
    }
}

/// <summary>
/// The path must match the button's name in AchievementTabs, or the tab is not found.
/// </summary>
[SampleOf(UIPaths.ACHIEVEMENT + " weekly")]
public sealed class WeeklyQuestsSample() : FollowUpSample(UIPaths.ACHIEVEMENT, "TabButton/TabB_Week");

[SampleOf(UIPaths.ACHIEVEMENT + " growth")]
public sealed class GrowthAchievementsSample() : FollowUpSample(UIPaths.ACHIEVEMENT, "TabButton/TabB_Growing");

[SampleOf(UIPaths.ACHIEVEMENT + " challenge")]
public sealed class ChallengeAchievementsSample() : FollowUpSample(UIPaths.ACHIEVEMENT, "TabButton/TabB_Challenge");

[SampleOf(UIPaths.ACHIEVEMENT + " guild")]
public sealed class GuildQuestsSample : SeasonPassSample
{
    protected override AchievementUIData.Tab tab => AchievementUIData.Tab.Guild;
}
