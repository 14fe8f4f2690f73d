namespace brav.vrk.battle.logic.core;

/// <summary>The computed damage of a hit, before the victim takes it.</summary>
public sealed class DamageInfo : IClassObject
{
    public int damage;
    public bool isCritical;
    public bool isResist;
    public bool isBlock;
    public bool isResistByAbility;
    public bool ingnorShield;
    public bool canMakeAreaDamage;
    public BattleUnit? attacker;
    public SkillUseContext.SkillDamageContext? damageContext;

    public void onClassObjectRelease()
    {
        damage = 0;
        isCritical = false;
        isResist = false;
        isBlock = false;
        isResistByAbility = false;
        ingnorShield = false;
        canMakeAreaDamage = false;
        attacker = null;
        damageContext = null;
    }
}
