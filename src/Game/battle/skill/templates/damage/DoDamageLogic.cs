using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals the weapon damage of one type.</summary>
[Record]
public partial class DoDamageLogic : FormulaDamageTemplate
{
    public SKILL_DAMAGE_TYPE damageType;

    protected override SkillUseContext.DAMAGE_LOGIC_TYPE logicType => SkillUseContext.DAMAGE_LOGIC_TYPE.DLT_DODAMAGE;

    protected override void deal(DamageRun hit, SkillParamInfo param)
    {
        if (damageType != SKILL_DAMAGE_TYPE.SDT_PHYSICAL && param.getAttributeType(ELEMENT_LIST, 0) == null)
            return;

        hit.beginFormula(paramID, hit.attacker);
        hit.addWeaponPart(paramID, damageType, isMainWeapon: true, forbidDefense: false);
        int damage = hit.sumParts(AT_DEF_BEFORE_CALC_DMG_RATE_USECOMBINE, withDamageInfo: false);
        damage = hit.applyVictimAbilities(hit.applyAttackerAbilities(damage), BATTLE_ATTRIBUTE_TYPE.TOTAL_HP);
        if (!hit.runValueHook(damage, hit.victim.attribute.getTotalHp()))
            return;

        hit.triggerCriticalEffects();
        hit.triggerElementEffects((SKILL_DAMAGE_TYPE)hit.context.currentDamage.type, damage);
        hit.applyFormula(damage, hit.dealer, hit.context.isResist, canMakeAreaDamage: false, hidePerform);
    }
}
