public static partial class ProtoC
{
    /// <summary>A stage: a tile that floors are made of.</summary>
    [Record]
    public partial class MapInfo
    {
        public uint id;
        public byte isMultiConfig;
        [RowOf<LandformInfo>] public byte type;
        public string assetPath; // also names the map data file
        public List<byte> connectCode; // which sides are open: +x, -y, -x, +y
        public ushort rotAngle; // in degrees
        public uint weight;
        public uint areaMinNum; // monster areas to fill
        public uint areaMaxNum;
        public List<DistributedInfo> MonsterDistributedInfo;
        [RowOf<RandomEventGroup>] public List<ushort> randomEvents;
        public List<TriggerAreaRandomInfo> triggerAreaRandomInfo;
    }

    /// <summary>The monsters of one area of a stage.</summary>
    [Record]
    public partial class DistributedInfo
    {
        public uint areaID;
        public List<byte> raceList;
        public uint monsterMinNum;
        public uint monsterMaxNum; // excluded
        public uint monsterWeight;
    }

    [Record]
    public partial class TriggerAreaRandomInfo
    {
        public byte possibility; // in percent
        public List<byte> areaList;
    }

    [Record]
    public partial class StaticMapTileInfo
    {
        public uint xOffset; // in stages
        public uint yOffset;
        [RowOf<MapInfo>] public uint mapInfoID;
    }

    /// <summary>A cell of a path.</summary>
    [Record]
    public partial class PathNode
    {
        public uint x;
        public uint y;
    }

    /// <summary>A kind of ground.</summary>
    [Record]
    public partial class LandformInfo
    {
        public uint id;
        public byte size; // side of its stages in cells
    }

    /// <summary>The light and colours of a floor.</summary>
    [Record]
    public partial class Landform
    {
        public string directionLightColor;
        public int directionLightIntensity;
        public string sceneBackgroundColor;
        public string fogColor;
        public bool shadowMask;
    }

    [Record]
    public partial class MappingDifficultInfo
    {
        [NamedBy<DIFFICULTY_TYPE>] public byte id;
        [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
    }

    [Record]
    public partial class FixedColor
    {
        public byte r;
        public byte g;
        public byte b;
    }
}
