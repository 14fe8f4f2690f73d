/*
 * Keeps the altar screen in step with battle events about the local hero. Each nested handler
 * class is registered for one event type and derives from HeroEventHandler, which drops events
 * about other units and hands the rest to a private method of the screen or to the shared tip
 * helper. A turn is a pair of events: startTurn locks the commit button and finishTurn unlocks it.
 * A placed gem ends the choice, so showPlacement hides the offers and may show the way to the
 * revert screen.
 */
using brav.audio;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.taoismCompass.e;
using brav.vrk.battle.logic.validate;
using game.ui.uidata.bag;

namespace game.ui.uidata.taoismCompass;

public sealed partial class TaoismCompassUIData
{
    private void startTurn()
    {
        m_taoismCompass.startTurn();
        m_commit.IsEnabled = false;
    }

    private void finishTurn()
    {
        m_taoismCompass.turn();
        // Also reached after a drag that ends where it began, because the ring then raises the
        // event with hasTurn false; without that the button would stay locked.
        m_commit.IsEnabled = true;
        BagUIUtils.hideTip();
    }

    private void showPlacement(EquipGemEvent e)
    {
        if (ValidateModule.getInstance().enable)
            return;
        // The unit may already have left the battle or have no visual, so each step can yield null
        // and the marker is then skipped.
        LocalPlayer.battle!.unitPool.findActiveUnit(e.context.eventHandle)?.pgoControl?.showMarker(UIParticle.Type.DEAD);
        m_taoismCompass.equipGem(e.context.layer, e.context.pos);
        m_altar.Active = false;
        // The way to the revert screen appears only while the hero's compass reports that the
        // placement can be taken back.
        m_revert_go.Active = LocalPlayer.hero!.asHero().taoismCompass.checkCanRevert();
        BagUIUtils.hideTip();
        UISfxModule.getInstance().playByName("selectGemPlan");
    }

    private void showMoqiCost(BattleInfoEvent e)
    {
        // Shows spending only: a value of -30 puts up "-30", while 0 or a gain leaves the label as
        // it is.
        if (e.type != BattleInfoType.Moqi || e.value >= 0)
            return;
        m_moqi.Text = $"{e.value}";
        m_moqi.Node.Active = true;
    }

    /// <summary>Handles an event about the local hero while the screen is shown.</summary>
    public abstract class HeroEventHandler<E>(Func<E, Handle> getUnit, Action<TaoismCompassUIData, E> handle)
        : ShownScreenEventHandler<TaoismCompassUIData, E>((screen, e) =>
        {
            if (LocalPlayer.isHero(getUnit(e)))
                handle(screen, e);
        })
        where E : EventBase;

    [RegisterEvent(typeof(StartTurnTaoismCompassEvent))]
    public sealed class onStartTurnTaoismCompassEvent() : HeroEventHandler<StartTurnTaoismCompassEvent>(
        static e => e.context.handle, static (screen, _) => screen.startTurn());

    [RegisterEvent(typeof(TurnTaoismCompassEvent))]
    public sealed class onTurnTaoismCompassEvent() : HeroEventHandler<TurnTaoismCompassEvent>(
        static e => e.context.handle, static (screen, _) => screen.finishTurn());

    [RegisterEvent(typeof(EquipGemEvent))]
    public sealed class onEquipGemEvent() : HeroEventHandler<EquipGemEvent>(
        static e => e.context.handle, static (screen, e) => screen.showPlacement(e));

    [RegisterEvent(typeof(ShowAbilityTipEvent))]
    public sealed class onShowAbilityTipEvent() : HeroEventHandler<ShowAbilityTipEvent>(
        static e => e.context.handle,
        static (screen, e) => CompassScreens.showTip(Tip.TaoismAbility, (int)e.context.abilityID, screen.m_tipAnchor));

    [RegisterEvent(typeof(ShowGemTipEvent))]
    public sealed class onShowGemTipEvent() : HeroEventHandler<ShowGemTipEvent>(
        static e => e.context.handle,
        static (screen, e) => CompassScreens.showTip(Tip.Gem, (int)e.context.GemID, screen.m_tipAnchor));

    /// <summary>
    /// The victim is the unit compared with the local hero here, so what other units spend is not
    /// shown.
    /// </summary>
    [RegisterEvent(typeof(BattleInfoEvent))]
    public sealed class onBattleInfoEvent() : HeroEventHandler<BattleInfoEvent>(
        static e => e.victim, static (screen, e) => screen.showMoqiCost(e));
}
