using brav.vrk.activity.e;
using brav.vrk.item;
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads what the player has bought in an activity's shop.</summary>
public sealed class GetActivityShopDataCommand(ushort activityID) : CountedLoadCommand
{
    private readonly List<ShopGoodDetail> m_records = [];

    public override void start()
    {
        session.doGetActivityShopData(activityID);
        onAnswer<P_SC_GetActivityShopData_Ack>(ack =>
        {
            if (ack.code == 0)
                expect(ack.goodsCount);
            else
                finish(true);
        });
        onAnswer<P_SC_GetActivityShopData_Ntf>(notice =>
        {
            m_records.AddRange(notice.goodsList);
            received(notice.goodsList.Count);
        });
    }

    protected override void onLoaded()
    {
        account?.activityControl.updateBuyRecord(activityID, m_records);
        account?.activityControl.findShopByActivityID(activityID)?.shopDetail.refreshFreeCommodityList();
        EventModule.raise<RefreshActivityShopEvent>(e => (e.activityID, e.handle) = (activityID, Cmd_Item.getLocalHero()?.handle ?? Handle.INVALID));
    }
}

public sealed class BuyActivityShopCommand(ushort activityID, uint shopID, uint goodsID, uint count) : ItemCommand
{
    protected override void excute() => session.sendBuyActivityShop(activityID, (int)shopID, (int)goodsID, (int)count);

    protected override void registerCommand() => onAnswer<P_SC_BuyActivityShop_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        account?.activityControl.addBuyRecord(activityID, goodsID, count);
        markNewItems();
        CommandModule.getInstance().addCommand(new GetActivityShopDataCommand(activityID));
        announce(isBought: true);
    }

    protected override void onFailedImp(int code) => announce(isBought: false);

    private void announce(bool isBought) => EventModule.raise<BuyActivityShopGoodsEvent>(e =>
        (e.result, e.activityID, e.goodsID, e.handle) = (isBought, activityID, goodsID, m_hero.handle));
}
