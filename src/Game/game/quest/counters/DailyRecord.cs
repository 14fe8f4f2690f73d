public static partial class ProtoC
{
    /// <summary>A counter that starts over each day, week or month.</summary>
    [Record]
    public partial class DailyRecord
    {
        public byte type; // DAILY_TYPE
        public uint custom; // distinguishes counters of one type, for example by shop id
        public ushort value;
        public int lastUpdateTime;

        public override string ToString() =>
            $"{(DAILY_TYPE)type} : {custom} = {value} \tupdateTime: {time.toDateString(lastUpdateTime, "yyyy-MM-dd")}";
    }

    public enum DAILY_TYPE : byte
    {
        DT_HUNTING,
        DT_SHOP_REFRESH,
        DT_REVIVE,
        DT_ACTIVITY_SHOP,
        DT_INJECT_EXTRACTOR,
        DT_WORD_CHAT,
        DT_BOPI_BUY_COUNT,
        DT_ACTIVITY_LOTTERY_COUNT,
        DT_LETOU_COUNT,
        DT_DONATE_COUNT,
        DT_TAOISM_REVERT_COUNT,
        DT_SIGN,
        DT_GUILD_BATTLE_COUNT,
        DT_ADVENTURE_COUNT,
    }
}
