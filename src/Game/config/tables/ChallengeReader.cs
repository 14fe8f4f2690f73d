namespace brav.vrk.battle.logic.room.etc;

public sealed class ChallengeReader : DataReader<ChallengeReader, ChallengeInfo>
{
    private readonly List<ChallengeInfo> m_challengeInfoList = [];

    /// <summary>In the order of their ids.</summary>
    public List<ChallengeInfo> getChallengeInfoList() => m_challengeInfoList;

    /// <summary>The challenge that has this floor, alone or in a team.</summary>
    public ChallengeInfo? findInfoByFloor(int floor) =>
        findFirst(floor, static (row, floor) => row.singleLevel == floor || row.multiLevel == floor);

    protected override void onLoaded()
    {
        m_challengeInfoList.AddRange(getAllItem().Values);
        m_challengeInfoList.Sort(static (a, b) => a.id.CompareTo(b.id));
    }
}
