using brav.audio;
using brav.vrk.shop;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>
/// Buying from a trader. The server keeps the stock of regular shops, so a purchase is a request. A random shop is what a
/// merchant on a floor carries, so a purchase is a frame action.
/// </summary>
public sealed class ShopUIDetail : IGoodsDetail
{
    private readonly BagUIData m_uiData;
    private readonly Node m_go;
    private readonly Label m_title;
    private readonly Node m_backButton;
    private readonly Node m_empty;
    private readonly Node m_guildCoins;
    private readonly Node m_tipsPosition;
    private readonly ShopTabBar m_tabs;
    private readonly ShopRefreshPanel m_refresh;
    private readonly ShopBuyCostTips m_shopBuyCostTips;
    private readonly RecycledGrid<UICommodityData> m_goods;
    private List<uint> m_activeShopIDList = [];
    private List<UICommodityData> m_entries = [];
    private UICommodityData? m_selectedUICommodityData;
    private SHOP_TYPE m_shopType;

    public ShopUIDetail(BagUIData uiData)
    {
        m_uiData = uiData;
        m_go = uiData.Node.Need("Shop");
        m_title = m_go.Need<Label>("Titles");
        m_backButton = m_go.OnClick("Back", backToLastDetailType);
        m_empty = m_go.Need("Empty");
        m_guildCoins = m_go.Need("GuildCoins");
        m_tipsPosition = m_go.Need("Tips/Tips");
        m_tabs = new ShopTabBar(m_go.Need("TabButton"), changeShop);
        m_refresh = new ShopRefreshPanel(
            uiData, m_go.OnClick("RefreshButton", showRefreshCommit), m_go.Need<Label>("RefreshTime"));
        m_shopBuyCostTips = new ShopBuyCostTips(m_go.Need("Tips/ShopBuyCostTips")) { onClickChoiceButton = choose };
        m_goods = new(m_go.Need<VRKUIWrapScrollList>("Shop_Bg"), cell => createCell(cell).setData);
    }

    private bool isRandom => m_shopType == SHOP_TYPE.ST_RANDOM;

    /// <summary>0 when the trader has no shop for this hero.</summary>
    private uint shopID => m_activeShopIDList.ElementAtOrDefault(m_tabs.selectedIndex);

    public void showImp(byte type)
    {
        m_shopType = (SHOP_TYPE)type;
        m_selectedUICommodityData = null;
        m_shopBuyCostTips.hide();
        m_refresh.hide();
        m_title.Text = getTitle();
        m_activeShopIDList = m_uiData.m_shopIDList?.FindAll(isOffered) ?? [];
        m_uiData.openTabs(BagUIData.Tab.Equip);

        m_backButton.Active = m_uiData.m_lastDetailType != BagUIData.DetailType.Count;
        m_go.Active = true;
        m_tabs.show(m_backButton.Active ? [] : m_activeShopIDList);
        openShop();
    }

    public void hideImp()
    {
        m_refresh.hide();
        m_go.Active = false;
    }

    public void updateUI()
    {
        m_uiData.setupGrids();
        if (findShop(shopID) == null)
            return;
        if (!isRandom)
        {
            m_refresh.setupRefreshButton(shopID, ShopStringTable.REFRESH);
            m_refresh.setRefreshTime(shopID);
        }
        setupUICommodityDataList(keepsPosition: true);
    }

    public void update()
    {
        if (m_entries.Exists(static entry => entry.isOutdated()))
            setupUICommodityDataList(keepsPosition: true);
    }

    public void showResult(int code) => m_shopBuyCostTips.hide();

    private UICommodity createCell(Node cell) => new(cell)
    {
        onClickCommodityHandle = selectCommodity,
        onClickCommodityIconHandle = goods => showTip(Tip.Reward, goods.rewardNameInfo),
        onClickCostItemHandle = currency => showTip(Tip.Item, currency),
    };

    private void showTip(Tip type, object data) => BagUIUtils.showTip(type, data, m_tipsPosition.WorldPosition, m_uiData.m_hero);

    private string? getTitle()
    {
        var merchant = m_uiData.m_altarUnit;
        if (merchant?.getBattle().battleShopControl.getMerchantName(merchant.id) is { Length: > 0 } name)
            return name;
        return isRandom ? ShopStringTable.RANDOMSHOP : ShopStringTable.REGULARSHOP;
    }

    private bool isOffered(uint id)
    {
        if (isRandom)
            return findShop(id) != null;
        return RegularShopReader.getInstance().getItem(id) is { } shop
            && m_uiData.m_hero?.conditionControl.checkCondition(shop.conditions) == true;
    }

    private ShopDetail? findShop(uint id) => isRandom
        ? m_uiData.m_battle?.battleShopControl.getRandomShopDetail(m_uiData.m_altarUnit?.id ?? 0, id)
        : LocalPlayer.account?.shopControl.findShopDetailByID(id);

    /// <summary>Shows the goods that are known. The screen redraws when the stock arrives.</summary>
    private void openShop()
    {
        if (!isRandom && shopID != 0)
            BagCommand.loadShop(shopID);
        setupUICommodityDataList(keepsPosition: false);
    }

    private void changeShop()
    {
        UISfxModule.getInstance().playByName("changeBagTab");
        openShop();
        updateUI();
    }

    private void setupUICommodityDataList(bool keepsPosition)
    {
        m_entries = findShop(shopID)?.commodityInfoList.ConvertAll(goods => UICommodityData.of(goods, getLeftCount(goods))) ?? [];
        m_empty.Active = shopID == 0;
        m_guildCoins.Active = m_entries.Exists(static entry =>
            entry.getData()?.costDetail.costItemType == (int)DRAWING_FORGE_COST_TYPE.DFCT_GUILDCASH);
        m_goods.setData(m_entries, keepsPosition);
    }

    private int getLeftCount(CommodityInfo goods) => isRandom && m_uiData is { m_altarUnit: { } merchant, m_hero: { } hero }
        ? hero.getBattle().battleShopControl.getGoodsLeftCount(
            merchant.id, hero.handle, (int)goods.shopID, (int)goods.commodityID)
        : goods.leftCount;

    private void selectCommodity(UICommodityData entry)
    {
        if (entry.getLeftCount() < 1)
        {
            Toast.middle(ShopStringTable.NOITEM);
            return;
        }
        if (entry.getData() is not { } goods || !BagUIUtils.checkCost(goods.costDetail, m_uiData.m_hero, showToast: true))
            return;
        UISfxModule.getInstance().playByName("addPoint");
        m_selectedUICommodityData = entry;
        m_shopBuyCostTips.show(entry, canChangeNum: true);
        BagUIUtils.hideTip();
    }

    private void choose(bool isCommit, uint buyCount)
    {
        BagUIUtils.hideTip();
        if (!isCommit || m_selectedUICommodityData?.getData() is not { } goods
            || buyCount > m_selectedUICommodityData.getLeftCount())
        {
            m_shopBuyCostTips.hide();
            return;
        }
        if (isRandom)
            BagCommand.sendBuyRandomGoodsCommand(m_uiData.m_altarUnit!, goods, (byte)buyCount);
        else
            BagCommand.sendBuyCommodityCommand(goods.shopType, goods.shopID, goods.commodityID, buyCount);
        m_shopBuyCostTips.awaitAnswer();
    }

    private void showRefreshCommit() => BagUIUtils.showShopRefreshCommit(shopID, m_uiData.m_hero);

    private void backToLastDetailType()
    {
        m_uiData.changeDetailType(m_uiData.m_lastDetailType, 0);
        m_uiData.updateUIDetail();
    }
}
