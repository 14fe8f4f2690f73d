using brav.vrk.account.e;
using brav.vrk.amulet.e;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.bopi.e;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.player.e;
using brav.vrk.optgift.e;
using brav.vrk.pay.e;
using game.ui.uidata.raid;

namespace game.ui.uidata.bag;

// The events that the screen consumes while it is shown.
public sealed partial class BagUIData
{
    private const int REWARDS_PER_PAGE = 6;

    private void registerEvents()
    {
        takeEvent<BoPiRewardEvent>(_ => RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: true));
        takeEvent<TutorialChangeEvent>(onTutorialChange);
        takeEvent<UseRenameCardEvent>(_ => UIModule.getInstance().openOverlay(UIPaths.SWAP_NAME));
        takeEvent<ServerUpdateItemEvent>(e => (currentDetail as WareHouseBagUIDetail)?.onMoveItemSuccess(e.unitVersion));
        takeEvent<LockEquipEvent>(onLockEquip);
        takeEvent<SendLockEvent>(e => setLock(e.isLock));

        takeEvent<UseAffixStoneEvent>(onUseAffixStone);
        takeAnswer<DoubleCheckReplaceAffixEvent>(e =>
            getDetail<ReEquipAffixUIDetail>().showDoubleCheckPanel((uint)e.affixID, e.data));
        takeAnswer<FinishAffixStoneEvent>(e =>
            getDetail<ReEquipAffixUIDetail>().finishAffixStone(e.code, e.success, e.checkRandom));
        takeEvent<UseCurseStoneEvent>(onUseCurseStone);
        takeAnswer<DoubleCheckReplaceCurseEvent>(e => getDetail<ReCurseUIDetail>().showDoubleCheckPanel(e.attrList));
        takeAnswer<FinishCurseStoneEvent>(onFinishCurseStone);
        takeEvent<WaitingOfferEvent>(e => m_waitingOffer.show(e.kind, e.result));
        takeEvent<PurifyEquipEvent>(e => getDetail<PurifyEquipUIDetail>().showResult(e.code, e.bagType, e.bagIndex, e.pos));

        takeEvent<OpenOptGiftEvent>(onOpenOptGift);
        takeAnswer<UseOptGiftFinishEvent>(onUseOptGiftFinish);
    }

    /// <summary>Like <see cref="UIBaseData.takeEvent"/>, and hides the lock panel first.</summary>
    private void takeAnswer<T>(Action<T> handle) where T : EventBase => takeEvent<T>(e =>
    {
        setLock(false);
        handle(e);
    });

    private void onTutorialChange(TutorialChangeEvent e)
    {
        m_tutorial.setTutorialDirty(e.flag);
        showAmuletGuide();
    }

    private void onLockEquip(LockEquipEvent e)
    {
        getDetail<RecoveryShopUIDetail>().onLockEquip(e.uuid);
        if (m_currDetailType == DetailType.Amulet)
            m_amuletDetail.updateUI();
        if (m_tabAmulet.isActive())
            m_tabAmulet.updateUI();
    }

    private void onUseAffixStone(UseAffixStoneEvent e)
    {
        getDetail<ReEquipAffixUIDetail>().setData(e.item);
        changeDetailType(DetailType.ReEquipAffix, 0);
        hideTab();
    }

    private void onUseCurseStone(UseCurseStoneEvent e)
    {
        getDetail<ReCurseUIDetail>().setData(e.item);
        changeDetailType(DetailType.ReCurse, 0);
        hideTab();
    }

    private void onFinishCurseStone(FinishCurseStoneEvent e)
    {
        if (e.errCode == 0)
            getDetail<ReCurseUIDetail>().finishCurseStone();
        else
            Toast.low(BagStringTable.ReAffix_AffixStoneError);
    }

    private void onOpenOptGift(OpenOptGiftEvent e)
    {
        hideAllTips();
        m_optGiftPanel.show(e.optGiftItem);
    }

    private void onUseOptGiftFinish(UseOptGiftFinishEvent e)
    {
        if (e.handle == m_hero?.handle)
            showRewards();
    }

    private void showRewards()
    {
        if (m_hero?.shouldSaveDB() == true)
            RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);
    }
}
