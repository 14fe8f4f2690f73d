namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Turns a unit's facing and move direction by an angle.</summary>
[Record]
public partial class SetDirection2Logic : SkillTemplateLogic
{
    private const int HALF_TURN = 180;

    public int yawRot; // in degrees

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        LocationControl location = unit.location;
        if (yawRot != 0)
            location.moveDirection = location.forward = yawRot == HALF_TURN ? -location.forward : location.forward.turnedBy(yawRot);
        unit.addLog("rotate yawRot = {0}", yawRot);
    }
}
