/// <summary>Shows in the lobby how much damage a unit has taken, by kind.</summary>
[Pending]
[RegisterControl(typeof(BattleUnit))]
public partial class Perform_StatDamageControl : UnitControlBase
{
    public void addMagicDamage(long damage, int type) { }

    public void addPhysicalDamage(long damage) { }

    public void addRealDamage(int damage) { }
}
