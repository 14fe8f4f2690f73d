using brav.audio;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.warehouse.etc;
using brav.vrk.item.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static brav.vrk.item.ItemPlaces;

namespace game.ui.uidata.bag;

/// <summary>The warehouse's bags. A tap buys a locked place, and a double tap on a bag arranges the warehouse.</summary>
internal sealed class WareHouseBagList
{
    private const int BAG_LST_CNT = 9;

    private readonly WareHouseBagSlot[] m_bagSlots;
    private readonly Node m_flipBagPageUp;
    private readonly Node m_flipBagPageDown;
    private int m_curBagPageIndex;

    public WareHouseBagList(Node go, Action<Item> showTip)
    {
        m_bagSlots = go.numbered("Bag_Grid/Bag", BAG_LST_CNT, (node, index) => createSlot(index, node, showTip));
        m_flipBagPageUp = go.OnClick("BagFlip/FlipUp", () => showPage(m_curBagPageIndex - 1));
        m_flipBagPageDown = go.OnClick("BagFlip/FlipDown", () => showPage(m_curBagPageIndex + 1));
    }

    public void redraw() => showPage(m_curBagPageIndex);

    public void showPage(int page)
    {
        var warehouse = LocalPlayer.account?.warehouseControl;
        var mostSlots = WareHouseReader.getInstance().getMaxCount();
        var lastPage = (mostSlots - 1) / BAG_LST_CNT;
        m_curBagPageIndex = Math.Clamp(page, 0, lastPage);
        m_flipBagPageUp.Active = m_curBagPageIndex > 0;
        m_flipBagPageDown.Active = m_curBagPageIndex < lastPage;
        foreach (var slot in m_bagSlots)
        {
            var place = placeOf(slot);
            slot.setActive(place < mostSlots);
            slot.setLocked(place >= (warehouse?.getBagCount() ?? 0));
            slot.setData(slot.isLocked() ? null : warehouse?.findBagByPos(place));
        }
    }

    private int placeOf(WareHouseBagSlot slot) => (m_curBagPageIndex * BAG_LST_CNT) + slot.getPos();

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
        if (LocalPlayer.account is not { } account
            || WareHouseReader.getInstance().getItem((uint)account.warehouseControl.getBuyBagCount() + 1) is not { } price)
            return;
        CommitTip.confirmPrice(BagUIUtils.getCommitCostType((DRAWING_FORGE_COST_TYPE)price.costType), (int)price.costValue, () =>
            Requests.send(new BuyBagCommand()));
    }

    private static void arrange() => Requests.sendAssetChange(
        new ArrangeBagCommand((byte)BAG_TYPE.BT_WAREHOUSEBAG, NOWHERE)
        {
            onArranged = static () => Toast.middle(StringTable.getText("仓库整理完毕")),
        });

    private void onDragDropWareHouseBagSlot(WareHouseBagSlot target, DragDropItemData source)
    {
        target.highLight(false);
        if (!LocalPlayer.isInLobby || LocalPlayer.hero is not { } hero || source.item is not { } item)
            return;
        if (source.type == DragDropItemDataType.WareHouseItemSlot)
            MoveItemCommandUtils.warehouseToWarehouseBag(hero, NOWHERE, item.pos, NOWHERE, placeOf(target));
        else if (source.type == DragDropItemDataType.BagItemSlot)
            MoveItemCommandUtils.bagToWarehouseBag(hero, item.bagIndex, item.pos, NOWHERE, placeOf(target));
        MoveItemCommandUtils.sendCommand();
    }
}
