using brav.vrk.account;
using brav.vrk.battle.logic.reward.etc;
using game.ui.uidata.bag;
using static ProtoC.DRAWING_FORGE_COST_TYPE;

namespace brav.vrk.shop;

/// <summary>One of the goods that a shop sells.</summary>
public sealed class CommodityInfo
{
    /// <summary>The price of goods whose row has none.</summary>
    private static readonly CostDetail s_free = new() { costItemType = (int)DFCT_GCASH };

    public byte shopType; // SHOP_TYPE
    public uint shopID;
    public uint commodityID; // unique within the shop
    public uint relateID; // the row of the wares table
    public uint rewardID; // the first of rewardList
    public int discount;
    public List<uint> rewardList;
    public LangText name;
    public RewardNameInfo rewardNameInfo;
    public CostDetail costDetail;
    public ItemInfo? costItemInfo;
    public int leftCount; // below 1 when sold out
    public int maxCount;
    public List<ConditionDetail> conditions;

    public byte quality => rewardNameInfo.quality;

    public byte atlas_type => rewardNameInfo.atlasType;

    public string icon => rewardNameInfo.icon;

    public bool isFree => costDetail.costItemCount == 0;

    public bool isForMoney => costDetail.costItemType == (int)DFCT_RECHARGE;

    /// <summary>Whether an account is signed in and meets the conditions of some goods.</summary>
    public static bool isAllowed(List<ConditionDetail> conditions) =>
        GameDataCenter.getInstance().currentAccount is { } account
        && conditions.TrueForAll(account.accountConditionCheckControl.checkCondition);

    /// <returns>False, with nothing changed, if the wares or what they give can't be found for the difficulty and level.</returns>
    public bool setData(uint shopID, RegularShopItemList row, byte difficulty, int level) =>
        setData(SHOP_TYPE.ST_REGULAR, shopID, row.id, row.relateID, row.maxPurchaseTime, difficulty, level);

    /// <inheritdoc cref="setData(uint, RegularShopItemList, byte, int)"/>
    public bool setData(uint shopID, RandomShopItemList row, byte difficulty, int level) =>
        setData(SHOP_TYPE.ST_RANDOM, shopID, row.id, row.relateID, row.maxPurchaseTime, difficulty, level);

    public void copyFrom(CommodityInfo other)
    {
        shopType = other.shopType;
        shopID = other.shopID;
        commodityID = other.commodityID;
        relateID = other.relateID;
        rewardID = other.rewardID;
        discount = other.discount;
        rewardList = other.rewardList;
        name = other.name;
        rewardNameInfo = other.rewardNameInfo;
        costDetail = other.costDetail;
        costItemInfo = other.costItemInfo;
        leftCount = other.leftCount;
        maxCount = other.maxCount;
        conditions = other.conditions;
    }

    /// <summary>How many the local hero can afford, up to a count.</summary>
    public int getLimitSum(int leftCount)
    {
        if (BattleModule.getInstance().getBattle()?.playerControl.getLocalPlayerBattleUnit() is not { } hero)
            return 0;
        int price = costDetail.costItemCount;
        return price < 1 ? leftCount : Math.Min(leftCount, getOwnedAmount(hero) / price);
    }

    /// <summary>Returns the product of goods that are sold for money, or null.</summary>
    public PayInfo? getPayInfo() => isForMoney ? PayReader.getInstance().getItem((uint)costDetail.costItem) : null;

    /// <summary>Whether the goods are free and can be taken now.</summary>
    public bool checkClaimEnable() => leftCount >= 1 && isFree && isAllowed(conditions);

    private bool setData(SHOP_TYPE type, uint shopID, int goodsID, uint waresID, int stock, byte difficulty, int level)
    {
        if (WaresReader.getInstance().getItem(waresID) is not { rewards: [var reward, ..] } wares
            || RewardGroupReader.getInstance().findRewardGroupLevelItem(reward, difficulty, level) is not { } given)
            return false;
        shopType = (byte)type;
        this.shopID = shopID;
        commodityID = (uint)goodsID;
        relateID = waresID;
        name = wares.commodityName;
        rewardID = reward;
        discount = wares.discount;
        rewardList = wares.rewards;
        rewardNameInfo = given.nameInfo;
        costDetail = wares.costs is [var price, ..] ? price : s_free;
        costItemInfo = BagUIUtils.getCostItemInfo(costDetail);
        leftCount = maxCount = stock;
        conditions = wares.conditions;
        return true;
    }

    private int getOwnedAmount(BattleUnit hero)
    {
        Account? account = GameDataCenter.getInstance().currentAccount;
        var itemID = (uint)costDetail.costItem;
        int? amount = (DRAWING_FORGE_COST_TYPE)costDetail.costItemType switch
        {
            DFCT_ITEM when hero.getBattle().floor.isLobby() =>
                hero.asHero().bag.getItemSum(itemID) + (account?.warehouseControl.getItemSum(itemID) ?? 0),
            DFCT_ITEM => hero.asHero().bag.getItemSum(itemID),
            DFCT_GCASH => hero.asHero().charDetailData.gcash,
            DFCT_MCASH => account?.userData.mcash,
            DFCT_TOKEN => account?.userData.tcash,
            DFCT_FCASH => account?.userData.fcash,
            DFCT_GUILDCASH => account?.guildControl.guildCash,
            _ => null,
        };
        return amount ?? 0;
    }
}

/// <summary>What a gift offer contains.</summary>
public sealed class GiftCommodityInfo
{
    public uint rewardID;
    public RewardNameInfo rewardNameInfo;

    public byte quality => rewardNameInfo.quality;

    public byte atlas_type => rewardNameInfo.atlasType;

    public string icon => rewardNameInfo.icon;

    public void setData(uint rewardID)
    {
        this.rewardID = rewardID;
        rewardNameInfo = RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewardID).nameInfo;
    }
}
