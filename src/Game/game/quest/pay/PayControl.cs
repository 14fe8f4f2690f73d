using brav.vrk.activity.e;

namespace brav.vrk.pay;

/// <summary>The account's purchases with money, as the server reports them.</summary>
public sealed partial class PayControl
{
    /// <summary>Null before the first load.</summary>
    public List<PayData>? rechargeRecords;

    /// <inheritdoc cref="rechargeRecords"/>
    public List<ActivityRechargeData>? activityRechargeRecords;

    private readonly List<AmountPerDayData> m_payDatas = [];
    private uint m_totalAmount;

    public void loadPayRecord(List<PayData>? datas)
    {
        rechargeRecords = datas;
        if (datas != null)
            EventModule.raise<RechargeEvent>();
    }

    public void loadActivityPayRecord(List<ActivityRechargeData>? datas)
    {
        activityRechargeRecords = datas;
        if (datas != null)
            EventModule.raise<RechargeEvent>();
    }

    public void loadTotoalAmount(uint amount) => m_totalAmount = amount;

    public uint getTotoalAmount() => m_totalAmount;

    /// <summary>Replaces the amounts paid on each day.</summary>
    public void loadFatherValue(List<RechargeHistoryData> history)
    {
        clearAmountData();
        foreach (var day in history)
            m_payDatas.Add(new AmountPerDayData(time.date2tamp(day.date), (uint)day.payDataList.Sum(amountOf)));
    }

    public void clearAmountData() => m_payDatas.Clear();

    /// <summary>Returns what was paid on the days that begin within the range, both ends included.</summary>
    public uint getAmount(int beginTime, int endTime)
    {
        uint sum = 0;
        foreach (var (date, amount) in m_payDatas)
            if (date - time.timeZone >= beginTime && date - time.timeZone <= endTime)
                sum += amount;
        return sum;
    }

    public int findActivityBuyCounts(uint productID) =>
        activityRechargeRecords?.findFirst(productID, static (record, id) => record.rechargeID == id)?.count ?? 0;

    public bool hasRecord() => rechargeRecords?.Count > 0 || activityRechargeRecords?.Count > 0;

    private static long amountOf(PayData bought) =>
        bought.times * ((PayReader.getInstance().getItemByProductID(bought.productID)?.money ?? 0) / PayInfo.CENTS);

    /// <param name="date">00:00 UTC of the day.</param>
    /// <param name="amount">In whole units of the currency.</param>
    private readonly record struct AmountPerDayData(int date, uint amount);
}
