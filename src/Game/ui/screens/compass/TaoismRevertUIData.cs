/*
 * Shows the hero's compass with the gem just placed beside the one it replaced, and lets the
 * player undo the placement, give up that chance or return to the altar. Undoing and giving up are
 * sent as commands through Cmd_Frame, and GemRevertEvent brings the result: an undo redraws the
 * slot, a give-up closes the screen. ShowImp locks the ring, and it stays locked until an undo has
 * been sent. Events about a unit reach this screen for other units too, so their handlers check
 * for the local hero themselves.
 */
using brav.audio;
using brav.vrk.account.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.taoismCompass.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.taoismCompass;

/// <summary>Offers to take back the gem that an altar has just placed. It is opened with the altar's handle.</summary>
public sealed class TaoismRevertUIData : UIBaseData
{
    private TaoismCompass m_taoismCompass;
    private Node m_revertBg;
    private Node m_tipAnchor;
    private Sprite m_revertGem_sp;
    private Sprite m_newGem_sp;
    /// <summary>
    /// Handle.INVALID means that there is no altar to return to; onClickBack then acts like the
    /// close button.
    /// </summary>
    private Handle m_altarHandler;

    /// <summary>
    /// Null while there is no local hero, so callers have to allow for that.
    /// </summary>
    private static TaoismCompassControl? compass => LocalPlayer.hero?.asHero().taoismCompass;

    protected override void Initialize()
    {
        m_taoismCompass = Node.Need<TaoismCompass>("TaoismCompass").init();
        m_tipAnchor = Node.Need("Tips");
        m_revertBg = Node.Need("RevertBg");
        m_revertGem_sp = m_revertBg.Need<Sprite>("RevertNotice/RevertGem");
        m_newGem_sp = m_revertBg.Need<Sprite>("RevertNotice/newGem");
        m_revertBg.OnClick("Revert_Button", onClickRevert);
        m_revertBg.OnClick("Back", onClickBack);
        Node.OnClick("Close_Button", onClickClose);
        takeEvent<ShowAbilityTipEvent>(e => showTip(e.context.handle, Tip.TaoismAbility, e.context.abilityID));
        takeEvent<ShowGemTipEvent>(e => showTip(e.context.handle, Tip.Gem, e.context.GemID));
        takeEvent<GemRevertEvent>(onGemRevertFinish);
        takeEvent<DailyRecordUpdatedEvent>(onDailyRecordUpdated);
        takeEvent<TurnTaoismCompassEvent>(finishTurnTaoismCompass);
    }

    protected override void ShowImp()
    {
        m_altarHandler = (Handle)args!;
        if (LocalPlayer.hero is not { } hero)
            return;
        m_taoismCompass.open(hero);
        m_taoismCompass.updateRevertCount();
        showRevertInfo(hero.asHero().taoismCompass);
        // Turning is off while the offer is open; onClickRevert turns it on again.
        m_taoismCompass.setRotateEnable(false);
    }

    protected override void HideImp() { }

    /// <summary>Closes when the action has run. A hero that can't act keeps the offer for later.</summary>
    private void onClickClose()
    {
        // After a successful send, onGemRevertFinish does the closing.
        if (!Cmd_Frame.sendGemRevert(isRevert: false))
            closeSelf();
    }

    private void showRevertInfo(TaoismCompassControl gems)
    {
        TaoismCompassRevertInfo placement = gems.revertInfo;
        // Clears the marks of an earlier visit first, so that at most the slot of the current
        // placement is marked, and none when there is no placement.
        m_taoismCompass.hideAllTweenAlpha();
        m_revertBg.Active = placement.hasPlacement();
        if (!placement.hasPlacement())
            return;
        m_taoismCompass.setTweenAlphaEnable(placement.layer, placement.pos, true);
        // The slot already holds the new gem, so that one is read from the compass, while the gem
        // that would come back is kept in the revert info.
        CompassScreens.showGem(m_newGem_sp, gems.getGem(placement.layer, placement.pos), CompassScreens.EMPTY_GEM);
        CompassScreens.showGem(m_revertGem_sp, placement.gem, CompassScreens.EMPTY_GEM);
    }

    private void onClickRevert()
    {
        // Comparing with true also stops the case without a hero, where the left side is null.
        if (compass?.revertInfo.hasPlacement() != true)
            return;
        if (!Cmd_Frame.sendGemRevert(isRevert: true))
        {
            Toast.middle(CommonStringTable.ErrorCantAct);
            return;
        }
        // At once, because the server would count a second tap as another take-back.
        m_revertBg.Active = false;
        // The ring is freed once the command is sent, without waiting for GemRevertEvent.
        m_taoismCompass.setRotateEnable(true);
    }

    private void onClickBack()
    {
        if (m_altarHandler == Handle.INVALID)
        {
            onClickClose();
            return;
        }

        // No command is sent on this path, so the take-back is not given up. With openRevert true,
        // the altar screen shows the way back here instead of its offers.
        closeSelf();
        UIModule.getInstance().openOverlay(
            UIPaths.COMPASS_ALTAR, new TaoismCompassUIData.Params(m_altarHandler, openRevert: true));
    }

    private void showTip(Handle unit, Tip type, uint id)
    {
        if (LocalPlayer.isHero(unit))
            CompassScreens.showTip(type, (int)id, m_tipAnchor);
    }

    private void onGemRevertFinish(GemRevertEvent e)
    {
        if (!CompassScreens.isOwn(e))
            return;
        // After an undo the screen stays open with the ring free to turn; after a give-up there is
        // nothing left to offer.
        if (e.isRevert)
            playRevertParticle(e.layer, e.pos);
        else
            closeSelf();
    }

    private void playRevertParticle(int layer, int pos)
    {
        m_taoismCompass.equipGem(layer, pos);
        // Ends the alpha tween that showRevertInfo started on this slot.
        m_taoismCompass.setTweenAlphaEnable(layer, pos, false);
        m_revertBg.Active = false;
        BagUIUtils.hideTip();
        UISfxModule.getInstance().playByName("selectGemPlan");
    }

    private void onDailyRecordUpdated(DailyRecordUpdatedEvent e)
    {
        // The number of take-backs left follows the daily record, so it is refreshed when that
        // record changes and not when GemRevertEvent arrives.
        if (e.type == DAILY_TYPE.DT_TAOISM_REVERT_COUNT)
            m_taoismCompass.updateRevertCount();
    }

    /// <summary>
    /// Runs for a drag without a turn as well, which the ring reports through the same event.
    /// </summary>
    private void finishTurnTaoismCompass(TurnTaoismCompassEvent e)
    {
        if (!LocalPlayer.isHero(e.context.handle))
            return;
        m_taoismCompass.turn();
        BagUIUtils.hideTip();
    }
}
