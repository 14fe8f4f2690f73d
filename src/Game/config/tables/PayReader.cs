namespace brav.vrk.common.etc;

/// <summary>What can be bought with money, the most important first and then the dearest.</summary>
public sealed class PayReader : DataReader<PayReader, PayInfo>
{
    private readonly List<PayData> m_datas = [];
    private readonly List<PayInfo> m_outputPayInfo = [];

    /// <summary>
    /// Returns at most this many products that the account may buy, but at least one if there is any. The list is shared,
    /// and the next call overwrites it.
    /// </summary>
    public List<PayInfo> getPayInfo(int count, List<ProtoC.PayData>? accountRechargeRecords)
    {
        m_outputPayInfo.Clear();
        foreach (var group in m_datas)
        {
            foreach (var info in group.payInfoList)
            {
                if (!info.checkCondition(accountRechargeRecords))
                    continue;
                m_outputPayInfo.Add(info);
                if (m_outputPayInfo.Count >= count)
                    return m_outputPayInfo;
            }
        }
        return m_outputPayInfo;
    }

    public PayInfo? getItemByProductID(string productID) =>
        findFirst(productID, static (row, productID) => row.productID == productID);

    protected override void onLoaded()
    {
        m_datas.Clear();
        foreach (var row in getAllItem().Values)
        {
            var group = m_datas.Find(group => group.priority == row.priority);
            if (group == null)
                m_datas.Add(group = new PayData(row.priority));
            group.payInfoList.Add(row);
        }

        m_datas.Sort(static (a, b) => b.priority.CompareTo(a.priority));
        foreach (var group in m_datas)
            group.payInfoList.Sort(PayInfo.compare);
    }

    /// <summary>The products of one priority.</summary>
    public sealed class PayData(uint priority)
    {
        public readonly uint priority = priority;
        public readonly List<PayInfo> payInfoList = [];
    }
}
