/*
 * Answers four questions about the floor: its field type is constant, it is not an arena, a team
 * room is recognised by difficulty, and the configuration is looked up anew on each call.
 */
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

        [Pending]
        public bool isTeamRoom() => difficulty == (byte)DIFFICULTY_TYPE.DT_TEAMROOM;
    }
}
