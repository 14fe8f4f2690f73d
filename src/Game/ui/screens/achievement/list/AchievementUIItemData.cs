using brav.vrk.achievement.etc;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.growth;
using brav.vrk.quest.etc;
using Tab = game.ui.uidata.achievement.AchievementUIData.Tab;

namespace game.ui.uidata.achievement;

/// <summary>What a list shows of a quest, an achievement or an objective of a growth fund. Each init method resets all fields.</summary>
public sealed class AchievementUIItemData
{
    public readonly List<RewardNameInfo> rewardNameInfos = [];

    private uint m_id;
    private LangText? m_name;
    private LangText? m_desc;
    private State m_state;
    private Type m_type;
    private Tab m_tag;
    private int m_achScores;
    private uint m_progress;
    private uint m_goal;

    /// <summary>In the order in which lists show them.</summary>
    public enum State
    {
        WaitClaim,
        WaitFinish,
        Finish,
        Count,
    }

    public enum Type
    {
        QUEST,
        ACHIEVEMENT,
        GROWTH,
    }

    public uint getID() => m_id;

    public string getName() => m_name?.getText() ?? "";

    public string getDesc() => m_desc?.getText() ?? "";

    /// <summary>Returns the tab that lists an achievement, or <see cref="Tab.Season"/> for none.</summary>
    public static Tab getTag(AchievementInfo info) => Tab.Grow + info.tag is var tab and <= Tab.Guild ? tab : Tab.Season;

    public State getState() => m_state;

    public Type getType() => m_type;

    /// <summary>Returns the tab that lists the entry, or <see cref="Tab.Season"/> for none.</summary>
    public Tab getTag() => m_tag;

    /// <summary>Returns the season experience that comes with the reward.</summary>
    public int getAchScores() => m_achScores;

    public bool hasReward() => rewardNameInfos.Count > 0;

    public uint getProgress() => m_progress;

    public uint getGoal() => m_goal;

    public AchievementUIItemData init(Quest quest) =>
        initByQuestID(quest.id).initProgress(quest.objects, quest.isFinish(), isTaken: quest.isTakeReward != 0);

    public AchievementUIItemData init(Achievement achievement) =>
        initByAchievementID(achievement.id).initProgress(achievement.objects, achievement.isFinish(), isTaken: false);

    public AchievementUIItemData init(
        uint fundID, byte objectIndex, bool isFinished, bool isTaken, GrowthFundDetail detail, QuestObject objective)
    {
        m_id = GrowthControl.makeGrowthID(fundID, objectIndex);
        m_type = Type.GROWTH;
        m_tag = Tab.Growth;
        return initBase(name: null, detail.desc, scores: 0, detail.rewards).initProgress([objective], isFinished, isTaken);
    }

    /// <summary>For a quest whose reward has been taken.</summary>
    public AchievementUIItemData initByQuestID(uint id)
    {
        QuestInfo? info = QuestReader.getInstance().getItem(id);
        debuger.assert(info != null, $"这个任务的信息不存在 id {id}");
        m_id = id;
        m_type = Type.QUEST;
        m_tag = (QuestType)info.type switch
        {
            _ when info.isGuild == 1 => Tab.Guild,
            QuestType.QT_DAILY => Tab.Daily,
            QuestType.QT_WEEKLY => Tab.Weekly,
            _ => Tab.Season,
        };
        return initBase(info.name, info.desc, info.starNum, info.awardTables);
    }

    /// <summary>For an achievement whose reward has been taken.</summary>
    public AchievementUIItemData initByAchievementID(uint id)
    {
        AchievementInfo? info = AchievementReader.getInstance().getItem(id);
        debuger.assert(info != null, $"这个成就的信息没有了 id {id}");
        m_id = id;
        m_type = Type.ACHIEVEMENT;
        m_tag = getTag(info);
        return initBase(info.name, info.desc, info.starNum, info.awardTable == 0 ? [] : [info.awardTable]);
    }

    private AchievementUIItemData initBase(LangText? name, LangText desc, int scores, List<uint> rewardGroups)
    {
        m_name = name;
        m_desc = desc;
        m_achScores = scores;
        m_state = State.Finish;
        m_progress = 0;
        m_goal = 0;
        rewardNameInfos.Clear();
        rewardNameInfos.AddRange(
            rewardGroups.Select(id => RewardGroupReader.getInstance().getServerRewardGroupLevelItem(id).nameInfo));
        return this;
    }

    private AchievementUIItemData initProgress(List<QuestObject> objectives, bool isFinished, bool isTaken)
    {
        if (isFinished)
            m_state = isTaken ? State.Finish : State.WaitClaim;
        else
            m_state = State.WaitFinish;
        m_progress = (uint)objectives.Sum(objective => objective.getProgress());
        m_goal = (uint)objectives.Sum(objective => objective.getGoal());
        return this;
    }
}

public static class AchievementDataSorter
{
    /// <summary>Orders claimable entries first, then open ones, then claimed ones, each by id.</summary>
    public static int Sort(AchievementUIItemData lhs, AchievementUIItemData rhs) =>
        (lhs.getState(), lhs.getID()).CompareTo((rhs.getState(), rhs.getID()));
}
