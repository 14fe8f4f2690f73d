namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Opens the listed doors near a unit.</summary>
[Record]
public partial class OpenDoorLogic : DoorTemplate
{
    protected override void operate(LocationControl door)
    {
        if (!door.isInMap)
            return;
        door.leaveMap();
        door.position = VInt3.MaxValue_XZ;
    }
}
