/*
 * Clears the move direction and requests idle once on entering, unless banMove is off or the unit
 * may move while casting.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Stops a unit's current movement.</summary>
[Record]
public partial class BanMoveLogic : SkillTemplateLogic
{
    public bool banMove;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (!banMove || skill.canMoveWhileCasting(unit))
            return;
        unit.location.moveDirection = VInt3.zero;
        unit.action.requestIdle();
    }
}
