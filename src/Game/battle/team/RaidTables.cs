public static partial class ProtoC
{
    [Record]
    public partial class ChallengeInfo
    {
        public uint id;
        [Translated] public string name;
        [RowOf<AchievementInfo>] public uint singleAchievementID;
        [RowOf<AchievementInfo>] public uint multiAchievementID;
        [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
        public int singleLevel;
        public int multiLevel;
        public List<ConditionDetail> conditions;
        public List<ConditionDetail> finishConditions;
    }

    /// <summary>The hunt settings of one day.</summary>
    [Record]
    public partial class HuntingRandomInfo
    {
        public uint id;
        [Within(1)] public List<uint> floorConfigList;
        public WeaponBuffInfo weaponBuff;
        public LangText bossBuffDesc;
        [RowOf<BuffInfo>] public List<uint> bossBuffList;
    }
}
