/*
 * Finds goods by id within one shop's list; null if either the shop or the goods are missing.
 */
namespace brav.vrk.common.etc;

public sealed class RandomShopReader : DataReader<RandomShopReader, RandomShopInfo>
{
    public RandomShopItemList? getRandomShopItem(uint shopID, int goodsID) =>
        getItem(shopID)?.itemList.findFirst(goodsID, static (item, goodsID) => item.id == goodsID);
}
