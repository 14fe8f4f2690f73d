public static partial class ProtoC
{
    /// <summary>An area marked on a stage.</summary>
    [Record]
    public partial class MapConfigArea
    {
        public byte areaID;
        /// <summary>
        /// Relative to the stage. Each quarter turn of MapConfigInfo replaces it, truncating x and
        /// z to whole cells and setting y to 0.
        /// </summary>
        public VInt3 centerPos;
        public byte width;
        public byte height;
        public byte type; // MAP_AREA_TYPE
        /// <summary>
        /// The value of type decides which case applies, so read type before touching monster or
        /// trigger.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public override string ToString() =>
            $"[MapConfigArea: areaID={areaID}, centerPos={centerPos}, width={width}, height={height}, type={type}]";

        public partial class BODY
        {
            [Case(MAP_AREA_TYPE.MA_MONSTER)] public Monster monster;
            [Case(MAP_AREA_TYPE.MA_TRIGGER)] public Trigger trigger;

            [Record]
            public partial class Monster;

            [Record]
            public partial class Trigger
            {
                public List<MapTriggerDetail> triggerList;
            }
        }
    }

    /// <summary>
    /// These numbers are stored in the area's type byte, so reordering them changes what existing
    /// map data means.
    /// </summary>
    public enum MAP_AREA_TYPE : byte
    {
        MA_MONSTER,
        MA_TRIGGER,
    }
}
