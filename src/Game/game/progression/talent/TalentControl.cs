using brav.setting;
using brav.vrk.account;
using Engine;

namespace brav.vrk.talent;

/// <summary>A character's learned talents and unspent points. Pool 0 holds the common points, pool n those of tree n.</summary>
public sealed class TalentControl(Character character)
{
    public const int NO_TREE = -1;
    public const int COMMON_POOL = 0;

    private const int TREES_PER_KEY = 30;

    private readonly List<TalentData> m_datas = [];

    /// <summary>The points left in each pool.</summary>
    private readonly List<int> m_countData = [];

    /// <summary>The active tree's id minus 1, or <see cref="NO_TREE"/>.</summary>
    public int selectedTreeIndex;

    public enum TalentLevelUpErrorCode
    {
        OK,
        ErrorNoLevel,
        ErrorNoCount,
        ErrorNoCondition,
        ErrorMax,
        ErrorNoTalent,
    }

    /// <summary>Returns the pool that a talent spends.</summary>
    public static int getPool(uint treeID, uint talentID) =>
        TalentInfoReader.getInstance().getItem(talentID)?.type == (uint)TALENT_TYPE.TT_BLUE ? (int)treeID : COMMON_POOL;

    /// <summary>Returns the points that a talent of a tree has cost up to a level.</summary>
    public static int getTotalNeedCount(List<TalentDetail> talents, uint talentID, byte level) =>
        talents.Where(detail => detail.talentID == talentID)
            .SelectMany(static detail => TalentInfoReader.getInstance().getItem(detail.talentID)?.levelList ?? [])
            .Where(row => row.level <= level)
            .Sum(static row => row.needCount);

    /// <summary>Returns the points that learned talents have taken from a pool.</summary>
    public static int getSpentCount(List<TalentData> learned, int pool) => learned
        .Where(talent => getPool(talent.treeID, talent.talentID) == pool)
        .Sum(static talent =>
            getTotalNeedCount(TalentTreeInfoReader.getInstance().getItem(talent.treeID)?.talents ?? [], talent.talentID, talent.level));

    /// <summary>Changes the points of a pool, which is added if the server has left it out.</summary>
    public static void changePoints(List<int> pools, int pool, int change)
    {
        while (pools.Count <= pool)
            pools.Add(0);
        pools[pool] += change;
    }

    public void reset() => m_datas.Clear();

    public void copyData(List<TalentData> talents) => m_datas.AddRange(talents.Select(static talent => ProtoTypeClone(talent)));

    public void initCountData(int count)
    {
        m_countData.Clear();
        m_countData.AddRange(new int[count]);
    }

    public void loadInfo(int treeIndex) => selectedTreeIndex = treeIndex;

    /// <summary>Raises the level without touching the points.</summary>
    public void levelUp(uint treeID, uint talentID)
    {
        if (find(treeID, talentID) is { } talent)
            talent.level++;
        else
            m_datas.Add(new TalentData { treeID = treeID, talentID = talentID, level = 1 });
    }

    /// <summary>Unlearns everything, which returns the points.</summary>
    public void resetValue()
    {
        m_datas.ForEach(static talent => talent.level = 0);
        caculateCount();
    }

    /// <summary>Recomputes the points left from those earned and spent.</summary>
    public void caculateCount()
    {
        List<int> earned = character.prayControl.totalCountData;
        initCountData(earned.Count);
        for (var pool = 0; pool < earned.Count; pool++)
            m_countData[pool] = earned[pool] - getSpentCount(m_datas, pool);
    }

    public void decLeftPointByTreeID(int index, int count) => changePoints(m_countData, index, -count);

    public void addLeftPointByTreeID(int index) => changePoints(m_countData, index, 1);

    /// <summary>Returns 0 for a talent that isn't learned, and the highest level for one above it.</summary>
    public byte getLevelByID(uint treeID, uint talentID) =>
        Math.Min(find(treeID, talentID)?.level ?? 0, TalentInfoReader.getInstance().getMaxLevel(talentID));

