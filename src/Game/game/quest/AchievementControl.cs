using brav.vrk.account;

namespace brav.vrk.achievement;

/// <summary>The achievements of a character.</summary>
[Pending]
public sealed class AchievementControl(Character owner)
{
    public Character owner { get; } = owner;

    public bool isFinsih(int id) => false;

    public void deInit() { }
}
