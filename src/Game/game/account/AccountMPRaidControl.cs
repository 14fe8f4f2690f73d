namespace brav.vrk.account;

/// <summary>The records of multi-player raids.</summary>
[Pending]
public sealed class AccountMPRaidControl
{
    public int getMaxPassedLevel(uint raidID) => -1;
}
