public static partial class ProtoC
{
    public enum ACTIVITY_TYPE : byte
    {
        AT_BATTLE,
        AT_SHOP,
        AT_QUEST,
        AT_LOTTERY,
        AT_RECHARGE,
        AT_GROWTHFUND,
        AT_NOTICE,
        AT_LETOU,
        AT_EMPTY,
        AT_GUILDBATTLE,
        AT_SIGN,
        AT_COUNT,
    }

    public enum UI_ACTIVITY_TYPE : byte
    {
        UAT_NONE,
        UAT_BATTLE,
        UAT_SHOP,
        UAT_QUEST,
        UAT_LOTTERY,
        UAT_RECHARGE,
        UAT_FIRSTPAY,
        UAT_PAYQUEST,
        UAT_NOTICE,
        UAT_LETOU,
        UAT_SIGN,
        UAT_EMPTY,
        UAT_PAYSIGN,
        UAT_COUNT,
    }

    public enum UI_SHOPPINGMALL_TYPE : byte
    {
        UST_NONE,
        UST_PAY,
        UST_NORMAL,
    }

    public enum NOTICE_TYPE : byte
    {
        NT_WEB,
        NT_QUEST,
        NT_SUMMARY,
        NT_PICTURE,
        NT_JUMP_ACTIVITY,
        NT_RESERVE,
        NT_TOTAL_AMOUNT,
    }

    public enum SIGN_TYPE : byte
    {
        ST_DAY,
        ST_SUM,
        ST_COUNT,
    }

    public enum SIGN_COND_TYPE : byte
    {
        SCT_NONE_COND,
        SCT_SHOP_BUY,
        SCT_COUNT,
    }
}
