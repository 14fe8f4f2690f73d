/*
 * Maps each attribute type to the place in BattleAttribute where its value lives, so that code can
 * read and write attributes by type. Most classes only hand a field accessor to
 * AttributeFieldTraner, which does the reading and writing through a reference to that field.
 * Maximum hit points have their own class because they are accessible in 64 bits, and maximum mana
 * narrows what is read. The objects hold no unit data: the attributes to work on are passed to
 * each call, which lets one object serve all units.
 */
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace brav.vrk.battle.logic.attribute;

/// <summary>Gives access to one field of the attributes that holds an int.</summary>
public abstract class AttributeFieldTraner(AttributeFieldTraner.Field field) : AttributeTraner
{
    /// <summary>
    /// Returns a reference to the field, not its value, so one accessor is enough for both reading
    /// and writing. The field must be a plain int: a property or a long cannot be returned as ref
    /// int.
    /// </summary>
    public delegate ref int Field(BattleAttribute attributes);

    /// <summary>
    /// The assignment goes through the reference and so changes the caller's BattleAttribute
    /// directly. No range is checked here. Only the int overload is overridden; the long one keeps
    /// its empty base body, so passing a long changes nothing, and the caller has to pass an int
    /// for these attributes.
    /// </summary>
    public override void setValue(BattleAttribute attributes, int value) => field(attributes) = value;

    /// <summary>
    /// The int is widened to long with its sign, so a negative value stays negative.
    /// </summary>
    public override long getValue(BattleAttribute attributes) => field(attributes);
}

/// <summary>
/// Derives from AttributeTraner directly, since AttributeFieldTraner could neither store nor return
/// more than 32 bits.
/// </summary>
[AttributeTrans(MAX_HP)]
public sealed class AttributeTranser_MaxHp : AttributeTraner
{
    /// <summary>
    /// The static type of the argument picks the overload. A value such as 3000000000 exceeds an
    /// int and arrives whole only through this one.
    /// </summary>
    public override void setValue(BattleAttribute attributes, long value) => attributes.maxHp = value;

    /// <summary>
    /// Without this override an int argument would reach the empty base method and be lost.
    /// </summary>
    public override void setValue(BattleAttribute attributes, int value) => attributes.maxHp = value;

    public override long getValue(BattleAttribute attributes) => attributes.maxHp;
}

/// <summary>Units have at most 65535 mana: only the low 16 bits are read.</summary>
[AttributeTrans(MAX_MP)]
public sealed class AttributeTranser_MaxMp() : AttributeFieldTraner(static a => ref a.maxMp)
{
    /// <summary>
    /// The setter inherited from the base still stores the whole int; only reading narrows it. A
    /// stored 65536 reads as 0 and a stored -1 as 65535.
    /// </summary>
    public override long getValue(BattleAttribute attributes) => (ushort)base.getValue(attributes);
}

/// <summary>
/// The marker's type and the field in the accessor have to be kept in step by hand. The fields are
/// ints, so naming a wrong one would still compile and would quietly read and write another
/// attribute.
/// </summary>
[AttributeTrans(STRENGTH)]
public sealed class AttributeTraner_Strength() : AttributeFieldTraner(static a => ref a.strength);

[AttributeTrans(LEGERITY)]
public sealed class AttributeTraner_Legerity() : AttributeFieldTraner(static a => ref a.legerity);

[AttributeTrans(INTELLECT)]
public sealed class AttributeTranser_Intellect() : AttributeFieldTraner(static a => ref a.intellect);

[AttributeTrans(PHYSIQUE)]
public sealed class AttributeTranser_Physique() : AttributeFieldTraner(static a => ref a.physique);

/// <summary>
/// For heroes the refresher of this type delivers a 16-bit value that already mixes both weapons;
/// the field itself is an int and also takes the uncast value of other units.
/// </summary>
[AttributeTrans(PHYSICAL_MIN_DMG)]
public sealed class AttributeTranser_PhysicalMinDmg() : AttributeFieldTraner(static a => ref a.physicalMinDmg);

