using brav.vrk.item;
using brav.vrk.shop;
using brav.vrk.shop.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads what the player has bought in a shop. For a random shop, the notices also say which goods it offers.</summary>
public sealed class GetShopBuyDataCommand(uint shopID, bool showToast) : CountedLoadCommand
{
    private ShopDetail m_targetShopDetail;

    /// <summary>True, because purchases wait for it.</summary>
    public override bool changesAssets => true;

    public override void start()
    {
        session.doGetShopReq(shopID);
        onAnswer<P_SC_GetShopBuyData_Ack>(onAck);
    }

    protected override void onLoaded()
    {
        m_targetShopDetail.refreshFreeCommodityList();
        if (Cmd_Item.getLocalHero() is { } hero)
            EventModule.raise<RefreshShopEvent>(e => (e.handle, e.showToast, e.shopID) = (hero.handle, showToast, shopID));
    }

    private void onAck(P_SC_GetShopBuyData_Ack ack)
    {
        if (ack.code != 0 || resetShop() is not { } shop)
        {
            refuse("getShopBuyData failed");
            return;
        }
        m_targetShopDetail = shop;
        onAnswer<P_SC_GetShopBuyData_Ntf>(onGoods);
        expect(ack.goodsCount);
    }

    private ShopDetail? resetShop()
    {
        account?.shopControl.resetShopDetail(shopID);
        var shop = account?.shopControl.findShopDetailByID(shopID);
        if (shop?.shopType == (byte)SHOP_TYPE.ST_RANDOM)
            shop.resetCommodityInfoList();
        else
            shop?.refreshAllCommodity();
        return shop;
    }

    private void onGoods(P_SC_GetShopBuyData_Ntf notice)
    {
        foreach (var goods in notice.goodsList)
            m_targetShopDetail.setupCommodity((uint)goods.goodsID, goods.buyCount);
        received(notice.goodsList.Count);
    }
}
