namespace brav.vrk.account;

/// <summary>The achievements of a character.</summary>
[Pending]
public sealed class AchievementControl
{
    public bool isFinsih(int id) => false;
}