[AttributeTrans(PHYSICAL_MAX_DMG)]
public sealed class AttributeTranser_PhysicalMaxDmg() : AttributeFieldTraner(static a => ref a.physicalMaxDmg);

/// <summary>
/// Elemental damage has two entries for each element, a minimum and a maximum. Nothing here keeps
/// the minimum at or below the maximum, so whoever writes them has to.
/// </summary>
[AttributeTrans(FLAME_MIN_DMG)]
public sealed class AttributeTranser_FlameMinDmg() : AttributeFieldTraner(static a => ref a.flameMinDmg);

[AttributeTrans(FLAME_MAX_DMG)]
public sealed class AttributeTranser_FlameMaxDmg() : AttributeFieldTraner(static a => ref a.flameMaxDmg);

[AttributeTrans(FREEZE_MIN_DMG)]
public sealed class AttributeTranser_FreezeMinDmg() : AttributeFieldTraner(static a => ref a.freezeMinDmg);

[AttributeTrans(FREEZE_MAX_DMG)]
public sealed class AttributeTranser_FreezeMaxDmg() : AttributeFieldTraner(static a => ref a.freezeMaxDmg);

[AttributeTrans(FLASH_MIN_DMG)]
public sealed class AttributeTranser_FlashMinDmg() : AttributeFieldTraner(static a => ref a.flashMinDmg);

[AttributeTrans(FLASH_MAX_DMG)]
public sealed class AttributeTranser_FlashMaxDmg() : AttributeFieldTraner(static a => ref a.flashMaxDmg);

[AttributeTrans(LIGHT_MIN_DMG)]
public sealed class AttributeTranser_LightMinDmg() : AttributeFieldTraner(static a => ref a.lightMinDmg);

[AttributeTrans(LIGHT_MAX_DMG)]
public sealed class AttributeTranser_LightMaxDmg() : AttributeFieldTraner(static a => ref a.lightMaxDmg);

[AttributeTrans(DARK_MIN_DMG)]
public sealed class AttributeTranser_DarkMinDmg() : AttributeFieldTraner(static a => ref a.darkMinDmg);

[AttributeTrans(DARK_MAX_DMG)]
public sealed class AttributeTranser_DarkMaxDmg() : AttributeFieldTraner(static a => ref a.darkMaxDmg);

/// <summary>
/// In thousandths of a percent: AttackIntervalRefresher divides the run value by 1000 before adding
/// it to 100, so 25000 speeds attacks up by 25 percent.
/// </summary>
[AttributeTrans(ATTACK_SPEED_INCREASE)]
public sealed class AttributeTranser_AttackSpeedIncrease() : AttributeFieldTraner(static a => ref a.attackSpeedIncrease);

/// <summary>
/// An interval, not a speed: AttackIntervalRefresher divides by the speed in percent, so a faster
/// unit has a smaller value here.
/// </summary>
[AttributeTrans(ATTACK_SPEED)]
public sealed class AttributeTranser_AttackSpeed() : AttributeFieldTraner(static a => ref a.attackSpeed);

/// <summary>
/// Holds crit points. They are a separate attribute from the rate below, which is derived from them
/// and the unit's level.
/// </summary>
[AttributeTrans(CRIT_VALUE)]
public sealed class AttributeTranser_CritValue() : AttributeFieldTraner(static a => ref a.critValue);

[AttributeTrans(CRIT_RATE)]
public sealed class AttributeTranser_CritRate() : AttributeFieldTraner(static a => ref a.critRate);

/// <summary>
/// Its refresher adds the same share of the crit points that the crit rate gets, so a change of the
/// points moves both.
/// </summary>
[AttributeTrans(CRIT_DMAGE)]
public sealed class AttributeTranser_CritDmage() : AttributeFieldTraner(static a => ref a.critDmage);

