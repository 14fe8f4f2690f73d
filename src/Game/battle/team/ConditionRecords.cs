public static partial class ProtoC
{
    [Record]
    public partial class ConditionDetail
    {
        [NamedBy<DRAWING_CONDITION_TYPE>] public int conditionType;
        [RowOf<UnitInfo>(When = nameof(conditionType), Is = DRAWING_CONDITION_TYPE.DCT_KILLBOSS)]
        [RowOf<UnitInfo>(When = nameof(conditionType), Is = DRAWING_CONDITION_TYPE.DCT_KILL_UNIT)]
        [RowOf<AchievementInfo>(When = nameof(conditionType), Is = DRAWING_CONDITION_TYPE.DCT_FINISH_ACHIEVEMENT)]
        public int conditionValue;
        public bool validate; // whether it must hold, or must not
    }

    [Record]
    public partial class ConditionGroupInfo
    {
        public uint id;
        [NamedBy<CONDITION_LOGIC_OP>] public byte logicOp;
        public List<ConditionDetail> conditions;
    }

    /// <summary>What a hero needs to wear an item.</summary>
    [Record]
    public partial class ConditionListDetail
    {
        [NamedBy<BATTLE_ATTRIBUTE_TYPE>] public byte type;
        public int value;
    }

    [Record]
    public partial class ConditionShowGoodsInfo
    {
        public uint id;
        [RowOf<GoodsInfo>] public uint relateID;
    }

    [Record]
    public partial class ConditionTextInfo
    {
        public byte id;
        public LangText text;
    }

    public enum DRAWING_CONDITION_TYPE : byte
    {
        DCT_NONE,
        DCT_KILLBOSS,
        DCT_LEVEL,
        DCT_FINISH_TUTORIAL,
        DCT_REACH_FLOOR,
        DCT_KILLALL,
        DCT_FINISH_ACHIEVEMENT,
        DCT_KILL_UNIT,
        DCT_USE_IN_FIRSTFLOOR,
        DCT_TIME_LIMIT,
        DCT_GUILD_LEVEL,
        DCT_LASTWEEK_RECHARGEAMOUNT,
        DCT_NOWWEEK_RECHARGEAMOUNT,
        DCT_BACKE_PLAYER,
        DCT_SEASON_CARD,
    }

    public enum CONDITION_LOGIC_OP : byte
    {
        CLO_AND,
        CLO_OR,
    }
}
