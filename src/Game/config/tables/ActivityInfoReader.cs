namespace brav.vrk.common.etc;

public sealed class ActivityInfoReader : DataReader_16<ActivityInfoReader, ActivityInfo>
{
    private readonly List<ActivityInfo> m_infoList = [];

    /// <summary>Returns a shared list, which the next call overwrites.</summary>
    public List<ActivityInfo> getInfoListByType(byte type)
    {
        m_infoList.Clear();
        foreach (var row in getAllItem().Values)
            if (row.type == type)
                m_infoList.Add(row);
        return m_infoList;
    }
}
