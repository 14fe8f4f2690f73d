namespace brav.vrk.account;

/// <summary>What the character can forge.</summary>
[Pending]
public sealed class ForgeControl(Character owner)
{
    public Character owner { get; } = owner;
}
