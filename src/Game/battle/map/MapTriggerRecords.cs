public static partial class ProtoC
{
    /// <summary>A trigger rule: a condition and the operation that it fires.</summary>
    [Record]
    public partial class MapTriggerDetail
    {
        /// <summary>
        /// A rule names no area itself: it belongs to the MapConfigArea whose triggerList holds it.
        /// </summary>
        public MapTriggerCondition condition;
        public MapTriggerOperation operation;
        /// <summary>
        /// Being a byte, it can't ask for more than 255 times.
        /// </summary>
        public byte triggerTimes; // how often it may fire
    }

    [Record]
    public partial class MapTriggerCondition
    {
        public byte type; // MAP_TRIGGER_CONDITION_TYPE
        /// <summary>
        /// Only the case that matches type is meaningful. A new kind of condition needs an enum
        /// value, a record and a field with its Case here.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_ENTER)] public Enter enter;
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_EXIT)] public Exit exit;
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_UNIT_CNT)] public UnitCount unitCount;
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_RACESTAY)] public RaceStay raceStay;
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_CAMPUNIT)] public CampUnitCount campUnitCount;
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_MULTICOND)] public MultiCondition multiCondition;
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_DOORSTATUS)] public DoorStatus doorStatus;
            [Case(MAP_TRIGGER_CONDITION_TYPE.MTCT_PLACEHOLDER)] public PlaceHolder placeHolder;

            [Record]
            public partial class Enter
            {
                /// <summary>
                /// Same shape as Exit, so only the condition's type tells entering from leaving.
                /// </summary>
                [NamedBy<UNIT_TYPE>] public byte type;
            }

            [Record]
            public partial class Exit
            {
                [NamedBy<UNIT_TYPE>] public byte type;
            }

            [Record]
            public partial class UnitCount
            {
                [NamedBy<UNIT_TYPE>] public byte type;
                /// <summary>
                /// Decides how count is read: 1 with a count of 1 means fewer than one, so no unit
                /// at all, while 0 with a count of 0 says the same.
                /// </summary>
                public byte opCode; // 0 equal, 1 fewer, 2 more
                public int count;
            }

            [Record]
            public partial class RaceStay
            {
                [NamedBy<UNIT_TYPE>] public byte type;
                public uint stayTime;
            }

            [Record]
            public partial class CampUnitCount
            {
                [NamedBy<CAMP_TYPE>] public byte camp;
                public byte opCode; // 0 equal, 1 fewer, 2 more
                /// <summary>
                /// Unsigned, unlike the count of UnitCount, so take care when both go through
                /// shared comparison code.
                /// </summary>
                public uint count;
            }

            [Record]
            public partial class MultiCondition
            {
                [NamedBy<CONDITION_LOGIC_OP>] public byte logicOp;
                /// <summary>
                /// Each entry is a complete condition with its own type and body, and can be
                /// another MultiCondition. Code that walks the list has to recurse.
                /// </summary>
                public List<MapTriggerCondition> conditionList;
            }

            [Record]
            public partial class DoorStatus
            {
                /// <summary>
                /// Names a single door. To test several, put one DoorStatus for each into a
                /// MultiCondition.
                /// </summary>
                public string doorTag;
                public byte status; // 0 for open
            }

            [Record]
            public partial class PlaceHolder;
        }
    }

    [Record]
    public partial class MapTriggerOperation
    {
        public byte type; // MAP_TRIGGER_OP_TYPE
        /// <summary>
        /// Works like the body of a condition: type selects the one case that applies.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(MAP_TRIGGER_OP_TYPE.MTOT_USE_COMBINE)] public UseCombine useCombine;
            [Case(MAP_TRIGGER_OP_TYPE.MTOT_OPEN_DOOR)] public OpenDoor openDoor;
            [Case(MAP_TRIGGER_OP_TYPE.MTOT_CLOSE_DOOR)] public CloseDoor closeDoor;

            [Record]
            public partial class UseCombine
            {
                [NamedBy<UNIT_TYPE>] public byte unitType;
                public string path;
            }

            [Record]
            public partial class OpenDoor
            {
                /// <summary>
                /// One operation can list several doors, unlike DoorStatus. CloseDoor has the same
                /// shape, so the operation's type alone gives the direction.
                /// </summary>
                public List<string> doorList;
            }

            [Record]
            public partial class CloseDoor
            {
                public List<string> doorList;
            }
        }
    }

    /// <summary>
    /// Numbered from 0 in this order, so a stored type of 5 selects MultiCondition. Add new kinds
    /// at the end, or existing data changes its meaning.
    /// </summary>
    public enum MAP_TRIGGER_CONDITION_TYPE : byte
    {
        MTCT_ENTER,
        MTCT_EXIT,
        MTCT_UNIT_CNT,
        MTCT_RACESTAY,
        MTCT_CAMPUNIT,
        MTCT_MULTICOND,
        MTCT_DOORSTATUS,
        MTCT_PLACEHOLDER,
    }

    /// <summary>
    /// Stored in the operation's type byte and numbered separately from the conditions: 1 is
    /// OpenDoor here but Exit there.
    /// </summary>
    public enum MAP_TRIGGER_OP_TYPE : byte
    {
        MTOT_USE_COMBINE,
        MTOT_OPEN_DOOR,
        MTOT_CLOSE_DOOR,
    }
}
