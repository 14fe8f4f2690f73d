using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Deals spell damage of the element that its parameter row names.</summary>
[Record]
public partial class MagicDamageLogic : FormulaDamageTemplate
{
    protected override SkillUseContext.DAMAGE_LOGIC_TYPE logicType => SkillUseContext.DAMAGE_LOGIC_TYPE.DLT_MAGIC;

    protected override void deal(DamageRun hit, SkillParamInfo param)
    {
        if (param.getAttributeType(ELEMENT_LIST, 0) is not { } element)
            return;
        var type = SKILL_DAMAGE_TYPE.SDT_PHYSICAL;
        DamageHelper.getDamageTypeByAttributeType(ref type, element);

        hit.beginFormula(paramID, hit.dealer);
        hit.addPart(paramID, type, SKILL_ATTACK_TYPE.SAT_MAGIC_ELEMENT, isMainWeapon: false, forbidDefense: false);
        int damage = hit.sumParts(AT_VICTIM_AFTER_CALC_DAMAGE_RATE_USECOMBINE, withDamageInfo: true);
        damage = hit.applyVictimAbilities(hit.applyAttackerAbilities(damage), BATTLE_ATTRIBUTE_TYPE.TOTAL_HP);
        if (!hit.runValueHook(damage, hit.victim.attribute.getTotalHp()))
            return;

        hit.triggerCriticalEffects();
        hit.triggerElementEffects(type, damage);
        hit.applyFormula(hit.applyDamageRate(damage), hit.dealer, hit.context.isResist, canMakeAreaDamage: true, hidePerform);
    }
}
