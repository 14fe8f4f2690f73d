using brav.vrk.account;
using brav.vrk.mokuai.etc;
using game.ui.uidata.bag;

namespace brav.vrk.mokuai;

/// <summary>The character's block experience, its unlocked board cells, and the blocks that are not on the board.</summary>
public sealed class MokuaiControl(Character owner)
{
    /// <summary>How many more cells each extractor level lets the player unlock.</summary>
    public const int UNLOCKS_PER_LEVEL = 3;

    private readonly OrderedDictionary<string, Mokuai> m_mokuais = [];

    // The blocks received since the last exchange began.
    private readonly List<string> m_rewardMokuaiUuidList = [];
    private readonly Dictionary<byte, uint> m_rewardCnt = [];

    /// <summary>What was there before an exchange whose answer was lost.</summary>
    private HashSet<string>? m_uuidsBeforeLostExchange;

    private uint m_mokuaiExp;
    private long m_unlockedMask = -1;
    private int m_leftUnlockTimes;

    private int lockedCellCount => MopanPos.all.Count(isMopanCellLocked);

    /// <summary>Returns null for a cell that has no price.</summary>
    public static UnlockMopanInfo? findUnlockInfo(MopanPos pos) => UnlockMopanCellReader.getInstance().getItem((uint)pos.index + 1);

    public static CostDetail getUnlockCostDetail(MopanPos pos)
    {
        UnlockMopanInfo? row = findUnlockInfo(pos);
        debuger.assert(row != null, $"目标格子ID: {pos.index + 1}没有解锁信息：{pos.x}, {pos.y}");
        return row.costs[0];
    }

    public static uint getMaxCount() => GlobalConfigReader.getInstance().mokuai_max_count;

    public IEnumerable<Mokuai> getMokuais() => m_mokuais.Values;

    public uint getCount() => (uint)m_mokuais.Count;

    public int getMokuaiCountByID(uint id) => getMokuais().Count(block => block.id == id);

    public Mokuai? findMokuai(string uuid) => m_mokuais.GetValueOrDefault(uuid);

    public void initMokuai(List<Mokuai> blocks) => blocks.ForEach(updateMokuai);

    public void updateMokuai(Mokuai block) => m_mokuais[block.uuid] = block;

    /// <summary>Stores a block that is new, and counts it among the rewards.</summary>
    public void addMokuai(Mokuai block)
    {
        if (owner.item.isServerUpdateItem)
            owner.item.serverRewardData.add(block);
        updateMokuai(block);
        m_rewardMokuaiUuidList.Add(block.uuid);
        byte quality = block.getInfo().quality;
        m_rewardCnt[quality] = m_rewardCnt.GetValueOrDefault(quality) + 1;
    }

    public void removeMokuai(string uuid) => m_mokuais.Remove(uuid);

    public void reset() => m_mokuais.Clear();

    public List<string> getRewardUuidList() => m_rewardMokuaiUuidList;

    public uint getRewardCnt(ITEM_QUALITY_TYPE quality) => m_rewardCnt.GetValueOrDefault((byte)quality);

    public void clearReward()
    {
        m_rewardMokuaiUuidList.Clear();
        m_rewardCnt.Clear();
    }

    /// <summary>Call when the connection breaks during an exchange.</summary>
    public void noteLostExchange() => m_uuidsBeforeLostExchange = [.. m_mokuais.Keys.Except(m_rewardMokuaiUuidList)];

    /// <summary>Queues a popup with the blocks of a lost exchange. Call it when all blocks have been loaded again.</summary>
    public void showLostExchange()
    {
        if (m_uuidsBeforeLostExchange is not { } before)
            return;
        m_uuidsBeforeLostExchange = null;
        owner.item.serverRewardData.clear();
        foreach (Mokuai block in getMokuais().Where(block => !before.Contains(block.uuid)))
            owner.item.serverRewardData.add(block);
        owner.item.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, $"{ActivityStringTable.GetReward}", refresh: false);
    }

    public uint getMokuaiExp() => m_mokuaiExp;

    public void setMokuaiExp(uint exp) => m_mokuaiExp = exp;

    /// <summary>Adds the gain to the reward popup of the running item request. Doesn't change the balance.</summary>
    public void addMokuaiExp(uint amount)
    {
        if (owner.item.isServerUpdateItem)
            owner.item.serverRewardData.add(UIRewardType.MOKUAIEXP, amount);
    }

    /// <param name="mask">Has a bit set for each unlocked cell.</param>
    public void setMopanLock(long mask, int unlockCount)
    {
        (m_unlockedMask, m_leftUnlockTimes) = (mask, unlockCount);
        checkUnlockTimes();
    }

    public bool isMopanCellLocked(MopanPos pos) => (m_unlockedMask & (1L << pos.index)) == 0;

    /// <summary>Returns how many cells the player may still unlock.</summary>
    public int getUnLockTimes() => m_leftUnlockTimes;

    /// <summary>Returns how many unlocks the next extractor level would add.</summary>
    public int getNextLevelUnLockTimes() => Math.Min(UNLOCKS_PER_LEVEL, lockedCellCount - m_leftUnlockTimes);

    public void addUnlockTimes(int count)
    {
        m_leftUnlockTimes += count;
        checkUnlockTimes();
    }

    public void show()
    {
        foreach (Mokuai block in getMokuais())
            debuger.log(block.ToString());
    }

    private void checkUnlockTimes() => m_leftUnlockTimes = Math.Min(m_leftUnlockTimes, lockedCellCount);
}
