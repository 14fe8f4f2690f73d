public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class TriggerAreaControl : BattleControlBase
    {
        public Pool<TriggerArea> triggerAreaPool = new();
    }

    /// <summary>A part of the map that reacts to the units in it.</summary>
    [Record]
    public partial class TriggerArea
    {
        public TriggerAreaInfo areaInfo;
        public MapConfigArea configInfo;
        public List<byte> triggerCounter; // how often each rule has fired
        public List<AreaUnitData> areaUnitData;
        public List<AreaRaceData> areaRaceData;
    }

    /// <summary>Where the area's stage lies.</summary>
    [Record]
    public partial class TriggerAreaInfo
    {
        public string name;
        public int xOffset;
        public int zOffset;
        public byte rotateOffset; // in quarter turns
    }

    [Record]
    public partial class AreaUnitData
    {
        public Handle handle;
        public byte type; // UNIT_TYPE
        public byte state; // AREA_ENTER_STATE
    }

    /// <summary>How long units of a type have been in the area.</summary>
    [Record]
    public partial class AreaRaceData
    {
        public byte unitType; // UNIT_TYPE
        public uint stayTime;
    }

    public enum AREA_ENTER_STATE : byte
    {
        AES_ENTER,
        AES_STAY,
        AES_LEAVE,
    }
}
