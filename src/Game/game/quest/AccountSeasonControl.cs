/*
 * Keeps no state: updates change nothing, and the queries answer 0 and false.
 */
namespace brav.vrk.account.season;

/// <summary>The season pass.</summary>
[Pending]
public sealed class AccountSeasonControl
{
    public void updateCard(byte card, int deadline) { }

    public byte getActiveCard() => 0;

    public bool hasWaitClaimLevelReward() => false;
}
