using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic.merchant.etc;

public static partial class ProtoC
{
    // Merchants get their shops while the floor is assembled, with draws from the floor's own generator.
    public partial class BattleShopControl
    {
        private UnitInitParam creator => getOwner().battleBuildParam.createrData;

        public void setupShopList(uint unitID, byte difficulty, uint floor, SubtractiveRandom random)
        {
            MerchantInfo? merchant = MerchantInfoReader.getInstance().getItem(unitID);
            debuger.assert(merchant != null, $"没有相应的商人信息 id : {unitID}");
            IEnumerable<uint> candidates =
                from entry in merchant.subInfos
                where entry.difficulty == difficulty
                from band in entry.detailInfos
                where band.minfloor <= floor && floor <= band.maxfloor
                from shopID in band.shopList
                select shopID;

            foreach (uint shopID in candidates)
            {
                if (!isOffered(ShopReader.getInstance().getItem(shopID)!) || alreadyHasShop(unitID, shopID))
                    continue;
                setupUnitShopObjectComplex(unitID, merchant.name, shopID, random);
                refreshShopRecord(shopID);
            }
        }

        /// <summary>Only a shop's first condition counts, and it can only be about the level of the battle's creator.</summary>
        public bool checkShopCondition(ShopInfo shop)
        {
            if (shop.conditions is not [{ conditionType: not (int)DRAWING_CONDITION_TYPE.DCT_NONE } condition, ..])
                return true;
            debuger.assert(condition.conditionType == (int)DRAWING_CONDITION_TYPE.DCT_LEVEL, "目前商店条件只支持玩家等级");
            return creator.level >= condition.conditionValue == condition.validate;
        }

        /// <summary>False while the battle's creator has to wait for the shop's next period.</summary>
        [SuppressMessage("Determinism", "DET002", Justification =
            "The server leaves expired records out and sends the others with a time that never comes, so all peers decide alike.")]
        public bool checkRefreshPeriod(uint shopID) =>
            findRefreshRecord(creator.shopPurchaseRecord, shopID) is not { } record || record.timestamp <= time.now();

        public bool alreadyHasShop(uint unitID, uint shopID) => findShopObject(unitID, shopID) != null;

        private bool isOffered(ShopInfo shop) =>
            checkShopCondition(shop) && ((SHOP_TYPE)shop.shopType != SHOP_TYPE.ST_RANDOM || checkRefreshPeriod(shop.id));

        private void setupUnitShopObjectComplex(uint unitID, LangText name, uint shopID, SubtractiveRandom random)
        {
            if (findMerchant(unitID) == null)
                unitShopObjects.Add(new UnitShopComplex { unitID = unitID, name = name, shopObjects = [] });
            findMerchant(unitID)!.shopObjects.Add(ShopObject.init(shopID, random));
        }

        /// <summary>
        /// Notes when the shop may be offered again. This depends on the clock and happens on the creator's client only, so it
        /// goes into the signed-in character and not into the hero, which has to be the same on every peer.
        /// </summary>
        private void refreshShopRecord(uint shopID)
        {
            if (creator.playerID != getOwner().localPlayerID || GameDataCenter.getInstance().currentCharacter is not { } character)
                return;
            List<ShopPurchaseRecordItem> records = character.getCharDetailData().shopPurchaseRecord;
            if (findRefreshRecord(records, shopID) is not { } record)
                records.Add(record = new ShopPurchaseRecordItem { shopID = (int)shopID });
            record.timestamp = ShopReader.getInstance().getNextRefreshTime(shopID);
        }

        private static ShopPurchaseRecordItem? findRefreshRecord(List<ShopPurchaseRecordItem>? records, uint shopID) =>
            records?.Find(record => record.shopID == shopID);
    }

    public partial class ShopObject
    {
        /// <summary>Makes a merchant's shop. The goods of a random shop are drawn here, once.</summary>
        public static ShopObject init(uint shopID, SubtractiveRandom random)
        {
            var shop = new ShopObject { id = shopID, type = ShopReader.getInstance().getItem(shopID)!.shopType };
            if ((SHOP_TYPE)shop.type == SHOP_TYPE.ST_REGULAR)
                shop.body.regular = new();
            else if ((SHOP_TYPE)shop.type == SHOP_TYPE.ST_RANDOM)
                shop.body.random = new() { comodities = drawGoods(shopID, random) };
            return shop;
        }

        private static PyxoArray<RandomShopCommodity> drawGoods(uint shopID, SubtractiveRandom random)
        {
            RandomShopInfo? info = RandomShopReader.getInstance().getItem(shopID);
            debuger.assert(info is { randomCount: > 0 }, $"random shop {shopID} has no goods");
            return
            [
                .. RandomCommodityUtils.getRandomShopItem(info.itemList, info.randomCount, random)
                    .Select((row, index) => new RandomShopCommodity { shopID = shopID, index = (uint)index, randomShopItem = row }),
            ];
        }
    }

    public static class RandomCommodityUtils
    {
        /// <summary>Returns all regular candidates, filled up to the count with others drawn by weight.</summary>
        public static List<RandomShopItemList> getRandomShopItem(List<RandomShopItemList> candidates, int count, SubtractiveRandom random)
        {
            List<RandomShopItemList> goods = candidates.FindAll(static row => row.regular);
            List<RandomItem<RandomShopItemList>> others =
                [.. candidates.Where(static row => !row.regular).Select(static row => new RandomItem<RandomShopItemList>(row, row.weight))];
            RandomHelper.getItemsByWeight_Random(others, Math.Min(count - goods.Count, others.Count), random, repeat: false, goods);
            return goods;
        }
    }
}
