using brav.audio;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.warehouse.etc;
using brav.vrk.item.command;
using Engine;
using game.ui.common;
using static brav.vrk.item.ItemPlaces;

namespace game.ui.uidata.bag;

/// <summary>The warehouse's bags. A tap buys a locked place, and a double tap on a bag arranges the warehouse.</summary>
internal sealed class WareHouseBagList
{
    private const int BAG_LST_CNT = 9;

    private readonly WareHouseBagSlot[] m_bagSlots;
    private readonly PageArrows m_arrows;

    public WareHouseBagList(Node go, Action<Item> showTip)
    {
        m_bagSlots = go.numbered("Bag_Grid/Bag", BAG_LST_CNT, (node, index) => createSlot(index, node, showTip));
        m_arrows = new(go, "BagFlip/FlipUp", "BagFlip/FlipDown", showPage);
    }

    public void redraw() => showPage(m_arrows.page);

    public void showPage(int page)
    {
        var warehouse = LocalPlayer.account?.warehouseControl;
        var boughtSlots = warehouse?.getBagCount() ?? 0;
        var mostSlots = Math.Max(WareHouseReader.getInstance().getMaxCount(), boughtSlots);
        m_arrows.show(page, mostSlots.dividedRoundingUp(BAG_LST_CNT));
        foreach (var slot in m_bagSlots)
        {
            var place = placeOf(slot);
            slot.setActive(place < mostSlots);
            slot.setLocked(place >= boughtSlots);
            slot.setData(slot.isLocked() ? null : warehouse?.findBagByPos(place));
        }
    }

    private int placeOf(WareHouseBagSlot slot) => (m_arrows.page * BAG_LST_CNT) + slot.getPos();

    private WareHouseBagSlot createSlot(int index, Node go, Action<Item> showTip)
    {
        var slot = new WareHouseBagSlot(index, go);
        slot.whenPressed(() =>
        {
            UISfxModule.getInstance().playByName("pressBagItem");
            if (slot.getData() is { } bag)
                showTip(bag);
        });
        slot.onClick = _ =>
        {
            if (slot.isLocked())
                offerPurchase();
        };
        slot.onDoubleClick = _ =>
        {
            if (slot.getData() != null)
                arrange();
        };
        slot.whenDroppedOn(source => onDragDropWareHouseBagSlot(slot, source));
        slot.lightUpOnHover();
        return slot;
    }

    private static void offerPurchase()
    {
        // The next bag has another price.
        if (CommandModule.getInstance().hasCommand<BuyBagCommand>()
            || LocalPlayer.account is not { } account
            || WareHouseReader.getInstance().getItem((uint)account.warehouseControl.getBuyBagCount() + 1) is not { } price)
            return;
        var currency = BagUIUtils.getCommitCostType((DRAWING_FORGE_COST_TYPE)price.costType);
        CommitTip.confirmPrice(currency, (int)price.costValue, static () => Requests.send(new BuyBagCommand()));
    }

    private static void arrange() => Requests.send(
        new ArrangeBagCommand((byte)BAG_TYPE.BT_WAREHOUSEBAG, NOWHERE)
        {
            onArranged = static () => Toast.middle(StringTable.getText("仓库整理完毕")),
        });

    private void onDragDropWareHouseBagSlot(WareHouseBagSlot target, DragDropItemData source)
    {
        target.highLight(false);
        if (!LocalPlayer.isInLobby || source.chosen is not { } chosen)
            return;
        var place = placeOf(target);
        MoveItemCommandUtils.send(chosen, hero =>
        {
            if (source.type == DragDropItemDataType.WareHouseItemSlot)
                MoveItemCommandUtils.warehouseToWarehouseBag(hero, NOWHERE, chosen.pos, NOWHERE, place);
            else if (source.type == DragDropItemDataType.BagItemSlot)
                MoveItemCommandUtils.bagToWarehouseBag(hero, chosen.bagIndex, chosen.pos, NOWHERE, place);
        });
    }
}
