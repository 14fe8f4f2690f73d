namespace game.ui.uidata.bag;

/// <summary>One of the treasure map's operations: the only goods of a regular shop.</summary>
internal sealed class TreasureMapDrawData
{
    public readonly uint shopID;
    public readonly byte goodsID;
    public readonly List<CostDetail> costDetails;

    public TreasureMapDrawData(uint regularShopID)
    {
        var shop = RegularShopReader.getInstance().getItem(regularShopID);
        debuger.assert(shop != null, $"这个藏宝图所用的固定商店ID 不存在：{regularShopID}");
        debuger.assert(shop.itemList.Count == 1, $"藏宝图所用的固定商店 商品数量只能唯一：{regularShopID}");
        shopID = regularShopID;
        goodsID = (byte)shop.itemList[0].id;
        costDetails = WaresReader.getInstance().getItem(shop.itemList[0].relateID)?.costs ?? [];
    }

    public CostDetail? findCost(DRAWING_FORGE_COST_TYPE type) => costDetails.Find(cost => cost.costItemType == (int)type);

    public bool checkCost(BattleUnit hero) => costDetails.TrueForAll(cost => BagUIUtils.checkCost(cost, hero, showToast: false));
}
