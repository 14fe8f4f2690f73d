public static partial class ProtoC
{
    /// <summary>Asks what the player bought in a shop; the goods follow in parts.</summary>
    [Message(109)]
    public partial class P_CS_GetShopBuyData_Req
    {
        public int shopID;
    }

    [Message(115)]
    public partial class P_SC_GetShopBuyData_Ack
    {
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// The parts carry no end mark, so this number tells when the load is complete: with 25,
        /// the goodsList lengths of the P_SC_GetShopBuyData_Ntf parts have to add up to 25. With 0
        /// there is nothing to wait for.
        /// </summary>
        public int goodsCount; // number of goods to come
    }

    [Message(110)]
    public partial class P_SC_GetShopBuyData_Ntf
    {
        public List<ShopGoodDetail> goodsList;
    }

    [Message(116)]
    public partial class P_CS_BuyGoods_Req
    {
        public int shopID;
        public uint goodsID;
        public byte shopType;
        public int count;
    }

    [Message(114)]
    public partial class P_SC_BuyGoods_Ack
    {
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// Read only after code 0. The bought items themselves aren't in this ack.
        /// </summary>
        public int itemVersion;
    }

    [Message(117)]
    public partial class P_CS_RefreshShop_Req
    {
        public int shopID;
    }

    [Message(113)]
    public partial class P_SC_RefreshShop_Ack
    {
        /// <summary>
        /// The ack brings no goods, only the outcome.
        /// </summary>
        public ushort code;
    }

    /// <summary>Sells equipment back.</summary>
    [Message(112)]
    public partial class P_CS_RecoverEquip_Req
    {
        /// <summary>
        /// Together with pos this names the equipment by its place and not by an id, so the place
        /// must still be current when the request is sent.
        /// </summary>
        public int bagIndex;
        public int pos;
        public uint count;
    }

    [Message(111)]
    public partial class P_SC_RecoverEquip_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    [Message(216)]
    public partial class P_CS_SaveShopPurchaseRecord_Ntf
    {
        /// <summary>
        /// A notice from the client: no ack belongs to it, so the sender doesn't learn whether the
        /// records were stored.
        /// </summary>
        public List<ShopPurchaseRecordItem> records;
    }
}
