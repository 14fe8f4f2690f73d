namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sets a unit's creator, or clears it if the named unit is missing.</summary>
[Record]
public partial class SetCreaterLogic : SkillTemplateLogic
{
    public SKILL_TARGET owner;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) =>
        unit.camp.setCreater(skill.getUnit(owner));
}
