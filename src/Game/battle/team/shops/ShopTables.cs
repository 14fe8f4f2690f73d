public static partial class ProtoC
{
    [Record]
    public partial class ShopInfo
    {
        public uint id;
        public LangText name;
        public uint tabLevel; // the number on its tab; 0 for the tab's position
        public List<ConditionDetail> conditions;
        [NamedBy<SHOP_TYPE>] public byte shopType;
        [NamedBy<GOODS_TYPE>] public byte goodsType;
        [SpriteName] public string icon;
        [NamedBy<SHOP_REFRESH_PERIOD>] public byte refreshPeriod;
        [RowOf<RefreshInfo>] public uint refreshRule;
    }

    [Record]
    public partial class ShopTabInfo
    {
        public byte id;
        public LangText name;
    }

    [Record]
    public partial class RandomShopInfo
    {
        /// <summary>
        /// Equals the id of the shop's ShopInfo row, so ShopDetail finds the goods with the shop's
        /// own id.
        /// </summary>
        [RowOf<ShopInfo>] public uint id;
        public int randomCount; // goods it shows
        public PyxoArray<RandomShopItemList> itemList;
    }

    [Record]
    public partial class RandomShopItemList
    {
        /// <summary>
        /// Becomes the commodityID by which goods are looked up, so it must be unique within
        /// itemList; of two equal ids only the first would be found.
        /// </summary>
        public int id;
        [RowOf<GoodsInfo>] public uint relateID;
        /// <summary>
        /// Becomes both leftCount and maxCount when the goods are loaded; purchases are then
        /// subtracted from the shown copy only.
        /// </summary>
        public int maxPurchaseTime; // for each buyer
        public int weight;
        public bool regular; // always offered
    }

    [Record]
    public partial class GrandPrizeInfo
    {
        public uint id;
        [RowOf<ItemInfo>] public uint grandPrize;
    }

    /// <summary>What the smith can forge.</summary>
    [Record]
    public partial class DrawingInfo
    {
        public uint id;
        public LangText name;
        [RowOf<DifficultFilterInfo>] public byte difficultFilterType;
        [RowOf<RewardGroupInfo>] public int rewardID;
        public List<CostDetail> costList;
        public List<ConditionDetail> conditions;
    }

    [Record]
    public partial class DifficultFilterInfo
    {
        public byte id;
        public LangText name;
    }

    /// <summary>
    /// The order gives the byte values, ST_REGULAR 0 and ST_RANDOM 1, so new types belong at the
    /// end. ShopDetail loads no goods for other values.
    /// </summary>
    public enum SHOP_TYPE : byte
    {
        ST_REGULAR,
        ST_RANDOM,
    }

    /// <summary>
    /// Shares its prefix and its values with SHOP_TYPE: a byte of 0 is ST_MATERIAL here but
    /// ST_REGULAR there.
    /// </summary>
    public enum GOODS_TYPE : byte
    {
        ST_MATERIAL,
        ST_EQUIP,
    }

    public enum SHOP_REFRESH_PERIOD : byte
    {
        SRP_NONE,
        SRP_DAY,
        SRP_WEEK,
        SRP_MONTH,
    }
}
