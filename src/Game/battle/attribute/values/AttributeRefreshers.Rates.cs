/*
 * Derives the crit, speed, dodge and toughness rates of a unit from the run value of another
 * attribute, the unit's level and the global config. Crit and haste are divided by an amount that
 * depends on the level, so their share grows in proportion to the attribute. Dodge and toughness
 * are divided by themselves plus a threshold, so their share flattens as they rise. No unit state
 * is kept here; it comes in through the owner.
 */
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace brav.vrk.battle.logic.attribute;

// Rates that are derived from other attributes. The same amount gives a lower rate at a higher level.

[AttributeRefresh(CRIT_RATE)]
public sealed class AttributeRefresher_CritRate : AttributeRefresher
{
    public override long refresh(AttributeControl owner) =>
        owner.getBaseAttribute(CRIT_RATE) + GlobalConfigReader.getInstance().hero_base_crit_rate + getCritShare(owner);

    internal static long getCritShare(AttributeControl owner)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        int forOne = owner.level * config.hero_crit_translate_critrate_levelup + config.hero_crit_translate_critrate;
        // Scaling before the division keeps the fraction, and the factor 10 follows it, so the
        // share is a multiple of 10. A crit value of 30 with forOne at 1500 gives 2000, then
        // 20000.
        return 10 * (owner.getRunAttribute(CRIT_VALUE) * 100000).over(forOne);
    }
}

[AttributeRefresh(CRIT_DMAGE)]
public sealed class AttributeRefresher_CritDmage : AttributeRefresher
{
    public override long refresh(AttributeControl owner) =>
        owner.getBaseAttribute(CRIT_DMAGE) + GlobalConfigReader.getInstance().hero_base_crit_dmg * 1000
        + AttributeRefresher_CritRate.getCritShare(owner);
}

[AttributeRefresh(ATTACK_SPEED_INCREASE)]
public sealed class AttributeRefresher_AttackSpeedIncrease() : HasteRefresher(ATTACK_SPEED_INCREASE);

[AttributeRefresh(SKILL_CAST_SPEED_INCREASE)]
public sealed class AttributeRefresher_CastSpeedIncrease() : HasteRefresher(SKILL_CAST_SPEED_INCREASE);

public abstract class HasteRefresher(BATTLE_ATTRIBUTE_TYPE type) : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        int forOne = owner.level * config.hero_haste_translate_aspd_levelup + config.hero_haste_translate_aspd;
        // A long makes the product with 100000 a 64-bit one. Haste 50 with forOne at 2000 gives
        // 2500, then 25000, which AttackIntervalRefresher reads as 25 percent.
        long haste = (int)owner.getRunAttribute(HASTE_VALUE);
        return owner.getBaseAttribute(type) + 10 * (haste * 100000).over(forOne);
    }
}

[AttributeRefresh(DODGE_RATE)]
public sealed class AttributeRefresher_DodgeRate : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        long dodge = owner.getRunAttribute(DODGE_VALUE);
        long threshold = config.hero_dodge_threshold + config.hero_dodge_threshold_levelup * owner.level;
        // Dodge 300 with threshold 700 adds 10 * (3000000 over 1000) = 30000. With a positive
        // threshold the share stays below 100000.
        long rate = owner.getBaseAttribute(DODGE_RATE) + config.hero_base_dodge_rate
            + 10 * (dodge * 10000).over(dodge + threshold);
        return DamageHelper.getMovingDodgeRate(owner.getOwner(), (int)rate);
    }
}

[AttributeRefresh(TOUGH_RATE)]
public sealed class AttributeRefresher_ToughRate : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        long tough = owner.getRunAttribute(TOUGH_VALUE);
        long threshold = config.hero_tough_translate_tough + config.hero_tough_translate_toughrate_levelup * owner.level;
        return owner.getBaseAttribute(TOUGH_VALUE) + 10 * (tough * 10000).over(tough + threshold);
    }
}
