using brav.vrk.battle.logic.net.command;
using brav.vrk.item.e;
using brav.vrk.shop;
using brav.vrk.shop.e;
using game.ui.uidata.bag;

namespace brav.vrk.item.command;

/// <summary>The base of the commands that buy shop goods and treasure maps.</summary>
public abstract class BuyGoodsCommand(byte shopType, uint shopID, uint goodsID, uint buyCount) : ItemCommand
{
    private const int REFUSED = 2;

    protected readonly uint m_shopID = shopID;
    protected readonly uint m_goodsID = goodsID;
    protected readonly uint m_buyCount = buyCount;

    protected override void excute() => session.sendBuyCommodityReq(shopType, (int)m_shopID, m_goodsID, (int)m_buyCount);

    protected override void registerCommand() => onAnswer<P_SC_BuyGoods_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<BuyCommodityEvent>(e =>
        {
            e.code = ack.code == 0 ? 0 : REFUSED;
            e.handle = m_hero.handle;
            e.buyCount = m_buyCount;
            e.shopID = m_shopID;
        });
    });
}

public sealed class BuyShopCommodityCommand(byte shopType, uint shopID, uint goodsID, uint buyCount)
    : BuyGoodsCommand(shopType, shopID, goodsID, buyCount)
{
    protected override bool needCollect() => true;

    private CommodityInfo? goods => account?.shopControl.findCommodityInfo(m_shopID, m_goodsID);

    protected override void onSuccessImp() => goods?.leftCount -= (int)m_buyCount;

    /// <summary>The code gives no reason. Far away, the price of an earlier purchase may only have been deducted meanwhile.</summary>
    protected override void onFailedImp(int code) =>
        BagUIUtils.checkCostByPower(goods?.costDetail, (int)m_buyCount, m_hero, showToast: true);
}

/// <summary>Buys or exchanges treasure maps, and shows what they yield.</summary>
public sealed class TreasureMapCommand(uint shopID, byte goodsID, byte buyCount)
    : BuyGoodsCommand((byte)SHOP_TYPE.ST_REGULAR, shopID, goodsID, buyCount)
{
    protected override void excute()
    {
        items.serverRewardData.clear();
        base.excute();
    }

    protected override void onSuccessImp() =>
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, CommonStringTable.IdentifyFinish.getText() ?? "", refresh: true);
}

/// <summary>Pays for new stock, then loads the shop again.</summary>
public sealed class RefreshShopCommand(uint shopID) : SessionCommand
{
    public override bool changesAssets => true;

    public override void start()
    {
        session.sendRefreshShopReq(shopID);
        onAnswer<P_SC_RefreshShop_Ack>(onRefreshed);
    }

    private void onRefreshed(P_SC_RefreshShop_Ack ack)
    {
        if (ack.code != 0 || Cmd_Item.getLocalHero() == null)
        {
            finish(true);
            return;
        }

        if (ShopReader.getInstance().getItem(shopID) is { } shop)
            EventModule.raise<RefreshGoodsEvent>(e => e.goodsType = shop.goodsType);
        AssetsCommandModule.getInstance().addCommand(new GetShopBuyDataCommand(shopID, showToast: true));
        finish(true);
    }
}

/// <summary>Sells an item back. Does nothing when the bags no longer hold that many.</summary>
public class RecoverEquipCommand(ChosenItem item, uint count) : ItemCommand(item)
{
    protected override void excute()
    {
        if (item.found.count < count)
            finish(true);
        else
            session.sendRecoverEquipReq(item.bagIndex, item.pos, count);
    }

    protected override void registerCommand() => onAnswer<P_SC_RecoverEquip_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        // Raised after the answer, so that quests don't count a sale that was refused.
        EventModule.raise<SellItemEvent>(e => e.item = item.found);
        // A batch redraws the screen once, when it ends.
        if (m_checkItemVersion)
            EventModule.raise<RecoverEquipEvent>(e => e.handle = m_hero.handle);
    }
}

public sealed class NoCheckRecoverEquipCommand : RecoverEquipCommand
{
    public NoCheckRecoverEquipCommand(ChosenItem item, uint count) : base(item, count) => m_checkItemVersion = false;
}

/// <summary>Checks the item version once, then sells several items, one request after another.</summary>
public sealed class StartRecoverMultiEquipCommand(List<RecoveryInfo> sales) : ItemCommand
{
    protected override void excute()
    {
        AssetsCommandModule.getInstance().insertCommand(new Sales(sales)); // before all that waits, which could move the items
        finish(true);
    }

    private sealed class Sales(List<RecoveryInfo> sales) : Transaction
    {
        public override void prepare()
        {
            foreach (RecoveryInfo sale in sales)
                addCommand(new NoCheckRecoverEquipCommand(new(sale.uuid, BAG_TYPE.BT_BAG), sale.count));
        }

        public override void onFinish()
        {
            base.onFinish();
            EventModule.raise<FinishRecoverEvent>();
        }
    }
}
