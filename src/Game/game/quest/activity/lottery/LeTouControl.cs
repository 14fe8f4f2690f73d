namespace brav.vrk.leTou;

/// <summary>The account's grid lottery boards. The server draws; cell and reward states are derived from its records.</summary>
public sealed partial class LeTouControl
{
    private const int MANY_DRAWS = 10;

    private readonly List<LeTouInfo> m_letouInfoList = [];
    private readonly List<LeTouData> m_recordDatas = [];

    /// <summary>Builds the board of a grid lottery, unless it has one.</summary>
    public void initLeTouData(uint activityID)
    {
        if (getInfoByActivityID(activityID) == null && ActivityInfoReader.getInstance().getItem(activityID)?.body.letou is { } layout)
            m_letouInfoList.Add(new LeTouInfo(activityID, layout));
    }

    /// <summary>Drops the board of an activity that has started over, because loading a board never closes its cells.</summary>
    public void forget(uint activityID)
    {
        m_letouInfoList.RemoveAll(board => board.activityID == activityID);
        m_recordDatas.RemoveAll(record => record.activityID == activityID);
    }

    public LeTouInfo? getInfoByActivityID(uint activityID) =>
        m_letouInfoList.findFirst(activityID, static (board, id) => board.activityID == id);

    public LeTouData? getRecordData(uint activityID) => m_recordDatas.findFirst(activityID, static (record, id) => record.activityID == id);

    public void addRecord(params List<LeTouData> datas) => m_recordDatas.AddRange(datas);

    /// <summary>Clears the records; the boards keep their states.</summary>
    public void reset() => m_recordDatas.Clear();

    /// <summary>Records a draw. Positions outside the board are ignored.</summary>
    /// <param name="type">0 for one draw, otherwise ten.</param>
    /// <param name="countBefore">
    /// The number of draws when this one was requested. If the record has more, it has been loaded anew and includes this one.
    /// </param>
    public void addCellInfo(int type, ushort activityID, List<int> indexs, int countBefore)
    {
        if (getRecordData(activityID) is not { } record)
            addRecord(record = new LeTouData { activityID = activityID, datas = [], takeList = [], takeCountList = [] });
        if (record.count <= countBefore)
            record.count += type == 0 ? 1 : MANY_DRAWS;
        foreach (var index in indexs)
            if (getCellData(activityID, index) != null && !record.datas.Contains((byte)index))
                record.datas.Add((byte)index);
        updateLeTouData(activityID);
    }

    public void updateLeTouData(uint activityID)
    {
        if (getRecordData(activityID) is { } record)
            getInfoByActivityID(activityID)?.apply(record);
    }

    public void takeFinalReward(uint activityID) => getRecordData(activityID)?.finalReward = true;

    public bool checkTakenFinalReward(uint activityID) => getRecordData(activityID)?.finalReward == true;

    public void finishTakeLeTouReward(uint activityID, byte index) => getRewardItemData(activityID, index)?.state = RewardState.Taken;

    public void finishTakeLeTouCountReward(uint activityID, int count) =>
        countRewards(activityID).Find(reward => reward.data.count == count)?.state = RewardState.Taken;

    public CellData? getCellData(uint activityID, int index) => getInfoByActivityID(activityID)?.getCellDataByIndex(index);

    public bool checkCellActive(uint activityID, int index) => getCellData(activityID, index)?.active == true;

    public int getCellNumber(uint activityID, int index) => getCellData(activityID, index)?.number ?? 0;

    /// <summary>Returns the number of draws made.</summary>
    public int getCurRewardCount(uint activityID) => getRecordData(activityID)?.count ?? 0;

    /// <summary>Returns the number of draws that earns the last count reward.</summary>
    public int getMaxRewardCount(uint activityID) => countRewards(activityID).LastOrDefault()?.data.count ?? 0;

    /// <summary>Returns the number of draws that earns the count reward at a position.</summary>
    public int getRewardCount(uint activityID, int index) => countRewards(activityID).ElementAtOrDefault(index)?.data.count ?? 0;

    public RewardItemData? getRewardItemData(uint activityID, int index) =>
        getInfoByActivityID(activityID)?.rewardDatas.Find(reward => reward.data.id == index);

    public RewardCountData? getRewardCountData(uint activityID, int index) =>
        countRewards(activityID).Find(reward => reward.data.id == index);

    private List<RewardCountData> countRewards(uint activityID) => getInfoByActivityID(activityID)?.rewardCountDatas ?? [];
}
