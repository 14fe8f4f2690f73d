using brav.vrk.battle.logic.warehouse;
using brav.vrk.item;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static brav.vrk.item.ItemPlaces;
using static ProtoC.BAG_TYPE;

namespace game.ui.uidata.bag;

/// <summary>
/// The account's warehouse, a page at a time. Items move only in the camp, and only once the server has confirmed the move.
/// </summary>
public sealed class WareHouseBagUIDetail : IBagUIDetail
{
    private const int ITEM_LST_CNT = 42;

    private readonly BagUIData m_uiData;
    private readonly Node m_go;
    private readonly WareHouseBagList m_bagList;
    private readonly WareHouseItemSlot[] m_itemSlots;
    private readonly Label m_pageNum_lbl;
    private readonly PageArrows m_arrows;
    private readonly Node m_tipsTransform;
    private readonly QuickPut m_quickPut;
    private readonly UIStepGuide m_stepGuide;

    public WareHouseBagUIDetail(BagUIData uiData)
    {
        m_uiData = uiData;
        m_go = uiData.Node.Need("WareHouse");
        m_bagList = new WareHouseBagList(m_go.Need("Bag_Bg"), showTip);
        m_itemSlots = [.. Enumerable.Range(0, ITEM_LST_CNT).Select(createSlot)];
        m_pageNum_lbl = m_go.Need<Label>("Bag_Bg/PageNumBg/Label");
        m_arrows = new(m_go, "Bag_Bg/Shift/left", "Bag_Bg/Shift/right", showPage);
        m_tipsTransform = m_go.Need("Tips/Tips");
        m_quickPut = new QuickPut(m_go.Need("Lock"));
        m_go.OnClick("Bag_Bg/QuickPut", m_quickPut.start);
        m_stepGuide = new UIStepGuide(m_go.Need("Bag_Bg/Guide"), GuideFlag.BAG_GUIDE_WAREHOUSE);
        m_go.OnClick("Bag_Bg/Help", m_stepGuide.startGuide);
        m_go.Need<VRKUIDragDropContainer>().onDragHoverItem = (_, dragged, isHover) =>
        {
            if (isHover && DragDropItemData.of(dragged)?.type != DragDropItemDataType.WareHouseItemSlot)
                BagUIUtils.hideTip();
        };
    }

    private static WareHouseControl? warehouse => LocalPlayer.account?.warehouseControl;

    /// <summary>The hero, while it is in the camp.</summary>
    private BattleUnit? heroInLobby => LocalPlayer.isInLobby ? m_uiData.m_hero : null;

    /// <summary>Moves a bag item onto a stack of its kind, or into the first free position.</summary>
    public static void store(BattleUnit hero, Item item)
    {
        if (!hero.isInLobby())
            return;
        ChosenItem chosen = new(item, BT_BAG);
        MoveItemCommandUtils.send(chosen, hero =>
        {
            if (warehouse?.findValidPosList(chosen.found) is [var pos, ..])
                MoveItemCommandUtils.bagToWarehouse(hero, chosen.bagIndex, chosen.pos, NOWHERE, pos);
        });
    }

    public void storeWorn(BattleUnit hero, Item item)
    {
        if (!hero.isInLobby())
            return;
        ChosenItem chosen = new(item, BT_EQUIP);
        MoveItemCommandUtils.send(chosen, hero =>
        {
            if (warehouse?.findValidPosList(chosen.found) is [var pos, ..])
                MoveItemCommandUtils.equipToWarehouse(hero, NOWHERE, chosen.pos, NOWHERE, pos, m_uiData.getCurrBagIndex());
        });
    }

    public void showImp(byte type)
    {
        m_uiData.openTabs(BagUIData.Tab.Equip, BagUIData.Tab.Attribute);
        m_go.Active = true;
        m_bagList.showPage(0);
        showPage(0);
        m_stepGuide.tryFirstGuide();
    }

    public void hideImp()
    {
        m_quickPut.stop();
        m_go.Active = false;
    }

    public void updateUI()
    {
        m_uiData.setupGrids();
        m_bagList.redraw();
        showPage(m_arrows.page);
    }

    // Polled, because a refused move brings no item update.
    public void update() => m_quickPut.continuePutIn();

    public void onMoveItemSuccess(int unitVersion)
    {
        if (unitVersion >= LocalPlayer.character?.item.version)
            m_quickPut.continuePutIn();
    }

