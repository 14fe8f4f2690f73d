public static partial class ProtoC
{
    /// <summary>A price.</summary>
    [Record]
    public partial class CostDetail
    {
        [NamedBy<DRAWING_FORGE_COST_TYPE>] public int costItemType;
        [RowOf<ItemInfo>(When = nameof(costItemType), Is = DRAWING_FORGE_COST_TYPE.DFCT_ITEM)]
        [RowOf<PayInfo>(When = nameof(costItemType), Is = DRAWING_FORGE_COST_TYPE.DFCT_RECHARGE)]
        public int costItem;
        public int costItemCount;
    }

    /// <summary>The magic gas that a gem operation costs on floors of a difficulty.</summary>
    [Record]
    public partial class MagCostItem
    {
        [NamedBy<DIFFICULTY_TYPE>] public int difficult;
        public int cost;
    }

    public enum DRAWING_FORGE_COST_TYPE
    {
        DFCT_ITEM,
        DFCT_GCASH,
        DFCT_MCASH,
        DFCT_TOKEN,
        DFCT_RECHARGE,
        DFCT_FCASH,
        DFCT_GUILDCASH,
        DFCT_AMULET_FRAGMENT,
        DFCT_AMULET_EXP,
    }
}
