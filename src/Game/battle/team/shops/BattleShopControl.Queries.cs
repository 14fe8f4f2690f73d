/*
 * Looks up the merchants, shops and goods of the current floor, starting from unitShopObjects,
 * which setupShopList fills. The goods of a random shop are turned into a ShopDetail on first
 * request and kept on the shop, so purchases and later queries see the same objects. Regular shops
 * get no such detail here; findShopLinkData checks them against the data tables instead. Unknown
 * ids give null, an empty name or 0.
 */
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.shop;

public static partial class ProtoC
{
    public partial class BattleShopControl
    {
        /// <summary>
        /// The one result object of findShopLinkData. Its onLinkHandle is not reset between
        /// searches.
        /// </summary>
        private readonly ShopLinkData m_outputShopLinkData = new();

        /// <summary>The ids of a merchant's shops, or null if it has none.</summary>
        public List<uint>? getShopList(uint unitID) => findUnitShopObjects(unitID)?.ConvertAll(static shop => shop.id);

        public string getMerchantName(uint unitID) => findMerchant(unitID)?.name.getText() ?? "";

        /// <summary>
        /// Returns the merchant's own list, not a copy, so changes to it change the shops on offer.
        /// </summary>
        public PyxoArray<ShopObject>? findUnitShopObjects(uint unitID) => findMerchant(unitID)?.shopObjects;

        /// <summary>The goods of a merchant's random shop. Returns null if the merchant has no such shop.</summary>
        public ShopDetail? getRandomShopDetail(uint unitID, uint shopID) =>
            findShopObject(unitID, shopID)?.body.random is { } shop ? shop.shopDetail ??= buildDetail(shopID, shop.comodities) : null;

        /// <summary>
        /// Knows random shops only: goods of a regular shop give null, just like unknown ids.
        /// </summary>
        public CommodityInfo? findCommodityInfo(uint unitID, int shopID, int goodsID) =>
            getRandomShopDetail(unitID, (uint)shopID)?.findCommodityInfo((uint)goodsID);

        /// <summary>Returns how much gold a hero has paid on this floor.</summary>
        public int getSpentGold(Handle buyer) =>
            findUnitRecord(buyer)?.goodsPurchaseRecords.Sum(goods => goods.buyCount * getGoldPrice(goods.shopID, goods.goodsID)) ?? 0;

        /// <summary>Finds the first regular shop on this floor that certainly sells an item.</summary>
        /// <returns>A shared object that the next call overwrites.</returns>
        public ShopLinkData findShopLinkData(uint itemID)
        {
            ShopLinkData link = m_outputShopLinkData;
            // Only this flag is cleared. After a search without a hit, the shop, merchant and name
            // are still those of an earlier one, so read hasLink first.
            link.hasLink = false;
            link.itemInfo = ItemReader.getInstance().getItem(itemID);
            foreach (UnitShopComplex merchant in unitShopObjects)
            {
                // The first merchant in list order with a matching shop wins, and of its shops the
                // first match.
                if (merchant.shopObjects.Find(shop => sells(shop, itemID)) is not { } seller)
                    continue;
                (link.hasLink, link.shopID, link.uintID, link.name) = (true, seller.id, merchant.unitID, merchant.name);
                break;
            }
            return link;
        }

        /// <summary>
        /// The cheap checks come first, and the comparison with true turns a missing table row into
        /// false.
        /// </summary>
        private bool sells(ShopObject shop, uint itemID) =>
            (SHOP_TYPE)shop.type == SHOP_TYPE.ST_REGULAR && checkShopCondition(ShopReader.getInstance().getItem(shop.id)!)
            && RegularShopReader.getInstance().getItem(shop.id)?.itemList.Exists(row => contains(row.relateID, itemID)) == true;

        /// <summary>
        /// Looks at the reward groups for level 1, whatever the current floor is, but for the
        /// floor's difficulty. Wares that are unknown or whose conditions aren't met don't count.
        /// </summary>
        private bool contains(uint waresID, uint itemID) =>
            WaresReader.getInstance().getItem(waresID) is { } wares && CommodityInfo.isAllowed(wares.conditions)
            && wares.rewards.Exists(reward => RewardGroupReader.getInstance()
                .getRewardGroupLevelItem(reward, getOwner().floor.difficulty, level: 1).hasCertainItem(itemID));

        /// <summary>
        /// Purchase records don't name the merchant, so all are tried until one has the goods at a
        /// gold price. Goods paid with items give 0: three pieces at 200 gold add 600 to
        /// getSpentGold, three paid with items add nothing.
        /// </summary>
        private int getGoldPrice(int shopID, int goodsID) =>
            unitShopObjects.Select(merchant => findCommodityInfo(merchant.unitID, shopID, goodsID)?.costDetail)
                .FirstOrDefault(static cost => cost?.costItemType == (int)DRAWING_FORGE_COST_TYPE.DFCT_GCASH)?.costItemCount ?? 0;

        /// <summary>
        /// Runs once per shop, as getRandomShopDetail keeps the result, so difficulty and floor are
        /// those of the first request.
        /// </summary>
        private ShopDetail buildDetail(uint shopID, List<RandomShopCommodity> goods)
        {
            FloorControl floor = getOwner().floor;
            var detail = new ShopDetail(shopID, (byte)SHOP_TYPE.ST_RANDOM);
            foreach (RandomShopCommodity good in goods)
            {
                var commodity = new CommodityInfo();
                // Goods that setData turns down are left out, so the list can be shorter than what
                // was drawn.
                if (commodity.setData(shopID, good.randomShopItem, floor.difficulty, floor.currentFloor))
                    detail.commodityInfoList.Add(commodity);
            }
            return detail;
        }

        private UnitShopComplex? findMerchant(uint unitID) =>
            unitShopObjects.findFirst(unitID, static (merchant, id) => merchant.unitID == id);

        /// <summary>
        /// Searches only the given merchant's shops; an unknown merchant gives null too.
        /// </summary>
        private ShopObject? findShopObject(uint unitID, uint shopID) =>
            findUnitShopObjects(unitID)?.findFirst(shopID, static (shop, id) => shop.id == id);

        /// <summary>Where an item can be bought.</summary>
        public sealed class ShopLinkData
        {
            /// <summary>
            /// Shop, merchant and name below are valid only while this is true.
            /// </summary>
            public bool hasLink;
            public uint uintID; // the merchant's unit row
            public LangText? name;
            public uint shopID;
            /// <summary>
            /// Set by each search, with or without a link; null for an unknown item.
            /// </summary>
            public ItemInfo? itemInfo;
            public Action<ShopLinkData>? onLinkHandle; // set and called by screens
        }
    }
}
