namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes the battle screen point at a skill's button while it runs.</summary>
[Record]
public partial class SkillGuideLogic : SkillTemplateLogic
{
    [RowOf<SkillInfo>] public int skillID;
    public int dir; // in degrees

    /// <summary>In every frame, because a save doesn't hold the guide.</summary>
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) =>
        unit.skill.setGuideSkill(skillID, dir);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.skill.resetGuideSkill();

    // Also for a hero who has died meanwhile, or the guide would stay.
    public override void doLeave(Skill skill, SkillTemplate data) => leaveEnteredUnits(skill, data);
}
