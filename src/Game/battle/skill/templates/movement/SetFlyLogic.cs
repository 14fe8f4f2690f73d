namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Lets a unit fly while the template runs.</summary>
[Record]
public partial class SetFlyLogic : SkillTemplateLogic
{
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => unit.location.setFly(true);

    // Also for a hero who has died meanwhile, or it would stay so after its revival.
    public override void doLeave(Skill skill, SkillTemplate data) => leaveEnteredUnits(skill, data);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.location.setFly(false);
}
