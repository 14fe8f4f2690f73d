using brav.vrk.account;

namespace brav.vrk.mokuai;

/// <summary>The saved layouts of the board.</summary>
[Pending]
public sealed class MopanPresetPlanControl(Character owner)
{
    public Character owner { get; } = owner;
}
