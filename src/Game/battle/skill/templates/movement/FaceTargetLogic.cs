/*
 * Gives a level direction of length one towards the other unit, or null where none can be formed.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Turns a unit towards another.</summary>
[Record]
public partial class FaceTargetLogic : FacingTemplate
{
    protected override VInt3? getFacing(LocationControl own, LocationControl other)
    {
        VInt3 way = other.position - own.position;
        way.y = VInt.Zero;
        VInt distance = way.magnitude;
        if (distance == VInt.Zero)
            return null;
        // A way of (3, 7, 4) is flattened to length 5 and gives (0.6, 0, 0.8).
        VInt3 facing = way / distance;
        return facing.magnitude < VInt.EN3 ? null : facing;
    }
}
