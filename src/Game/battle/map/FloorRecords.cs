public static partial class ProtoC
{
    /// <summary>The floors of a difficulty.</summary>
    [Record]
    public partial class FloorInfo
    {
        [NamedBy<DIFFICULTY_TYPE>] public uint id;
        public List<FloorDetailInfo> details;
    }

    [Record]
    public partial class FloorDetailInfo
    {
        public uint level;
        /// <summary>
        /// Read through getHomeInfo, which keeps it after the first call.
        /// </summary>
        public FloorHomeInfo homeInfo;
        /// <summary>
        /// Any value but 0 shows the mini-map.
        /// </summary>
        public byte showMiniMap;
        public bool match;
        public uint matchCount;
        public uint exitLimitTime; // seconds before anyone can leave
        /// <summary>
        /// The floor's variants; a battle picks its own by optionIndex.
        /// </summary>
        public List<FloorConfigInfo> configs;
    }

    /// <summary>Where a player who leaves a floor goes.</summary>
    [Record]
    public partial class FloorHomeInfo
    {
        /// <summary>
        /// A record that sets no type sends the player to the camp.
        /// </summary>
        [NamedBy<DIFFICULTY_TYPE>] public byte type = (byte)DIFFICULTY_TYPE.DT_LOBBY;
        public uint floor;
    }

    /// <summary>One variant of a floor.</summary>
    [Record]
    public partial class FloorConfigInfo
    {
        /// <summary>
        /// Decides which case of the body below is filled, so the two must be changed together.
        /// </summary>
        [NamedBy<FLOOR_TYPE>] public byte type;
        public uint monsterAtkStrength; // in percent
        public uint monsterDefStrength; // in percent
        public ushort monsterGroup;
        public uint rareRate; // chance of a rare group for each monster area, in percent
        public uint eliteRate;
        public LangText name;
        public uint score;
        public string bgm;
        /// <summary>
        /// 0 means that the floor has no music for its phases, and BattlePhaseControl then leaves
        /// the music alone. Any other value must name an existing row, which is asserted on lookup.
        /// </summary>
        [RowOf<PhasePerformInfo>] public uint phasePerformID;
        public string openingCombinePath;
        /// <summary>
        /// Any value but 0 allows revival, see couldRevive.
        /// </summary>
        public byte revive;
        public List<ConditionDetail> conditions;
        public Landform landform;
        public ushort randomWeight; // among the variants without conditions
        /// <summary>
        /// Only the case that matches type holds data: staticLevel for FT_STATIC, randomLevel for
        /// FT_RANDOM. FT_NONE has no case.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();
        public int monsterLevel;
        /// <summary>
        /// 1000 stands for one whole, so 1500 is one and a half, unlike the strengths above, which
        /// are in percent.
        /// </summary>
        public int lifeRate; // in thousandths

        public partial class BODY
        {
            [Case(FLOOR_TYPE.FT_STATIC)] public StaticLevel staticLevel;
            [Case(FLOOR_TYPE.FT_RANDOM)] public RandomLevel randomLevel;

            [Record]
            public partial class StaticLevel
            {
                public PyxoArray<StaticMapTileInfo> mapInfoList;
            }

            [Record]
            public partial class RandomLevel
            {
                /// <summary>
                /// Each byte is the key of a LandformInfo row, so only rows with keys up to 255 can
                /// be listed.
                /// </summary>
                [RowOf<LandformInfo>] public PyxoArray<byte> groundGroup;
                public byte tileCount;
                public byte multiConfigProb;
            }
        }
    }

    [Record]
    public partial class FloorGuideInfo
    {
        /// <summary>
        /// Holds a DIFFICULTY_TYPE like FloorInfo.id, but as a byte instead of a uint.
        /// </summary>
        [NamedBy<DIFFICULTY_TYPE>] public byte id;
        public List<FloorGuideDetailInfo> details;
    }

    [Record]
    public partial class FloorGuideDetailInfo
    {
        public uint level;
        public string url;
    }

    [Record]
    public partial class FloorRewardList
    {
        [RowOf<ItemInfo>] public uint itemID;
        [RowOf<EquipGenerateRuleInfo>] public uint generateID;
        public uint count;
    }

    /// <summary>Where a checkpoint lies on the map.</summary>
    [Record]
    public partial class PosInfo
    {
        /// <summary>
        /// The key of the checkpoint's EndlessInfo row.
        /// </summary>
        [RowOf<EndlessInfo>] public uint relatedID;
        public byte posCode;
    }

    [Record]
    public partial class PhasePerformInfo
    {
        /// <summary>
        /// FloorConfigInfo.phasePerformID refers to this.
        /// </summary>
        public uint id;
        /// <summary>
        /// Phases count from 1 and the list from 0, so phase 2 plays entry 1. A phase beyond the
        /// end logs an error and starts no music; the order of the entries therefore matters.
        /// </summary>
        public List<PhasePerformSubInfo> phasePerform; // by battle phase
    }

    [Record]
    public partial class PhasePerformSubInfo
    {
        public string bgm; // empty keeps the current music
    }

    public enum FLOOR_TYPE : byte
    {
        /// <summary>
        /// The values follow from the order: 0, 1 and 2. FloorConfigInfo.type holds them as a byte,
        /// so a new kind inserted before the others would change what existing numbers mean.
        /// </summary>
        FT_STATIC,
        FT_RANDOM,
        FT_NONE,
    }
}
