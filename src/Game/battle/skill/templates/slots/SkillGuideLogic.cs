namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes the battle screen point at a skill's button while it runs.</summary>
[Record]
public partial class SkillGuideLogic : SkillTemplateLogic
{
    [RowOf<SkillInfo>] public int skillID;
    public int dir; // in degrees

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => unit.skill.setGuideSkill(skillID, dir);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.skill.resetGuideSkill();
}