    /// <summary>Returns the level of a talent in the first tree where it was learned.</summary>
    public byte getLevelByTalentID(uint talentID) => m_datas.Find(talent => talent.talentID == talentID)?.level ?? 0;

    public bool checkTalentUpgraded(uint treeID) => m_datas.Exists(talent => talent.treeID == treeID && talent.level != 0);

    public int getLeftCommonPoint() => getLeftPointByTreeID(COMMON_POOL);

    /// <summary>Returns 0 if an update has made the learned talents dearer than the points earned.</summary>
    public int getLeftPointByTreeID(int index) => Math.Max(m_countData.ElementAtOrDefault(index), 0);

    public bool hasSpentCommonPoint() => getLeftCommonPoint() < character.prayControl.getTotalCommonPoint();

    public bool checkCanLevelUp(int index, int count) => getLeftPointByTreeID(index) >= count;

    /// <summary>Returns the points left in the pool that a talent spends.</summary>
    public int getCountData(uint treeID, uint talentID) => getLeftPointByTreeID(getPool(treeID, talentID));

    public bool checkMeetPreviousCondition(PreviousCondition condition) => (PREVIOUSCONDITION_TYPE)condition.type switch
    {
        PREVIOUSCONDITION_TYPE.PCT_TALENT => getLevelByTalentID(condition.body.talent.talentID) >= Math.Max(condition.body.talent.level, 1),
        PREVIOUSCONDITION_TYPE.PCT_USERLEVEL => character.charData.level >= condition.body.userLevel.level,
        _ => false,
    };

    /// <summary>Checks whether a talent that is at <paramref name="level"/> can be raised.</summary>
    public TalentLevelUpErrorCode tryLevelUp(uint treeID, uint talentID, byte level)
    {
        var talents = TalentInfoReader.getInstance();
        if (level >= talents.getMaxLevel(talentID))
            return TalentLevelUpErrorCode.ErrorMax;
        if (talents.getLevelInfo(talentID, (byte)(level + 1)) is not { } next)
            return TalentLevelUpErrorCode.ErrorNoLevel;
        if (getCountData(treeID, talentID) < next.needCount)
            return TalentLevelUpErrorCode.ErrorNoCount;
        if (!character.conditionCheckControl.checkCondition(next.conditions))
            return TalentLevelUpErrorCode.ErrorNoCondition;
        if (TalentTreeInfoReader.getInstance().getTalentDetail(treeID, talentID) is not { } detail)
            return TalentLevelUpErrorCode.ErrorNoTalent;
        return detail.conditions.All(checkMeetPreviousCondition) ? TalentLevelUpErrorCode.OK : TalentLevelUpErrorCode.ErrorNoCondition;
    }

    /// <summary>Whether the player has opened a tree on this device.</summary>
    public bool checkUnlocked(uint treeID) => (getTreeValue(treeID / TREES_PER_KEY) & getSeenBit(treeID)) != 0;

    /// <summary>Remembers that the player has opened a tree.</summary>
    public void setTreeValue(uint treeID) =>
        Preferences.Set(getSeenKey(treeID / TREES_PER_KEY), getTreeValue(treeID / TREES_PER_KEY) | getSeenBit(treeID));

    private static int getTreeValue(uint index) =>
        GameDataCenter.getInstance().currentAccount == null ? 0 : Preferences.GetInt(getSeenKey(index));

    private static string getSeenKey(uint index) => $"{GameSetting.CharacterPref.TALENT_TREE}{index}";

    private static int getSeenBit(uint treeID) => 1 << (int)(treeID % TREES_PER_KEY);

    private TalentData? find(uint treeID, uint talentID) => m_datas.Find(talent => talent.treeID == treeID && talent.talentID == talentID);
}
