namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Closes the listed doors near a unit.</summary>
[Record]
public partial class CloseDoorLogic : DoorTemplate
{
    protected override void operate(LocationControl door)
    {
        if (!door.isInMap)
            door.enterMap(door.bornPosition, minDistance: 0, autoPadding: false);
    }
}
