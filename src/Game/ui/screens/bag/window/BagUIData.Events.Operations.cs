using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.taoismCompass.e;
using brav.vrk.shop.e;

namespace game.ui.uidata.bag;

// Passes the events of the compass, the smith and the shops on to their tabs and details.
public sealed partial class BagUIData
{
    private void showCompassTip(Tip type, uint id)
    {
        if (id == 0)
            hideAllTips();
        else
            showTip(type, (int)id, "");
    }

    private void onCompassTurned()
    {
        m_tabTaoism.finishTurn();
        hideAllTips();
    }

    private void showBuyCommodityResult(int code)
    {
        // In the camp, the code says only that the server has refused, and the request has reported that.
        if (m_hero?.isInLobby() == false)
            BagUIUtils.toast((BagControl.BagErrorCode)code);
        if (currentDetail is not IGoodsDetail shop)
            return;
        updateUIDetail();
        shop.showResult(code);
    }

    private void onRefreshShop(bool showToast)
    {
        if (m_currDetailType is not (DetailType.RegularShop or DetailType.RandomShop))
            return;
        updateUIDetail();
        if (showToast)
            Toast.low(ShopStringTable.REFRESH_FINISH);
    }

    [RegisterEvent(typeof(ShowAbilityTipEvent))]
    public sealed class onShowAbilityTipEvent() : BagEventHandler<ShowAbilityTipEvent>(
        static e => e.context.handle, static (screen, e) => screen.showCompassTip(Tip.TaoismAbility, e.context.abilityID));

    [RegisterEvent(typeof(ShowGemTipEvent))]
    public sealed class onShowGemTipEvent() : BagEventHandler<ShowGemTipEvent>(
        static e => e.context.handle, static (screen, e) => screen.showCompassTip(Tip.Gem, e.context.GemID));

    [RegisterEvent(typeof(StartTurnTaoismCompassEvent))]
    public sealed class onStartTurnTaoismCompassEvent() : BagEventHandler<StartTurnTaoismCompassEvent>(
        static e => e.context.handle, static (screen, _) => screen.m_tabTaoism.startTurn());

    [RegisterEvent(typeof(TurnTaoismCompassEvent))]
    public sealed class onTurnTaoismCompassEvent() : BagEventHandler<TurnTaoismCompassEvent>(
        static e => e.context.handle, static (screen, _) => screen.onCompassTurned());

    [RegisterEvent(typeof(ForgeEquipEvent))]
    public sealed class onForgeEquipEvent() : BagEventHandler<ForgeEquipEvent>(
        static e => e.handle, static (screen, e) => screen.getDetail<ForgeEquipUIDetail>().showResult(e.isSuccess));

    [RegisterEvent(typeof(ImproveAttrEvent))]
    public sealed class onImproveAttrEvent() : BagEventHandler<ImproveAttrEvent>(
        static e => e.handle,
        static (screen, e) =>
            screen.getDetail<ImproveAttrUIDetail>().showResult(e.result, e.bagType, e.bagIndex, e.pos, e.newAttr));

    [RegisterEvent(typeof(AffixLevelUpEvent))]
    public sealed class onAffixLevelUpEvent() : BagEventHandler<AffixLevelUpEvent>(
        static e => e.handle,
        static (screen, e) => screen.getDetail<IntensifyEquipUIDetail>().showResult(e.exp, e.bagType, e.bagIndex, e.pos));

    [RegisterEvent(typeof(AffixInheritEvent))]
    public sealed class onAffixInheritEvent() : BagEventHandler<AffixInheritEvent>(
        static e => e.handle, static (screen, e) => screen.getDetail<InheritEquipUIDetail>().showResult(e.code));

    [RegisterEvent(typeof(ReplaceEquipEvent))]
    public sealed class onReplaceEquipEvent() : BagEventHandler<ReplaceEquipEvent>(
        static e => e.handle,
        static (screen, e) =>
            screen.getDetail<ReplaceEquipUIDetail>().showConfirmResult(e.isSuccess, e.infoIndex, e.oldInfo, e.newInfo));

    [RegisterEvent(typeof(ReplaceEquipConfirmEvent))]
    public sealed class onReplaceEquipConfirmEvent() : BagEventHandler<ReplaceEquipConfirmEvent>(
        static e => e.handle, static (screen, e) => screen.getDetail<ReplaceEquipUIDetail>().showConfirmResult(e.code));

    [RegisterEvent(typeof(RecoverEquipEvent))]
    public sealed class onRecoverEquipEvent() : BagEventHandler<RecoverEquipEvent>(
        static e => e.handle, static (screen, _) => screen.redrawWithBag(screen.getCurrBagIndex()));

    [RegisterEvent(typeof(BuyCommodityEvent))]
    public sealed class onBuyCommodityEvent() : BagEventHandler<BuyCommodityEvent>(
        static e => e.handle, static (screen, e) => screen.showBuyCommodityResult(e.code));

    [RegisterEvent(typeof(RefreshShopEvent))]
    public sealed class onRefreshShopEvent() : BagEventHandler<RefreshShopEvent>(
        static e => e.handle, static (screen, e) => screen.onRefreshShop(e.showToast));
}