[AttributeTrans(AREA_DMG)]
public sealed class AttributeTranser_AreaDmg() : AttributeFieldTraner(static a => ref a.areaDmg);

[AttributeTrans(DEFENSE_IGNORE)]
public sealed class AttributeTranser_DefenseIgnore() : AttributeFieldTraner(static a => ref a.defenseIgnore);

[AttributeTrans(MAGIC_DMG)]
public sealed class AttributeTranser_MagicDmg() : AttributeFieldTraner(static a => ref a.magicDmg);

[AttributeTrans(FLAME_DMG_INCREASE)]
public sealed class AttributeTranser_FlameDmgIncrease() : AttributeFieldTraner(static a => ref a.flameDmgIncrease);

[AttributeTrans(FREEZE_DMG_INCREASE)]
public sealed class AttributeTranser_FreezeDmgIncrease() : AttributeFieldTraner(static a => ref a.freezeDmgIncrease);

[AttributeTrans(FLASH_DMG_INCREASE)]
public sealed class AttributeTranser_FlashDmgIncrease() : AttributeFieldTraner(static a => ref a.flashDmgIncrease);

[AttributeTrans(LIGHT_DMG_INCREASE)]
public sealed class AttributeTranser_LightDmgIncrease() : AttributeFieldTraner(static a => ref a.lightDmgIncrease);

[AttributeTrans(DARK_DMG_INCREASE)]
public sealed class AttributeTranser_DarkDmgIncrease() : AttributeFieldTraner(static a => ref a.darkDmgIncrease);

/// <summary>
/// Computed from haste by the same HasteRefresher formula as the attack speed increase, and
/// therefore on the same scale.
/// </summary>
[AttributeTrans(SKILL_CAST_SPEED_INCREASE)]
public sealed class AttributeTranser_SkillCastSpeedIncrease() : AttributeFieldTraner(static a => ref a.skillCastSpeedIncrease);

[AttributeTrans(FLAME_PIERCE)]
public sealed class AttributeTranser_FlamePierce() : AttributeFieldTraner(static a => ref a.flamePierce);

[AttributeTrans(FREEZE_PIERCE)]
public sealed class AttributeTranser_FreezePierce() : AttributeFieldTraner(static a => ref a.freezePierce);

[AttributeTrans(FLASH_PIERCE)]
public sealed class AttributeTranser_FlashPierce() : AttributeFieldTraner(static a => ref a.flashPierce);

[AttributeTrans(LIGHT_PIERCE)]
public sealed class AttributeTranser_LightPierce() : AttributeFieldTraner(static a => ref a.lightPierce);

[AttributeTrans(DARK_PIERCE)]
public sealed class AttributeTranser_DarkPierce() : AttributeFieldTraner(static a => ref a.darkPierce);

[AttributeTrans(ARMOR)]
public sealed class AttributeTranser_Armor() : AttributeFieldTraner(static a => ref a.armor);

/// <summary>
/// A rate with its own field. The refresher adds hero_base_block_rate to the stored value, whereas
/// RESIST_VALUE below is taken over as stored.
/// </summary>
[AttributeTrans(RESIST_RATE)]
public sealed class AttributeTranser_ResistRate() : AttributeFieldTraner(static a => ref a.resistRate);

[AttributeTrans(RESIST_VALUE)]
public sealed class AttributeTranser_ResistValue() : AttributeFieldTraner(static a => ref a.resistValue);

/// <summary>
/// Holds dodge points; the dodge rate derived from them is stored separately, so writing one does
/// not change the other.
/// </summary>
[AttributeTrans(DODGE_VALUE)]
public sealed class AttributeTranser_DodgeValue() : AttributeFieldTraner(static a => ref a.dodgeValue);

/// <summary>
/// The refresher passes this rate through DamageHelper.getMovingDodgeRate as its last step, so it
/// can depend on more than dodge points and level.
/// </summary>
[AttributeTrans(DODGE_RATE)]
public sealed class AttributeTranser_DodgeRate() : AttributeFieldTraner(static a => ref a.dodgeRate);

