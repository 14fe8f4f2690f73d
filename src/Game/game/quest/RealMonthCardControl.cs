using brav.vrk.account;

namespace brav.vrk.pay;

/// <summary>The month cards.</summary>
[Pending]
public sealed class RealMonthCardControl(Account owner)
{
    public Account owner { get; } = owner;

    public void loadRealMonthCard(RealMonthCard card) { }

    /// <summary>Whether the single-month card or the permanent one has a reward for today.</summary>
    public bool canTakeAnyReward() => false;
}
