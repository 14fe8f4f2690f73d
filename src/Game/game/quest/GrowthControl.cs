using brav.vrk.account;

namespace brav.vrk.growth;

/// <summary>The growth funds.</summary>
[Pending]
public sealed class GrowthControl(Account owner)
{
    public Account owner { get; } = owner;

    public void deInit() { }
}
