/*
 * Fills and extends the client's warehouse through requests to the server. The load waits for an
 * answer with the counts, resets the warehouse, and then stores bags and items as their notices
 * arrive. Buying a slot changes only the slot count, once the server has agreed.
 */
using brav.vrk.battle.logic.equip.e;
using brav.vrk.item;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads the warehouse: first its bags, then its items.</summary>
public sealed class GetWarehouseDataCommand : CountedLoadCommand
{
    public override void start()
    {
        session.doGetWarehouseData();
        onAnswer<P_SC_GetWarehouseData_Ack>(onCounts);
    }

    private void onCounts(P_SC_GetWarehouseData_Ack ack)
    {
        // A refusal leaves before init, so the warehouse keeps what it held.
        if (ack.code != 0)
        {
            fail("getWarehouseData failed");
            return;
        }

        account?.warehouseControl.init(ack.buyBagCount);
        onAnswer<P_SC_WarehouseBagsData_Ntf>(notice =>
        {
            foreach (Item bag in notice.bags)
                account?.warehouseControl.initBag(bag.pos, bag);
            received(notice.bags.Count);
        });
        onAnswer<P_SC_WarehouseItemsData_Ntf>(notice =>
        {
            foreach (Item item in notice.items)
                account?.warehouseControl.setItem(item.pos, item);
            received(notice.items.Count);
        });
        // Bags and items share one total: 2 bags and 40 items make 42, which both handlers count
        // towards.
        expect(ack.bagCount + ack.itemCount);
    }
}

/// <summary>Buys one more bag slot for the warehouse.</summary>
public sealed class BuyBagCommand : SessionCommand
{
    public override void start()
    {
        session.doGetBuyBag();
        onAnswer<P_SC_BuyBag_Ack>(onBought);
    }

    private void onBought(P_SC_BuyBag_Ack ack)
    {
        if (ack.code == 0)
            account?.warehouseControl.addBagSlot();
        // Raised for a refusal too, so listeners must check the code; without a local hero there
        // is no event.
        if (Cmd_Item.getLocalHero() is { } hero)
            EventModule.raise<BuyBagEvent>(e => (e.code, e.handle) = (ack.code, hero.handle));
        finish(true);
    }
}