/// <summary>
/// Each element's resistance has its own field, and the refreshers of these five types return the
/// stored value unchanged.
/// </summary>
[AttributeTrans(FLAME_RESIST)]
public sealed class AttributeTranser_FlameResist() : AttributeFieldTraner(static a => ref a.flameResist);

[AttributeTrans(FREEZE_RESIST)]
public sealed class AttributeTranser_FreezeResist() : AttributeFieldTraner(static a => ref a.freezeResist);

[AttributeTrans(LIGHT_RESIST)]
public sealed class AttributeTranser_LightResist() : AttributeFieldTraner(static a => ref a.lightResist);

[AttributeTrans(DARK_RESIST)]
public sealed class AttributeTranser_DarkResist() : AttributeFieldTraner(static a => ref a.darkResist);

[AttributeTrans(FLASH_RESIST)]
public sealed class AttributeTranser_FlashResist() : AttributeFieldTraner(static a => ref a.flashResist);

[AttributeTrans(CRIT_RESIST)]
public sealed class AttributeTranser_CritResist() : AttributeFieldTraner(static a => ref a.critResist);

[AttributeTrans(CONTROL_RESIST)]
public sealed class AttributeTranser_ControlResist() : AttributeFieldTraner(static a => ref a.controlResist);

[AttributeTrans(SHORT_RANGE_DMG_RESIST)]
public sealed class AttributeTranser_ShortRangeDmgResist() : AttributeFieldTraner(static a => ref a.shortRangeDmgResist);

[AttributeTrans(LONG_RANGE_DMG_RESIST)]
public sealed class AttributeTranser_LongRangeDmgResist() : AttributeFieldTraner(static a => ref a.longRangeDmgResist);

[AttributeTrans(ELITE_RANGE_DMG_RESIST)]
public sealed class AttributeTranser_EliteRangeDmgResist() : AttributeFieldTraner(static a => ref a.eliteRangeDmgResist);

[AttributeTrans(DAMAGE_RESIST)]
public sealed class AttributeTranser_DamageResist() : AttributeFieldTraner(static a => ref a.damageResist);

[AttributeTrans(MOVE_SPEED)]
public sealed class AttributeTranser_MoveSpeed() : AttributeFieldTraner(static a => ref a.moveSpeed);

[AttributeTrans(VISION_RANGE)]
public sealed class AttributeTranser_VisionRange() : AttributeFieldTraner(static a => ref a.visionRange);

/// <summary>
/// Separate from MAX_HP: writing it leaves maxHp untouched. Unlike maxHp it goes through the int
/// overload only.
/// </summary>
[AttributeTrans(EXTRA_HP)]
public sealed class AttributeTranser_ExtraHp() : AttributeFieldTraner(static a => ref a.extraHp);

[AttributeTrans(EXTRA_MP)]
public sealed class AttributeTranser_ExtraMp() : AttributeFieldTraner(static a => ref a.extraMp);

[AttributeTrans(EXTRA_MONEY)]
public sealed class AttributeTranser_ExtraMoney() : AttributeFieldTraner(static a => ref a.extraMoney);

[AttributeTrans(EXTRA_EXP)]
public sealed class AttributeTranser_ExtraExp() : AttributeFieldTraner(static a => ref a.extraExp);

/// <summary>
/// For a hero with the matching ability the refresher adds a bonus from magic gas, so the value can
/// change while the equipment stays the same.
/// </summary>
[AttributeTrans(LUCKY)]
public sealed class AttributeTranser_Lucky() : AttributeFieldTraner(static a => ref a.lucky);

[AttributeTrans(COOLDOWN_DECREASE)]
public sealed class AttributeTranser_CooldownDecrease() : AttributeFieldTraner(static a => ref a.cooldownDecrease);

