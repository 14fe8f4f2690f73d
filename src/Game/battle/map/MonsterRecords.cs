public static partial class ProtoC
{
    [Record]
    public partial class MonsterInfo
    {
        [RowOf<UnitInfo>] public uint id;
        public string name;
        [NamedBy<MONSTER_RARE_TYPE>] public byte type;
        public ushort baseCamera2TargetDistance;
        public byte searchOrder;
        [NamedBy<MONSTER_HP_TYPE>] public byte hpType;
    }

    /// <summary>The monsters a floor can have.</summary>
    [Record]
    public partial class MonsterGroupInfo
    {
        public ushort id;
        public ushort monsterGroup;
        [Within(1)] public List<MonsterGroupDetail> monsterGroupDetail;
    }

    [Record]
    public partial class MonsterGroupDetail
    {
        public ushort monsterRace;
        public List<MonsterGroupRareInfo> monsterGroupRareInfo;

        /// <summary>
        /// The rarity is compared as the raw byte of the record, and it goes in as an argument so
        /// that the lambda can stay static. The first match wins; null means that this race has no
        /// monsters of that rarity.
        /// </summary>
        public MonsterGroupRareInfo? getMonsterGroupRareInfo(MONSTER_RARE_TYPE rarity) =>
            monsterGroupRareInfo.findFirst((byte)rarity, static (info, rarity) => info.monsterRarity == rarity);
    }

    [Record]
    public partial class MonsterGroupRareInfo
    {
        [NamedBy<MONSTER_RARE_TYPE>] public byte monsterRarity;
        public List<MonsterGroupWeightInfo> monsterInfoList;
    }

    [Record]
    public partial class MonsterGroupWeightInfo
    {
        /// <summary>
        /// Only 16 bits wide, unlike the id in MonsterInfo, so a unit listed here needs an id of at
        /// most 65535.
        /// </summary>
        [RowOf<UnitInfo>] public ushort monsterId;
        public ushort monsterWeight;
        public byte cost; // the cost of one such monster in the area's budget
    }

    /// <summary>
    /// The records hold these as plain numbers from 0 to 6, so a member inserted before MRT_CNT
    /// would give existing rows another meaning.
    /// </summary>
    public enum MONSTER_RARE_TYPE : byte
    {
        MRT_NONE,
        MRT_LOW,
        MRT_NORMAL,
        MRT_RARE,
        MRT_ELITE,
        MRT_BOSS,
        MRT_EPIC,
        MRT_CNT,
    }

    public enum MONSTER_HP_TYPE : byte
    {
        MHT_NONE,
        MHT_BOSS,
        MHT_CURSE,
    }
}
