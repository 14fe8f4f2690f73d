public static partial class ProtoC
{
    public enum ITEM_QUALITY_TYPE : byte
    {
        RUBBISH,
        NORMAL,
        ELITE,
        RARE,
        SUIT,
        LGD,
        EQT_COUNT,
    }
}
