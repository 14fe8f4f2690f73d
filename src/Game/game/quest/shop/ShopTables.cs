public static partial class ProtoC
{
    [Record]
    public partial class RegularShopInfo
    {
        [RowOf<ShopInfo>] public uint id;
        public List<ConditionDetail> conditions;
        public List<RegularShopItemList> itemList;
    }

    [Record]
    public partial class RegularShopItemList
    {
        public int id;
        [RowOf<GoodsInfo>] public uint relateID;
        public int maxPurchaseTime;
    }

    [Record]
    public partial class GoodsInfo
    {
        public uint id;
        public int discount;
        public LangText commodityName;
        [RowOf<RewardGroupInfo>, Within(1)] public List<uint> rewards;
        public List<ConditionDetail> conditions;
        public List<CostDetail> costs;
    }

    /// <summary>What refreshing a shop costs.</summary>
    [Record]
    public partial class RefreshInfo
    {
        public uint id;
        public LangText name;
        public List<RefreshDetail> levels; // one for each refresh
    }

    [Record]
    public partial class RefreshDetail
    {
        public byte count;
        public List<CostDetail> costList;
    }

    [Record]
    public partial class BuyBagsInfo
    {
        public uint id; // number of the warehouse bag
        public uint costValue;
        [NamedBy<DRAWING_FORGE_COST_TYPE>] public byte costType;
    }

    [Record]
    public partial class BlackSmithUnlockInfo
    {
        public uint id; // number of the forge tab, from 1
        public List<ConditionDetail> conditions;
    }
}
