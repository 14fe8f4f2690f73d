using brav.vrk.account;

namespace brav.vrk.amulet;

/// <summary>Amulets and chips.</summary>
[Pending]
public sealed class AmuletControl(Account owner)
{
    public Account owner { get; } = owner;
}
