/*
 * Has DamageHelper.doDamage compute a part from the parameter row on every run, but only while a
 * damage context is open and the row exists.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Adds a part with its own formula to the hit that is being calculated.</summary>
[Record]
public partial class AppendDamageLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;
    public SKILL_ATTACK_TYPE attackType;
    public SKILL_DAMAGE_TYPE damageType;
    public SKILL_TARGET attacker;
    public bool forbidDefense;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (skill.context.damageContext == null || findParam(paramID) == null)
            return;
        // The skill's own unit steps in when the chosen attacker can't be found.
        BattleUnit? dealer = skill.getUnit(attacker) ?? skill.getUnit(SKILL_TARGET.ST_SELF);
        DamageHelper.doDamage(skill, (uint)paramID, dealer, unit, damageType, attackType, null, isMainWeapon: true, forbidDefense);
    }
}