    /// <param name="bagIndex">-1 to wear the item in the equipment slot <paramref name="pos"/>.</param>
    public void moveItemIntoBag(Item item, int bagIndex, int pos)
    {
        if (heroInLobby == null)
            return;
        ChosenItem chosen = new(item, BT_WAREHOUSE);
        MoveItemCommandUtils.send(chosen, hero =>
        {
            if (bagIndex == NOWHERE)
                MoveItemCommandUtils.warehouseToEquip(hero, NOWHERE, chosen.pos, NOWHERE, pos, m_uiData.getCurrBagIndex());
            else
                MoveItemCommandUtils.warehouseToBag(hero, NOWHERE, chosen.pos, bagIndex, pos);
        });
    }

    private int getItemPosBySlotPos(int slotIndex) => (m_arrows.page * ITEM_LST_CNT) + slotIndex;

    private WareHouseItemSlot createSlot(int index)
    {
        var slot = new WareHouseItemSlot(index, m_go.Need($"Bag_Bg/Item_Grid/Item ({index})"));
        slot.whenPressed(() =>
        {
            m_uiData.selectSlot(slot);
            showTip(slot.getData());
        });
        slot.whenDoubleTapped(() => takeIntoBag(slot.getData()));
        slot.whenDroppedOn(source => onDragDropWareHouseItemSlot(slot, source));
        slot.lightUpOnHover();
        return slot;
    }

    private void showPage(int page)
    {
        // An update can make the bags smaller. What lies beyond their end then is still shown, so that it can be taken out.
        var capacity = warehouse?.getMaxCount() ?? 0;
        var end = Math.Max(capacity, warehouse?.items.present().LastOrDefault()?.pos + 1 ?? 0);
        m_arrows.show(page, end.dividedRoundingUp(ITEM_LST_CNT));
        m_pageNum_lbl.setFormat("{0}/{1}", m_arrows.page + 1, m_arrows.pageCount);
        foreach (var slot in m_itemSlots)
        {
            var pos = getItemPosBySlotPos(slot.getPos());
            var item = warehouse?.findItemByPos(pos);
            slot.setActive(pos < capacity || item != null);
            slot.setData(item);
        }
        BagUIUtils.hideTip();
    }

    private void showTip(Item? item)
    {
        if (item == null)
            BagUIUtils.hideTip();
        else
            BagUIUtils.showItemTip(item, m_tipsTransform.WorldPosition, m_uiData.m_hero);
    }

    private void takeIntoBag(Item? item)
    {
        var bagIndex = m_uiData.getCurrBagIndex();
        if (item == null || heroInLobby == null)
            return;
        ChosenItem chosen = new(item, BT_WAREHOUSE);
        MoveItemCommandUtils.send(chosen, hero =>
        {
            if (hero.asHero().bag.getBagByIndex(bagIndex)?.findValidPosList(chosen.found) is not { } positions)
                return;
            if (positions.Count == 0)
                BagUIUtils.toast(WareHouseErrorCode.ErrorCurrentBagFull);
            foreach (var pos in positions)
                MoveItemCommandUtils.warehouseToBag(hero, NOWHERE, chosen.pos, bagIndex, pos);
        });
    }

    private void onDragDropWareHouseItemSlot(WareHouseItemSlot target, DragDropItemData source)
    {
        target.highLight(false);
        if (heroInLobby == null || source.chosen is not { } chosen)
            return;
        var (bagIndex, toPos) = (m_uiData.getCurrBagIndex(), getItemPosBySlotPos(target.getPos()));
        MoveItemCommandUtils.send(chosen, hero =>
        {
            if (source.type == DragDropItemDataType.EquipSlot)
                MoveItemCommandUtils.equipToWarehouse(hero, NOWHERE, chosen.pos, NOWHERE, toPos, bagIndex);
            else if (source.type == DragDropItemDataType.WareHouseItemSlot)
                MoveItemCommandUtils.warehouseToWarehouse(hero, NOWHERE, chosen.pos, NOWHERE, toPos);
            else if (source.type == DragDropItemDataType.BagItemSlot)
                MoveItemCommandUtils.bagToWarehouse(hero, chosen.bagIndex, chosen.pos, NOWHERE, toPos);
        });
    }
}
