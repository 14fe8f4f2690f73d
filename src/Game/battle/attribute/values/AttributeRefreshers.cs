/*
 * Supplies base values that are stored as they are or need only a small adjustment from the unit's
 * state. Classes built on StoredAttributeRefresher differ only in the attribute type they pass to
 * it. The others add a config constant, an ability bonus or the hero's magic gas, divide by the
 * life count, or count equipment and curses. Some of these results are inputs elsewhere: crit,
 * dodge and haste values are turned into rates by other refreshers, which read them as run values.
 */
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace brav.vrk.battle.logic.attribute;

/// <summary>The base value is the one that is stored.</summary>
public abstract class StoredAttributeRefresher(BATTLE_ATTRIBUTE_TYPE type) : AttributeRefresher
{
    /// <summary>
    /// The type given to the constructor must match the one in the class's AttributeRefresh marker;
    /// the compiler does not compare them, and a mismatch would return another attribute's value.
    /// </summary>
    public override long refresh(AttributeControl owner) => owner.getBaseAttribute(type);
}

/// <summary>
/// The run value of strength also adds to the damage range of the second weapon.
/// </summary>
[AttributeRefresh(STRENGTH)]
public sealed class AttributeRefresher_Strength() : StoredAttributeRefresher(STRENGTH);

[AttributeRefresh(LEGERITY)]
public sealed class AttributeRefresher_Legerity() : StoredAttributeRefresher(LEGERITY);

[AttributeRefresh(INTELLECT)]
public sealed class AttributeRefresher_Intellect() : StoredAttributeRefresher(INTELLECT);

[AttributeRefresh(PHYSIQUE)]
public sealed class AttributeRefresher_Physique() : StoredAttributeRefresher(PHYSIQUE);

/// <summary>
/// Kept as points here; AttributeRefresher_CritRate.getCritShare converts them by level for both
/// crit rate and crit damage.
/// </summary>
[AttributeRefresh(CRIT_VALUE)]
public sealed class AttributeRefresher_CRIT() : StoredAttributeRefresher(CRIT_VALUE);

[AttributeRefresh(MAGIC_DMG)]
public sealed class AttributeRefresher_MagicDamage() : StoredAttributeRefresher(MAGIC_DMG);

[AttributeRefresh(RESIST_VALUE)]
public sealed class AttributeRefresher_Resist() : StoredAttributeRefresher(RESIST_VALUE);

/// <summary>
/// Kept as points here; AttributeRefresher_DodgeRate weighs them against a threshold that depends
/// on the level.
/// </summary>
[AttributeRefresh(DODGE_VALUE)]
public sealed class AttributeRefresher_Dodge() : StoredAttributeRefresher(DODGE_VALUE);

[AttributeRefresh(FLAME_RESIST)]
public sealed class AttributeRefresher_FlameResist() : StoredAttributeRefresher(FLAME_RESIST);

[AttributeRefresh(FREEZE_RESIST)]
public sealed class AttributeRefresher_FreezeResist() : StoredAttributeRefresher(FREEZE_RESIST);

[AttributeRefresh(LIGHT_RESIST)]
public sealed class AttributeRefresher_LightResist() : StoredAttributeRefresher(LIGHT_RESIST);

[AttributeRefresh(DARK_RESIST)]
public sealed class AttributeRefresher_DarkResist() : StoredAttributeRefresher(DARK_RESIST);

[AttributeRefresh(FLASH_RESIST)]
public sealed class AttributeRefresher_FlashResist() : StoredAttributeRefresher(FLASH_RESIST);

[AttributeRefresh(EXTRA_HP)]
public sealed class AttributeRefresher_ExtraHP() : StoredAttributeRefresher(EXTRA_HP);

[AttributeRefresh(MAX_MP)]
public sealed class AttributeRefresher_MaxMP() : StoredAttributeRefresher(MAX_MP);

/// <summary>The hit points of one life; the record has those of all.</summary>
[AttributeRefresh(MAX_HP)]
public sealed class AttributeRefresher_MaxHP : AttributeRefresher
{
    /// <summary>
    /// A stored 3000 with a life count of 3 gives 1000 for one life.
    /// </summary>
    public override long refresh(AttributeControl owner) => owner.getBaseAttribute(MAX_HP).over(owner.getLifeCount());
}

[AttributeRefresh(RESIST_RATE)]
public sealed class AttributeRefresher_ResistRate : AttributeRefresher
{
    public override long refresh(AttributeControl owner) =>
        owner.getBaseAttribute(RESIST_RATE) + GlobalConfigReader.getInstance().hero_base_block_rate;
}

/// <summary>Adds armor for each nearby enemy if the unit has that ability.</summary>
[AttributeRefresh(ARMOR)]
public sealed class AttributeRefresher_Armor : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        long armor = owner.getBaseAttribute(ARMOR);
        BattleUnit unit = owner.getOwner();
        // The default of 100 means no bonus, so a unit without the ability leaves at the next
        // check and its enemies are not counted.
        int percent = unit.ability.getAbilityValue(ABILITY_TYPE.AT_ENEMY_ADD_ARMOR, 100, skill: null, autoReduce: true, context: null);
        if (percent == 100)
            return armor;
        int enemies = DamageHelper.getUnparalleledCount(unit);
        // The bonus adds up per enemy and does not compound. Armor 200 at 110 percent with 3
        // enemies is 200 * (10 * 3 + 100) / 100 = 260. Multiplying first keeps the fraction until
        // the last step.
        return enemies < 1 ? armor : armor * ((percent - 100) * enemies + 100) / 100;
    }
}

[AttributeRefresh(LUCKY)]
public sealed class AttributeRefresher_Lucky : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        var lucky = (int)owner.getBaseAttribute(LUCKY);
        BattleUnit unit = owner.getOwner();
        // Both conditions must hold: the ability grants the bonus, and the hero check has to come
        // before asHero, since the magic gas is read from the hero.
        if (unit.ability.findAbilityByType(ABILITY_TYPE.AT_MAGIC_LUCKY, autoReduce: true, skill: null) == null
            || !unit.isHero())
            return lucky;
        return lucky + unit.asHero().magicGas.gas.over(GlobalConfigReader.getInstance().magic_gas_lucky);
    }
}

[AttributeRefresh(HASTE_VALUE)]
public sealed class AttributeRefresher_HASTE_VALUE : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        long haste = owner.getBaseAttribute(HASTE_VALUE);
        BattleUnit unit = owner.getOwner();
        if (!unit.isHero())
            return haste;
        // The default of 0 makes the bonus vanish without the ability. With 150 gas and 20
        // percent, haste rises by 30.
        int percent = unit.ability.getAbilityValue(ABILITY_TYPE.AT_MAGIC_GAS_ADD_HASTE, 0, skill: null, autoReduce: true, context: null);
        return haste + unit.asHero().magicGas.gas * percent / 100;
    }
}

[AttributeRefresh(LGD_COUNT)]
public sealed class AttributeRefresher_LgdCount : AttributeRefresher
{
    /// <summary>
    /// Counted from the equipment on each refresh; a stored base value plays no part.
    /// </summary>
    public override long refresh(AttributeControl owner) => owner.getOwner().equip.getEquipCount(ITEM_QUALITY_TYPE.LGD);
}

[AttributeRefresh(CURSE_COUNT)]
public sealed class AttributeRefresher_CurseCount : AttributeRefresher
{
    /// <summary>
    /// Units that are not heroes have 0, and asHero is not called for them.
    /// </summary>
    public override long refresh(AttributeControl owner) =>
        owner.getOwner().isHero() ? owner.getOwner().asHero().curse.curseCount : 0;
}
