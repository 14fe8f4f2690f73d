public static partial class ProtoC
{
    /// <summary>How many of one good a player bought.</summary>
    [Record]
    public partial class ShopGoodDetail
    {
        public int shopID;
        public int goodsID;
        public int buyCount;
    }

    /// <summary>When a shop may be offered again.</summary>
    [Record]
    public partial class ShopPurchaseRecordItem
    {
        public int timestamp;
        public int shopID;
    }
}
