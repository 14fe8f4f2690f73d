namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals exactly the amount of its parameter row, optionally past shields.</summary>
[Record]
public partial class PureDamageLogic : FixedDamageTemplate
{
    public bool ingornShield;

    protected override void deal(DamageRun hit, int damage) => finish(hit, damage, useDamageRate: false, ingornShield);
}
