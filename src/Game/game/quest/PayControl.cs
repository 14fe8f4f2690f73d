namespace brav.vrk.pay;

/// <summary>What the account has bought.</summary>
[Pending]
public sealed class PayControl
{
    public List<PayData>? rechargeRecords;

    public void loadFatherValue(List<RechargeHistoryData> history) { }
}
