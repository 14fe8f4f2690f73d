/*
 * Computes the damage range and attack interval of a unit from its equipped weapons, with config
 * values standing in for an empty hand. WeaponDamageRefresher blends both weapons into one range,
 * while the classes for the second range look only at the assistant slot through SecondWeapon and
 * add a strength bonus. AttackIntervalRefresher shortens an interval by the run value of
 * ATTACK_SPEED_INCREASE, which itself depends on haste. Damage lists hold the minimum at index 0
 * and the maximum at index 1.
 */
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace brav.vrk.battle.logic.attribute;

// Attributes that are derived from the weapons. These values have 16 bits.

[AttributeRefresh(PHYSICAL_MIN_DMG)]
public sealed class AttributeRefresher_MinDamage() : WeaponDamageRefresher(PHYSICAL_MIN_DMG, 0, static config => config.hero_base_min_dmg);

[AttributeRefresh(PHYSICAL_MAX_DMG)]
public sealed class AttributeRefresher_MaxDamage() : WeaponDamageRefresher(PHYSICAL_MAX_DMG, 1, static config => config.hero_base_max_dmg);

/// <summary>One end of the damage range of both weapons together.</summary>
/// <param name="cell">The index in an item's damage list.</param>
/// <param name="getUnarmedDamage">Returns the damage of a hero without a main weapon.</param>
public abstract class WeaponDamageRefresher(
    BATTLE_ATTRIBUTE_TYPE type, int cell, Func<GlobalConfigReader, int> getUnarmedDamage) : AttributeRefresher
{
    /// <summary>
    /// Units other than heroes keep their stored damage, without the 16-bit cast. For heroes the
    /// result is stored damage plus main hand, and the assistant slot then decides whether that is
    /// returned as it is or mixed.
    /// </summary>
    public override long refresh(AttributeControl owner)
    {
        BattleUnit unit = owner.getOwner();
        long damage = owner.getBaseAttribute(type);
        if ((UNIT_TYPE)unit.getInfo()!.heroType != UNIT_TYPE.HT_HERO)
            return (int)damage;

        GlobalConfigReader config = GlobalConfigReader.getInstance();
        bool hasMainWeapon = unit.equip.isEquipActive(EST_MAIN_WEAPON);
        if (hasMainWeapon)
        {
            // A main weapon with an empty damage list counts as an unarmed hand and ends the
            // calculation, so the assistant weapon has no influence in that case.
            List<int> mainDamage = unit.equip.getEquip(EST_MAIN_WEAPON)!.getGenerateInfo().damageList;
            if (mainDamage.Count == 0)
                return (ushort)(damage + getUnarmedDamage(config));
            damage += mainDamage[cell];
        }
        else
        {
            damage += getUnarmedDamage(config);
        }
        if (!unit.equip.isEquipActive(EST_ASSISTANT_WEAPON))
            return (ushort)damage;

        Item assistant = unit.equip.getEquip(EST_ASSISTANT_WEAPON)!;
        List<int> assistantDamage = assistant.getGenerateInfo().damageList;
        bool isShield = (EQUIP_TYPE)assistant.getInfo().body.equip.type == EQUIP_TYPE.ET_SHIELD;
        // A shield beside a main weapon, or one with a damage list, leaves the main hand's damage
        // unmixed. An assistant item with an empty list that gets past this check yields 1.
        if (isShield && (hasMainWeapon || assistantDamage.Count > 0))
            return (ushort)damage;
        if (assistantDamage.Count == 0)
            return 1;

        // An unarmed main hand gets the assistant share instead of the main one. With shares of 80
        // and 40, main damage 100 and assistant damage 50, the result is 80 + 20 = 100. Each
        // product is divided by 100 on its own, so each drops its own fraction.
        int mainShare = hasMainWeapon ? config.dual_wield_main_damage : config.dual_wield_assistant_damage;
        return (ushort)(mainShare * (ushort)damage / 100 + config.dual_wield_assistant_damage * assistantDamage[cell] / 100);
    }
}

[AttributeRefresh(PHYSICAL_MIN_DMG2)]
public sealed class AttributeRefresher_MinDamage2 : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        // False means an active assistant item with an empty damage list; the result is then 1,
        // and neither stored damage nor strength counts.
        if (!SecondWeapon.tryGetDamage(owner, 0, config.hero_base_min_dmg, out int damage))
            return 1;
        var strength = (int)owner.getRunAttribute(STRENGTH);
        return (ushort)(damage + owner.getBaseAttribute(PHYSICAL_MIN_DMG2) + strength.over(config.hero_strangth_addtionaldamage));
    }
}

[AttributeRefresh(PHYSICAL_MAX_DMG2)]
public sealed class AttributeRefresher_MaxDamage2 : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        if (!SecondWeapon.tryGetDamage(owner, 1, config.hero_base_max_dmg, out int damage))
            return 1;
        // The stagger is added to strength before the division, which lifts only the maximum. With
        // strength 90, a stagger of 10 and 10 strength per point, the maximum gains 10 where the
        // minimum gains 9.
        int strength = (int)owner.getRunAttribute(STRENGTH) + config.hero_strangth_damage_stagger;
        return (ushort)(damage + owner.getBaseAttribute(PHYSICAL_MAX_DMG2) + strength.over(config.hero_strangth_addtionaldamage));
    }
}

internal static class SecondWeapon
{
    /// <summary>The damage of the second weapon, or that of an empty hand.</summary>
    /// <returns>False for a weapon without damage.</returns>
    public static bool tryGetDamage(AttributeControl owner, int cell, int unarmedDamage, out int damage)
    {
        // Set first because an inactive slot returns true with this value. It also remains in
        // place when the method returns false, so callers must check the result before using it.
        damage = unarmedDamage;
        EquipControl equip = owner.getOwner().equip;
        if (!equip.isEquipActive(EST_ASSISTANT_WEAPON))
            return true;
        List<int> damageList = equip.getEquip(EST_ASSISTANT_WEAPON)!.getGenerateInfo().damageList;
        if (damageList.Count == 0)
            return false;
        damage = damageList[cell];
        return true;
    }
}

[AttributeRefresh(ATTACK_SPEED)]
public sealed class AttributeRefresher_AttackSpeed() : AttackIntervalRefresher(ATTACK_SPEED, EST_MAIN_WEAPON);

[AttributeRefresh(ATTACK_SPEED2)]
public sealed class AttributeRefresher_AttackSpeed2() : AttackIntervalRefresher(ATTACK_SPEED2, EST_ASSISTANT_WEAPON);

/// <summary>The attack interval of one of the weapons, even if its slot is inactive.</summary>
public abstract class AttackIntervalRefresher(BATTLE_ATTRIBUTE_TYPE type, EQUIP_SLOT_TYPE slot) : AttributeRefresher
{
    public override long refresh(AttributeControl owner)
    {
        // A run value of 25000 becomes 125. Both weapons use the same speed.
        int speed = (int)owner.getRunAttribute(ATTACK_SPEED_INCREASE) / 1000 + 100; // in percent
        // The weapon's interval is in units 1000 times finer than hero_base_aspd, hence the extra
        // division. At speed 125, an atkInterval of 1200 gives 96000 / 1000 = 96, and a
        // hero_base_aspd of 1 gives 80.
        int interval = owner.getOwner().equip.equips[(int)slot] is { } weapon
            ? (weapon.getInfo().body.equip.atkInterval * 10000).over(speed) / 1000
            : (GlobalConfigReader.getInstance().hero_base_aspd * 10000).over(speed);
        return (ushort)(owner.getBaseAttribute(type) + interval);
    }
}
