using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.fashion.e;
using static ProtoC.BagControl;

namespace game.ui.uidata.bag;

// Handlers for the grids' events and for the results of item operations.
public sealed partial class BagUIData
{
    private void onSelectSlot(SelectSlotEventContext selection)
    {
        selectSlot(selection.selectedSlot!);
        if (selection.showTip == SlotTipMode.NONE)
            return;
        showTip(selection.item, getTipDesc(m_currDetailType));
        BagUIUtils.showTipShare(selection.showTip >= SlotTipMode.TIP_WITH_SHARE);
        if (m_currDetailType is DetailType.Normal or DetailType.WareHouse)
            BagUIUtils.showTipCompare(selection.item, m_hero, m_hero);
    }

    /// <summary>Arranges one bag, or all bags for the first slot.</summary>
    private void arrange(BagSlot bag)
    {
        if (bag.getPos() == 0)
            m_battle?.sendDebugCommand("arrangebag");
        else if (bag.getData() != null)
            m_battle?.sendDebugCommand($"arrangebag {bag.getPos()}");
    }

    private void onArranged()
    {
        redrawWithBag(getCurrBagIndex());
        Toast.middle(BagStringTable.BagUIData_BackPackUp);
    }

    private void onEquipBag(EquipBagEventContext result)
    {
        BagUIUtils.toast(result.code);
        if (result.code == BagErrorCode.OK)
            redrawWithBag(result.srcBagIndex);
    }

    private void onItemChangeBag(ItemChangeBagEvent e)
    {
        setupBagItem(e.srcBagIndex);
        if (e.code == (int)BagErrorCode.ErrorFullBag)
            Toast.low(CommonStringTable.ErrorFullBag);
    }

    private void onUseItem(UseItemEventContext use)
    {
        if (use.code == (byte)UseItemErrorCode.OK)
            redrawWithBag(use.bagIndex);
        else
            BagUIUtils.toastUseItemErrorInfo(
                (UseItemErrorCode)use.code, m_hero?.asHero().bag.findItem(use.bagIndex, use.itemPos));
    }

    private void onBuyBag(int code)
    {
        if (code != 0)
        {
            Toast.low($"{BagStringTable.BagUIData_GoldNotMeetBuyBackPackFail} {code}");
            return;
        }

        updateUIDetail();
        Toast.low(BagStringTable.BagUIData_BuyBackpackSuccess);
    }

    private void onSkillPageChanged()
    {
        if (m_currDetailType != DetailType.Normal)
            return;
        hideAllTips();
        updateUIDetail();
    }

    private void redrawWithBag(int bagIndex)
    {
        updateUIDetail();
        setupBagItem(bagIndex);
    }

    [RegisterEvent(typeof(SelectSlotEvent))]
    public sealed class onSelectSlotEvent() : BagEventHandler<SelectSlotEvent>(
        static e => e.context.handle, static (screen, e) => screen.onSelectSlot(e.context));

    [RegisterEvent(typeof(BagItemSlotDoubleClickEvent))]
    public sealed class onBagItemSlotDoubleClickEvent() : BagEventHandler<BagItemSlotDoubleClickEvent>(
        static e => e.handle, static (screen, e) => screen.onDoubleClickItem((BagItemSlot)e.selectedSlot));

    [RegisterEvent(typeof(BagEquipSlotDoubleClickEvent))]
    public sealed class onBagEquipSlotDoubleClickEvent() : BagEventHandler<BagEquipSlotDoubleClickEvent>(
        static e => e.handle, static (screen, e) => screen.onDoubleClickWorn((EquipSlot)e.selectedSlot));

    [RegisterEvent(typeof(BagSlotDoubleClickEvent))]
    public sealed class onBagSlotDoubleClickEvent() : BagEventHandler<BagSlotDoubleClickEvent>(
        static e => e.handle, static (screen, e) => screen.arrange((BagSlot)e.selectedSlot));

    [RegisterEvent(typeof(ArrageBagEvent))]
    public sealed class onArrageBagEvent() : BagEventHandler<ArrageBagEvent>(
        static e => e.handle, static (screen, _) => screen.onArranged());

    [RegisterEvent(typeof(EquipBagEvent))]
    public sealed class onEquipBagEvent() : BagEventHandler<EquipBagEvent>(
        static e => e.context.handle, static (screen, e) => screen.onEquipBag(e.context));

    [RegisterEvent(typeof(ExchangeBagEvent))]
    public sealed class onExchangeBagEvent() : BagEventHandler<ExchangeBagEvent>(
        static e => e.context.handle, static (screen, e) => screen.setupBagItem(e.context.dstBagIndex));

    [RegisterEvent(typeof(ExchangeItemEvent))]
    public sealed class onExchangeItemEvent() : BagEventHandler<ExchangeItemEvent>(
        static e => e.context.handle, static (screen, _) => screen.updateUIDetail());

    [RegisterEvent(typeof(ItemChangeBagEvent))]
    public sealed class onItemChangeBagEvent() : BagEventHandler<ItemChangeBagEvent>(
        static e => e.handle, static (screen, e) => screen.onItemChangeBag(e));

    [RegisterEvent(typeof(DiscardItemEvent))]
    public sealed class onDiscardItemEvent() : BagEventHandler<DiscardItemEvent>(
        static e => e.context.handle, static (screen, e) => screen.setupBagItem(e.context.bagIndex));

    [RegisterEvent(typeof(UseItemEvent))]
    public sealed class onUseItemEvent() : BagEventHandler<UseItemEvent>(
        static e => e.context.handle, static (screen, e) => screen.onUseItem(e.context));

    [RegisterEvent(typeof(UseGiftEvent))]
    public sealed class onUseGiftEvent() : BagEventHandler<UseGiftEvent>(
        static e => e.handle, static (screen, _) => screen.showRewards());

    [RegisterEvent(typeof(BuyBagEvent))]
    public sealed class onBuyBagEvent() : BagEventHandler<BuyBagEvent>(
        static e => e.handle, static (screen, e) => screen.onBuyBag(e.code));

    [RegisterEvent(typeof(WarehouseToBagEvent))]
    public sealed class onWarehouseToBagEvent() : BagEventHandler<WarehouseToBagEvent>(
        heroOf: null,
        static (screen, e) => screen.getDetail<WareHouseBagUIDetail>().moveItemIntoBag(e.item, e.dstBagIndex, e.dstPos));

    [RegisterEvent(typeof(TabSkillChangePageEvent))]
    public sealed class onTabSkillChangePageEvent() : BagEventHandler<TabSkillChangePageEvent>(
        heroOf: null, static (screen, _) => screen.onSkillPageChanged());

    /// <summary>Shows the result even when the screen is closed.</summary>
    [RegisterEvent(typeof(UseFashionEvent))]
    public sealed class onUseFashionEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var code = ((UseFashionEvent)e).code;
            if (code == 0)
                Toast.low(BagStringTable.BagUIData_UseFashionItemSuccess);
            else
                Toast.low($"{StringTable.getText("使用时装道具失败")}, code : {code}");
        }
    }
}
