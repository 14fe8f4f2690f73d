using brav.vrk.account;

namespace brav.vrk.lottery;

/// <summary>Shows what a lottery has drawn.</summary>
[Pending]
public sealed class LotteryControl(Character owner)
{
    public Character owner { get; } = owner;

    public bool isRepeat(int index) => false;

    public uint getRecoverRewardID(int index) => 0;
}
