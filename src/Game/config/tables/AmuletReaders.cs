namespace brav.vrk.common.etc;

public sealed class AmuletAffixSimpleNameInfoReader : DataReader<AmuletAffixSimpleNameInfoReader, AmuletAffixSimpleNameInfo>
{
    public string getSimpleNameByAffixID(uint affixID) => getItem(affixID)?.simpleName.getText() ?? "";
}

public sealed class AmuletAttrInfoReader : LevelReader<AmuletAttrInfoReader, AmuletAttrInfo>
{
    public AmuletAttr? getAttrInfo(uint level, int attrIndex) => getItem(level)?.attrList[attrIndex];
}

public sealed class AmuletLotteryActivationInfoReader :
    DataReader<AmuletLotteryActivationInfoReader, AmuletLotteryActivationInfo>
{
    private int m_maxLotteryRewardCount = -1;

    /// <summary>Returns the highest number of daily draws that has a reward, or -1 for an empty table.</summary>
    public int getMaxLotteryRewardCount()
    {
        if (m_maxLotteryRewardCount == -1)
            foreach (var row in getAllItem().Values)
                m_maxLotteryRewardCount = Math.Max(m_maxLotteryRewardCount, row.id);
        return m_maxLotteryRewardCount;
    }
}

public sealed class AmuletLotteryCostInfoReader : DataReader<AmuletLotteryCostInfoReader, AmuletLotteryCostInfo>
{
    private readonly List<uint> m_rewardList = [];

    /// <summary>Returns the reward group of each draw of a day.</summary>
    public List<uint> getRewardList()
    {
        if (m_rewardList.Count == 0)
            foreach (var row in getAllItem().Values)
                m_rewardList.Add((uint)row.rewardID);
        return m_rewardList;
    }
}
