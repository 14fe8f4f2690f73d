public static partial class ProtoC
{
    public enum CHARACTER_CASH_TYPE : byte
    {
        CCT_GCASH,
        CCT_MCASH,
        CCT_TOKEN,
        CCT_RCASH,
        CCT_FCASH,
        CCT_GUILDCASH,
        CCT_VCASH,
    }

    /// <summary>The containers in which an item can lie.</summary>
    public enum BAG_TYPE : byte
    {
        BT_BAG,
        BT_EQUIP,
        BT_BAGLIST,
        BT_WAREHOUSE,
        BT_WAREHOUSEBAG,
        BT_AMULET,
        BT_CHIP,
    }
}
