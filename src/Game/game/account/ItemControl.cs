using brav.vrk.account;

namespace brav.vrk.item;

/// <summary>The item version and the rewards of item requests.</summary>
[Pending]
public sealed class ItemControl(Character owner)
{
    public Character owner { get; } = owner;
}
