using brav.vrk.battle.logic.floor;

public static partial class ProtoC
{
    public partial class FloorControl
    {
        [Pending]
        public FloorConfigInfo? getFloorInfo() =>
            FloorInfoReader.getInstance().getFloorConfig(difficulty, (uint)currentFloor, optionIndex);

        [Pending]
        public bool isArena() => false;
    }
}
