/*
 * Rewrites the current part in place from the attributes of the skill's own unit, then has
 * DamageHelper set up the defence for the new type. Without an open damage part or that unit, the
 * hit stays as it is.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Turns the current damage part into spell damage of an element.</summary>
[Record]
public partial class SetDamageContextMagicTypeLogic : SkillTemplateLogic
{
    public SKILL_DAMAGE_TYPE type;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.context.damageContext?.currentDamage is not { } part || skill.getUnit(SKILL_TARGET.ST_SELF) is not { } attacker)
            return;

        // STRENGTH is only the starting value; the helper takes it by reference and can replace it
        // with the attribute for the element.
        var increase = BATTLE_ATTRIBUTE_TYPE.STRENGTH;
        DamageHelper.getAttributeTypeByDamageType(type, ref increase);
        part.type = (byte)type;
        part.extraMagicValue = (int)attacker.attribute.getRunAttribute(increase);
        part.attributeValue = 0;
        part.configPercent = 0;
        // Each point of MAGIC_DMG adds 1000 to the full rate, so 12 points add 12000.
        part.attributePercent = (int)attacker.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAGIC_DMG) * 1000 + SkillDamage.FULL_RATE;
        DamageHelper.initDefContext(skill, attacker, skill.getUnit(target) ?? unit, type);
    }
}