/// <summary>
/// Belongs to the assistant slot alone, while PHYSICAL_MIN_DMG covers both weapons. The refresher
/// gives 1 when the item in that slot has no damage list.
/// </summary>
[AttributeTrans(PHYSICAL_MIN_DMG2)]
public sealed class AttributeTranser_PhysicalMinDmg2() : AttributeFieldTraner(static a => ref a.physicalMinDmg2);

[AttributeTrans(PHYSICAL_MAX_DMG2)]
public sealed class AttributeTranser_PhysicalMaxDmg2() : AttributeFieldTraner(static a => ref a.physicalMaxDmg2);

/// <summary>
/// The interval of the weapon in the assistant slot, or the unarmed one if the slot holds nothing.
/// It shares the speed increase with ATTACK_SPEED.
/// </summary>
[AttributeTrans(ATTACK_SPEED2)]
public sealed class AttributeTranser_AttackSpeed2() : AttributeFieldTraner(static a => ref a.attackSpeed2);

[AttributeTrans(RIGID_TIME)]
public sealed class AttributeTranser_RigidTime() : AttributeFieldTraner(static a => ref a.rigidTime);

[AttributeTrans(RESIST_ANGLE)]
public sealed class AttributeTranser_ResistAngle() : AttributeFieldTraner(static a => ref a.resistAngle);

[AttributeTrans(MANASHIELD)]
public sealed class AttributeTranser_ManaShield() : AttributeFieldTraner(static a => ref a.manaShield);

[AttributeTrans(MANASHIELDRATIO)]
public sealed class AttributeTranser_ManaShieldRatio() : AttributeFieldTraner(static a => ref a.manaShieldRatio);

[AttributeTrans(LOWESTHP)]
public sealed class AttributeTranser_LowestHp() : AttributeFieldTraner(static a => ref a.lowestHp);

[AttributeTrans(GAIN_EXP)]
public sealed class AttributeTranser_GainExp() : AttributeFieldTraner(static a => ref a.gainExp);

[AttributeTrans(GAIN_GCASH)]
public sealed class AttributeTranser_GainGCash() : AttributeFieldTraner(static a => ref a.gainGCash);

/// <summary>
/// The field is called haste although the type is HASTE_VALUE. Its run value drives both speed
/// increases.
/// </summary>
[AttributeTrans(HASTE_VALUE)]
public sealed class AttributeTranser_Haste() : AttributeFieldTraner(static a => ref a.haste);

[AttributeTrans(ROTATE_SPEED)]
public sealed class AttributeTranser_RotateSpeed() : AttributeFieldTraner(static a => ref a.rotateSpeed);

[AttributeTrans(STEALTH)]
public sealed class AttributeTranser_Stealth() : AttributeFieldTraner(static a => ref a.stealth);

/// <summary>
/// Toughness points, the input for the rate below, which sets them against a threshold that depends
/// on the level.
/// </summary>
[AttributeTrans(TOUGH_VALUE)]
public sealed class AttributeTranser_Toughvalue() : AttributeFieldTraner(static a => ref a.toughValue);

[AttributeTrans(TOUGH_RATE)]
public sealed class AttributeTranser_Toughnrate() : AttributeFieldTraner(static a => ref a.toughRate);

[AttributeTrans(MIN_HP_PER)]
public sealed class AttributeTranser_MinHpPercent() : AttributeFieldTraner(static a => ref a.minHpPer);

[AttributeTrans(LIFE_STEAL)]
public sealed class AttributeTranser_LifeSteal() : AttributeFieldTraner(static a => ref a.lifeSteal);

[AttributeTrans(LIFE_STEAL_TRANS_RATE)]
public sealed class AttributeTranser_LifeStealTransRate() : AttributeFieldTraner(static a => ref a.lifeStealTransRate);

/// <summary>
/// To add another int attribute, follow this pattern with a marker and an accessor for its field;
/// the markers are registered without an order, so the position in the list does not matter.
/// </summary>
[AttributeTrans(FAITH)]
public sealed class AttributeTranser_Faith() : AttributeFieldTraner(static a => ref a.faith);
