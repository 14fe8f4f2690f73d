namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Lets a unit share cells with others while it runs.</summary>
[Record]
public partial class SetGhostLogic : SkillTemplateLogic
{
    public override bool checkDead(BattleUnit unit) => !unit.location.isInMap || unit.isDead();

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => unit.location.setBlockCell(false);

    // Also for a hero who has died meanwhile, or it would stay so after its revival.
    public override void doLeave(Skill skill, SkillTemplate data) => leaveEnteredUnits(skill, data);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.location.setBlockCell(true);
}
