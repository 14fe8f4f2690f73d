using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.soulAtar.e;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

// The events of the bag and of the bind, which the soul-bind panel gets while the screen shows their hero.
public sealed partial class BattleEndUIData
{
    /// <summary>The soul-bind panel, if the screen is shown for that hero.</summary>
    private SoulBindPanel? panelOf(Handle hero) => isShownFor(hero) ? m_soulBind : null;

    [RegisterEvent(typeof(SoulBindEvent))]
    public sealed class onSoulBindEvent() : ScreenEventHandler<BattleEndUIData, SoulBindEvent>(
        static (screen, e) => screen.panelOf(e.context.handle)?.finishSoulBind(e.context.source));

    [RegisterEvent(typeof(ArrageBagEvent))]
    public sealed class onArrageBagEvent() : ScreenEventHandler<BattleEndUIData, ArrageBagEvent>(
        static (screen, e) => screen.panelOf(e.handle)?.onArranged());

    [RegisterEvent(typeof(BagEquipSlotDoubleClickEvent))]
    public sealed class onBagEquipSlotDoubleClickEvent() : ScreenEventHandler<BattleEndUIData, BagEquipSlotDoubleClickEvent>(
        static (screen, e) => screen.panelOf(e.handle)?.setupSoulBindSlot((e.selectedSlot as EquipSlot)?.getData()));

    [RegisterEvent(typeof(BagItemSlotDoubleClickEvent))]
    public sealed class onBagItemSlotDoubleClickEvent() : ScreenEventHandler<BattleEndUIData, BagItemSlotDoubleClickEvent>(
        static (screen, e) => screen.panelOf(e.handle)?.setupSoulBindSlot((e.selectedSlot as BagItemSlot)?.getData()));

    [RegisterEvent(typeof(EquipBagEvent))]
    public sealed class onEquipBagEvent() : ScreenEventHandler<BattleEndUIData, EquipBagEvent>(
        static (screen, e) => screen.panelOf(e.context.handle)?.onBagEquipped(e.context));

    [RegisterEvent(typeof(ExchangeBagEvent))]
    public sealed class onExchangeBagEvent() : ScreenEventHandler<BattleEndUIData, ExchangeBagEvent>(
        static (screen, e) => screen.panelOf(e.context.handle)?.showBag(e.context.dstBagIndex));

    [RegisterEvent(typeof(ExchangeItemEvent))]
    public sealed class onExchangeItemEvent() : ScreenEventHandler<BattleEndUIData, ExchangeItemEvent>(
        static (screen, e) => screen.panelOf(e.context.handle)?.refreshBag());

    [RegisterEvent(typeof(SelectSlotEvent))]
    public sealed class onSelectSlotEvent() : ScreenEventHandler<BattleEndUIData, SelectSlotEvent>(
        static (screen, e) => screen.panelOf(e.context.handle)?.onSlotSelected(e.context));
}
