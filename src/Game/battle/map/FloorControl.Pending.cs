using brav.vrk.battle.logic.floor;

public static partial class ProtoC
{
    public partial class FloorControl
    {
        [Pending]
        public BATTLEFIELD_TYPE getBattleFieldType() => BATTLEFIELD_TYPE.BFT_ADVENTURE;

        [Pending]
        public FloorConfigInfo? getFloorInfo() =>
            FloorInfoReader.getInstance().getFloorConfig(difficulty, (uint)currentFloor, optionIndex);

        [Pending]
        public bool isArena() => false;
    }
}
