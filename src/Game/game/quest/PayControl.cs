/*
 * Holds recharge records that may be null; getAmount answers 0 without reading them.
 */
namespace brav.vrk.pay;

/// <summary>What the account has bought.</summary>
[Pending]
public sealed class PayControl
{
    public List<PayData>? rechargeRecords;

    public long getAmount(int beginTime, int endTime) => 0;

    public void loadFatherValue(List<RechargeHistoryData> history) { }
}
