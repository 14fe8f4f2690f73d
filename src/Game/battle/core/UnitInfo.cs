public static partial class ProtoC
{
    /// <summary>A row of the unit table.</summary>
    [Record]
    public partial class UnitInfo
    {
        public uint id;
        public LangText name;
        public string modelPath;
        public ModelCombineInfo modelCombineInfo;
        public ParticleInfo particleInfo;
        [RowOf<UnitSFXInfo>] public uint defaultSoundFxInfoID;
        public int modelScale; // in thousandths
        public int buffScale; // in thousandths
        public ushort volume; // size class of the footprint
        public byte blockCell;
        public byte frog;
        [NamedBy<UNIT_TYPE>] public byte heroType;
        public uint hudHeight; // in thousandths
        public string monsterAI; // by the side the unit is on
        public string playerAI;
        public string neutralAI;
        public uint physicalInjury; // physical damage reduction in percent
        public BattleAttribute baseAttribute;
        [RowOf<RewardGroupInfo>] public List<uint> rewards;
        [RowOf<RewardGroupInfo>] public List<uint> bopiRewards; // for exploring the corpse
        public byte canFindByAI;
        public ushort life;
        public List<string> tags;
        public bool countByGhostMaster;

        /// <summary>Whether a placed unit of this kind can be turned into a random event.</summary>
        public bool isRandomEventType() => (UNIT_TYPE)heroType is not (UNIT_TYPE.HT_OBJECT or UNIT_TYPE.HT_DOOR);
    }

    [Record]
    public partial class UnitPerformData
    {
        [RowOf<UnitInfo>] public uint id;
        public uint height; // in thousandths
    }
}
