public static partial class ProtoC
{
    /// <summary>Asks what the player bought; the goods follow in parts.</summary>
    [Message(292)]
    public partial class P_CS_GetActivityShopData_Req
    {
        public ushort activityID;
    }

    [Message(274)]
    public partial class P_SC_GetActivityShopData_Ack
    {
        /// <summary>
        /// On any code but 0 the message ends here; there is no goodsCount then.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int goodsCount; // number of goods to come
    }

    [Message(272)]
    public partial class P_SC_GetActivityShopData_Ntf
    {
        /// <summary>
        /// One part of the goods. The load is complete once the parts add up to goodsCount: with 25
        /// announced, parts of 20 and 5 finish it.
        /// </summary>
        public List<ShopGoodDetail> goodsList;
    }

    [Message(270)]
    public partial class P_CS_BuyActivityShop_Req
    {
        public ushort activityID;
        public int shopID;
        public int goodID;
        public int count;
    }

    [Message(271)]
    public partial class P_SC_BuyActivityShop_Ack
    {
        /// <summary>
        /// Only 0 is followed by an item version.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }
}
