namespace brav.vrk.account;

/// <summary>The records of endless mode.</summary>
[Pending]
public sealed class AccountWuJinControl(Account owner)
{
    public Account owner { get; } = owner;

    public PassData? getPassData(uint checkPoint) => null;

    public EndlessData? getEndlessData() => null;

    public int getPassLevelByWeaponType(byte type) => 0;
}
