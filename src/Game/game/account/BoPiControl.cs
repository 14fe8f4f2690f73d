using brav.vrk.account;
using brav.vrk.battle.logic.bopi.net;

namespace brav.vrk.battle.logic.bopi;

/// <summary>The account's hunter's knives. A hero's own count in battle is <see cref="ProtoC.BoPiControl"/>.</summary>
public sealed class BoPiControl(Account account)
{
    private const int MAX_COUNT = 6;

    private int m_count;

    /// <summary>When knives were last taken, in server time.</summary>
    public int takeTime { get; private set; }

    public void updateData(int count, int takeTime) => (m_count, this.takeTime) = (count, takeTime);

    public void updateAvaliableCount(int count) => m_count = count;

    public int getMaxCount() => MAX_COUNT;

    public int getAvaliableCount() => m_count;

    /// <summary>How many knives were bought today.</summary>
    public int getPurchaseCount() => account.dailyRecordControl.getPurchasedBoPiCount();

    /// <summary>The price of the next knife, or null if no more can be bought today.</summary>
    public CostDetail? getPurchaseCost() =>
        BoPiReader.getInstance().getItem((uint)getPurchaseCount() + 1)?.costs.FirstOrDefault();
}
