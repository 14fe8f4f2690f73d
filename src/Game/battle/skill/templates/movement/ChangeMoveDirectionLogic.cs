namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sends a bullet off at an angle to the cast direction. Its facing stays.</summary>
[Record]
public partial class ChangeMoveDirectionLogic : SkillTemplateLogic
{
    public int moveDirection; // in degrees

    public override bool doEnter(Skill skill, SkillTemplate data) => true;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.isBullet() && moveDirection != 0)
            unit.location.moveDirection = getBaseDirection(skill, unit).turnedBy(moveDirection);
    }

    /// <summary>Without a cast direction each bullet turns from its own facing.</summary>
    private static VInt3 getBaseDirection(Skill skill, BattleUnit unit) =>
        (SKILL_CAST_TYPE)skill.context.type == SKILL_CAST_TYPE.SCT_DIRECTION
            ? skill.context.body.SKillCastDirection.direction
            : unit.location.forward;
}
