using brav.vrk.item.command;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.battle.CommitUIData;
using static ProtoC.DRAWING_FORGE_COST_TYPE;

namespace game.ui.uidata.bag;

// Displays prices and checks whether the player can pay them.
public static partial class BagUIUtils
{
    public static readonly Color GCASHCOLOR = ItemUIUtils.hexToColor("E3DD0DFF");
    public static readonly Color MCASHCOLOR = ItemUIUtils.hexToColor("62BEFFFF");
    public static readonly Color TCASHCOLOR = GCASHCOLOR;
    public static readonly Color ATTRCOLOR = ItemUIUtils.hexToColor("47DA3CFF");

    /// <summary>The colour of a price that the player can't pay.</summary>
    public static readonly Color LACKCOLOR = ItemUIUtils.hexToColor("FF0000FF");

    public static CostDetail createCost(DRAWING_FORGE_COST_TYPE currency, int count) =>
        new() { costItemType = (int)currency, costItemCount = count };

    public static bool checkCost(CostDetail? cost, BattleUnit? hero, bool showToast) =>
        checkCostByPower(cost, 1, hero, showToast);

    /// <summary>Whether the player can pay a price <paramref name="power"/> times.</summary>
    public static bool checkCostByPower(CostDetail? cost, int power, BattleUnit? hero, bool showToast)
    {
        var need = (long)(cost?.costItemCount ?? 0) * power;
        if (cost == null || need == 0)
            return true;
        if (cost.costItemType == (int)DFCT_GCASH && hero == null)
            return false;
        if (findBalance(cost, hero) is not var (balance, lack) || balance >= need)
            return true;
        if (showToast)
            Toast.middle(lack);
        return false;
    }

    /// <summary>Returns how much the player has of what a price is paid in.</summary>
    public static int getBalance(CostDetail cost, BattleUnit? hero) =>
        cost.costItemType == (int)DFCT_GCASH && hero == null ? 0 : findBalance(cost, hero)?.balance ?? 0;

    /// <summary>Returns the item that a price is paid in, or the one that stands for its currency.</summary>
    public static ItemInfo? getCostItemInfo(CostDetail cost) => (DRAWING_FORGE_COST_TYPE)cost.costItemType switch
    {
        DFCT_ITEM => ItemReader.getInstance().getItem((uint)cost.costItem),
        DFCT_RECHARGE => ItemReader.getInstance().getItem(GlobalConfigReader.getInstance().ui_recharge_id),
        var currency => getCashItem(currency),
    };

    public static string getCostIcon(CostDetail cost) => getShownCostItem(cost)?.icon ?? "";

    public static string getCostName(CostDetail cost) => getShownCostItem(cost)?.name.getText() ?? "";

    public static string getCostDesc(CostDetail cost) => getShownCostItem(cost)?.desc.getText() ?? "";

    public static UIATLAS_TYPE getCostIconAtlas(CostDetail cost) =>
        cost.costItemType == (int)DFCT_ITEM ? (UIATLAS_TYPE)getShownCostItem(cost)!.atlasType : UIATLAS_TYPE.UIAT_ITEM;

    public static void showCostIcon(this Sprite sprite, CostDetail cost) =>
        ItemUIUtils.setIcon(sprite, getCostIcon(cost), getCostIconAtlas(cost));

    public static string getCostIconByCostType(DRAWING_FORGE_COST_TYPE type) => getCashItem(type)?.icon ?? "";

    public static string getCostNameByCostType(DRAWING_FORGE_COST_TYPE type) => getCashItem(type)?.name.getText() ?? "";

    public static string getCostDescByCostType(DRAWING_FORGE_COST_TYPE type) => getCashItem(type)?.desc.getText() ?? "";

    public static Color getCostColor(DRAWING_FORGE_COST_TYPE type) => type switch
    {
        DFCT_GCASH => GCASHCOLOR,
        DFCT_MCASH => MCASHCOLOR,
        DFCT_TOKEN => TCASHCOLOR,
        _ => Color.White,
    };

    /// <summary>The kind of confirmation dialog that shows a price in this currency.</summary>
    public static CommitType getCommitCostType(DRAWING_FORGE_COST_TYPE type) => type switch
    {
        DFCT_MCASH => CommitType.MCASH,
        DFCT_TOKEN => CommitType.TCASH,
        _ => CommitType.GCASH,
    };

