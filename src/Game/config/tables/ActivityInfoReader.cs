namespace brav.vrk.common.etc;

public sealed class ActivityInfoReader : DataReader_16<ActivityInfoReader, ActivityInfo>
{
    private readonly List<ActivityInfo> m_infoList = [];

    /// <summary>The list is the same one every time and holds the newest answer.</summary>
    public List<ActivityInfo> getInfoListByType(byte type)
    {
        m_infoList.Clear();
        foreach (var row in getAllItem().Values)
            if (row.type == type)
                m_infoList.Add(row);
        return m_infoList;
    }
}
