/*
 * Sells a merchant's goods to a hero during a battle, one piece at a time. For each piece,
 * purchase checks the buyer's means, has RewardVel make the item, hands it over, and only then
 * takes the payment and records the sale. The goods themselves never change: what is left for a
 * buyer is their leftCount minus the buyCount in that buyer's record, which the first purchase
 * creates. Two events close each purchase, even one that bought nothing.
 */
using brav.vrk.battle.logic.money.e;
using brav.vrk.shop;
using brav.vrk.shop.e;
using static ProtoC.BagControl;

public static partial class ProtoC
{
    public partial class BattleShopControl
    {
        /// <summary>How far in front of the buyer goods land that are used by picking them up.</summary>
        private const int DROP_DISTANCE = 5;

        /// <summary>Inside a battle, goods can only be paid with items or gold.</summary>
        public static bool battleCheckCost(CostDetail cost, BattleUnit buyer) => (DRAWING_FORGE_COST_TYPE)cost.costItemType switch
        {
            DRAWING_FORGE_COST_TYPE.DFCT_ITEM => buyer.asHero().bag.getItemSum((uint)cost.costItem) >= cost.costItemCount,
            DRAWING_FORGE_COST_TYPE.DFCT_GCASH => buyer.asHero().charDetailData.gcash >= cost.costItemCount,
            _ => false,
        };

        /// <summary>Every buyer has a stock of its own. Returns 0 for unknown goods.</summary>
        public int getGoodsLeftCount(uint unitID, Handle buyer, int shopID, int goodsID) =>
            findCommodityInfo(unitID, shopID, goodsID) is { } goods
                ? goods.leftCount - (findGoodsRecord(findUnitRecord(buyer), shopID, goodsID)?.buyCount ?? 0)
                : 0;

        /// <summary>Buys as many of the goods as the stock, the buyer's means and the bag allow, up to the count.</summary>
        public void purchase(BattleUnit buyer, uint unitID, int shopID, int goodsID, int count)
        {
            CommodityInfo? goods = findCommodityInfo(unitID, shopID, goodsID);
            BagErrorCode code = goods == null ? BagErrorCode.ErrorInvalidItem : BagErrorCode.OK;
            // Unknown goods have 0 left, so the loop below doesn't run and goods isn't
            // dereferenced while null. A count of 0 or less ends it the same way.
            int wanted = Math.Min(count, getGoodsLeftCount(unitID, buyer.handle, shopID, goodsID));
            uint bought = 0;
            // The means are checked anew each round, because pay lowers them: 250 gold at a price
            // of 100 buys 2.
            for (; bought < wanted && battleCheckCost(goods!.costDetail, buyer); bought++)
            {
                // Each round rolls the reward group again, so two pieces of the same goods can be
                // different items.
                code = deliver(buyer, RewardVel.pickRewardItem(goods.rewardID, getOwner()));
                // Codes up to PileOK count as success. Leaving here skips payment, record and
                // bought++, so a failed piece costs nothing.
                if (code > BagErrorCode.PileOK)
                    break;
                pay(goods.costDetail, buyer.asHero());
                addPurchaseRecord(buyer.handle, shopID, goodsID, count: 1);
            }
            MoneyChangeEvent.raise(buyer);
            // Carries the code of the last attempt: if the third piece doesn't fit, that is the
            // bag's error along with a buyCount of 2.
            EventModule.raise<BuyCommodityEvent>(e =>
                (e.code, e.buyCount, e.shopID, e.handle) = ((int)code, bought, (uint)shopID, buyer.handle));
        }

        private static BagErrorCode deliver(BattleUnit buyer, Item? item)
        {
            if (item == null)
                return BagErrorCode.ErrorInvalidItem;
            // Only skill items marked for automatic pickup skip the bag; they are handed out in
            // front of the buyer instead.
            if (!item.isType(ITEM_TYPE.IT_SKILL) || item.getInfo().autoPickUp == 0)
                return buyer.asHero().bag.pickItemEx(item);
            RewardBagItem.rewardItem(buyer, item, buyer.location.position + buyer.location.forward * DROP_DISTANCE);
            return BagErrorCode.OK;
        }

        /// <summary>
        /// Relies on battleCheckCost having passed, as any cost that isn't an item is taken as
        /// gold.
        /// </summary>
        private static void pay(CostDetail cost, BattleUnit.BODY.Hero buyer)
        {
            if ((DRAWING_FORGE_COST_TYPE)cost.costItemType == DRAWING_FORGE_COST_TYPE.DFCT_ITEM)
                buyer.bag.costItem((uint)cost.costItem, cost.costItemCount);
            else
                buyer.charDetailData.gcash -= cost.costItemCount;
        }

        /// <summary>
        /// Creates the buyer's record and its entry for the goods when missing, so that
        /// getGoodsLeftCount sees the sale at once.
        /// </summary>
        private void addPurchaseRecord(Handle buyer, int shopID, int goodsID, int count)
        {
            if (findUnitRecord(buyer) is not { } record)
                unitPurchaseRecords.Add(record = new UnitPurchaseRecord { unitHandle = buyer, goodsPurchaseRecords = [] });
            if (findGoodsRecord(record, shopID, goodsID) is not { } goods)
                record.goodsPurchaseRecords.Add(goods = new ShopGoodDetail { shopID = shopID, goodsID = goodsID });
            goods.buyCount += count;
        }

        private UnitPurchaseRecord? findUnitRecord(Handle buyer) =>
            unitPurchaseRecords.findFirst(buyer, static (record, buyer) => record.unitHandle == buyer);

        /// <summary>
        /// Accepts a null record, for a buyer without purchases. Both ids form the key, so equal
        /// goods ids in different shops stay apart.
        /// </summary>
        private static ShopGoodDetail? findGoodsRecord(UnitPurchaseRecord? record, int shopID, int goodsID) =>
            record?.goodsPurchaseRecords.findFirst((shopID, goodsID), static (goods, key) => (goods.shopID, goods.goodsID) == key);
    }
}