    /// <summary>Asks whether to pay a price. After a yes it acts if the player can pay, and shows a toast if not.</summary>
    public static void confirmPayment(CostDetail cost, BattleUnit? hero, Action onPay) =>
        CommitTip.confirmPrice(getCommitCostType((DRAWING_FORGE_COST_TYPE)cost.costItemType), cost.costItemCount, () =>
        {
            if (checkCost(cost, hero, showToast: true))
                onPay();
        });

    /// <summary>Asks the player to confirm a paid shop refresh, then requests it.</summary>
    public static void showShopRefreshCommit(uint shopID, BattleUnit? hero)
    {
        // The next refresh has another price.
        if (AssetsCommandModule.getInstance().hasCommand<RefreshShopCommand>() || LocalPlayer.account?.shopControl is not { } shops)
            return;
        var times = shops.getRefreshedTimes(shopID);
        if (shops.checkShopFull(shopID))
            Toast.middle(ShopStringTable.FULL);
        else if (times > ShopReader.getInstance().getTotalRefreshTimes(shopID))
            Toast.middle(ShopStringTable.NOREFRESHTIMES);
        else if (ShopReader.getInstance().getRefreshCost(shopID, times) is [var cost, ..])
            confirmPayment(cost, hero, () => BagCommand.sendRefreshShopCommand(shopID));
    }

    /// <summary>Returns the player's balance and the "not enough" text, or null for a cost type that isn't checked.</summary>
    private static (int balance, LangText lack)? findBalance(CostDetail cost, BattleUnit? hero)
    {
        var account = LocalPlayer.account;
        var isInDungeon = hero?.getBattle()?.floor.isLobby() == false;
        return (DRAWING_FORGE_COST_TYPE)cost.costItemType switch
        {
            DFCT_ITEM => (countItems((uint)cost.costItem), CommonStringTable.NotEnoughItem),
            DFCT_GCASH => (hero!.asHero().charDetailData.gcash, CommonStringTable.NotEnoughGcash),
            DFCT_MCASH when isInDungeon => (hero!.asHero().charDetailData.mcash, CommonStringTable.NotEnoughMcash),
            DFCT_MCASH => (account?.userData.mcash ?? 0, CommonStringTable.NotEnoughMcash),
            DFCT_TOKEN => (account?.userData.tcash ?? 0, CommonStringTable.NotEnoughTcash),
            DFCT_FCASH => (account?.userData.fcash ?? 0, CommonStringTable.NotEnoughFcash),
            DFCT_GUILDCASH => (account?.guildControl.guildCash ?? 0, CommonStringTable.NotEnoughGuildcash),
            DFCT_AMULET_FRAGMENT => (account?.amuletControl.amuletFragment ?? 0, CommonStringTable.NotEnoughAmuletFragment),
            DFCT_AMULET_EXP => (account?.amuletControl.amuletExp ?? 0, CommonStringTable.NotEnoughAmuletExp),
            _ => null,
        };

        int countItems(uint itemID) =>
            (hero?.asHero().bag.getItemSum(itemID) ?? 0) + (isInDungeon ? 0 : account?.warehouseControl.getItemSum(itemID) ?? 0);
    }

    private static ItemInfo? getShownCostItem(CostDetail cost)
    {
        var info = getCostItemInfo(cost);
        debuger.assert(info != null || cost.costItemType != (int)DFCT_ITEM, $"unknown cost item {cost.costItem}");
        return info;
    }

    private static ItemInfo? getCashItem(DRAWING_FORGE_COST_TYPE type) => type switch
    {
        DFCT_GCASH => ItemUIUtils.getGCashInfo(),
        DFCT_MCASH => ItemUIUtils.getMCashInfo(),
        DFCT_TOKEN => ItemUIUtils.getTCashInfo(),
        DFCT_FCASH => ItemUIUtils.getFCashInfo(),
        DFCT_GUILDCASH => ItemUIUtils.getGuildCashInfo(),
        DFCT_AMULET_FRAGMENT => ItemUIUtils.getAmuletFragmentInfo(),
        DFCT_AMULET_EXP => ItemUIUtils.getAmuletExpInfo(),
        _ => null,
    };
}
