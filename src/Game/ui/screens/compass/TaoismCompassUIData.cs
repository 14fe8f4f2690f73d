/*
 * Drives the altar screen, where the player turns the compass, picks one of the altar's offers and
 * commits it. Initialize finds the nodes and wires the clicks, ShowImp fills them from the hero
 * and the altar named in m_params, and HideImp resets what a visit changed. The screen does not
 * apply a choice itself: a commit or a close goes out through Cmd_Frame, and the screen reacts
 * when the matching battle event comes back. On each frame it also checks that the altar still
 * exists, and closes if it does not.
 */
using Assets.Scripts.game;
using brav.audio;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.taoismCompass.e;
using brav.vrk.battle.perform.common;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.taoismCompass;

/// <summary>The compass altar: the player takes one of its offers, and may then go on to take it back.</summary>
public sealed partial class TaoismCompassUIData : UIBaseData, IFrameStep
{
    private const int GUIDE_FLOOR = 3;

    private readonly List<GemChoice> m_choice_list = [];
    private readonly List<Tween> m_tweeners = [];
    private Params m_params;
    /// <summary>
    /// Indexes both m_choice_list and the altar's items, because updateChoices puts offer i into
    /// choice i; onCommit sends this number.
    /// </summary>
    private int m_selected_index;
    private Node m_altar;
    private Node m_revert_go;
    private Node m_tipAnchor;
    private Button m_commit;
    private Grid m_choices;
    private Label m_moqi;
    private TaoismCompass m_taoismCompass;
    private TaoismCompassHandbook m_taoismHandbook;

    /// <param name="openRevert">Shows the way to the revert screen instead of the offers.</param>
    public readonly record struct Params(Handle altarHandler, bool openRevert);

    /// <summary>
    /// Also covers an altar that is gone when the screen opens: ShowImp then stops early, and this
    /// check closes the screen on a later frame.
    /// </summary>
    void IFrameStep.OnFrame()
    {
        if (!shown || getAltarUnit() != null)
            return;
        Toast.middle(TaoismStringTable.AltarHasDisappear, ToastLength.Long);
        closeSelf();
    }

    protected override void Initialize()
    {
        m_altar = Node.Need("Altar");
        m_revert_go = Node.Need("RevertBg");
        m_tipAnchor = Node.Need("Tips/Tips");
        m_moqi = Node.Need<Label>("BattleInfoText/Moqi");
        m_choices = m_altar.Need<Grid>("SelectArea/Choices");
        m_commit = m_altar.OnClick("SelectArea/Commit/bg", onCommit).Need<Button>();
        m_taoismCompass = Node.Need<TaoismCompass>("TaoismCompass").init();
        m_taoismHandbook = new TaoismCompassHandbook(m_altar.Need("HandbookTaoism"));
        // The order of the grid's children gives each choice its index, and so decides which offer
        // a tap selects.
        foreach (var (index, choice) in m_choices.Node.Children.Index())
        {
            m_choice_list.Add(new GemChoice(choice));
            choice.OnClick("bg", () => pick(index, withTip: false));
            choice.OnClick("gem", () => pick(index, withTip: true));
        }

        // Collected here so that HideImp can replay them all.
        m_altar.GetAllBelow(m_tweeners);
        m_moqi.Node.GetAllBelow(m_tweeners);
        m_altar.OnClick("TitleW/GuideButton", m_taoismHandbook.toggle);
        Node.OnClick("Close_Button", onClose);
        Node.OnClick("RevertBg/Commit/bg", openRevert);
        takeEvent<GemRevertEvent>(onGemRevert);
    }

    protected override void ShowImp()
    {
        m_params = (Params)args!;
        if (getAltarUnit() is not { } altar)
            return;
        UISfxModule.getInstance().playByName("openAltar");
        m_altar.Active = !m_params.openRevert;
        m_revert_go.Active = m_params.openRevert;
        if (LocalPlayer.hero is not { } hero)
            return;
        m_taoismHandbook.show();
        m_taoismCompass.open(hero);
        m_taoismCompass.updateRevertCount();
        updateChoices(hero, altar);
        reportGuildStep(hero.getBattle());
        look(CameraType.CompassAltar, altar);
    }

    protected override void HideImp()
    {
        base.HideImp();
        // Without a hero there is nothing to turn the camera back to, so it is left alone.
        if (LocalPlayer.hero is { } hero)
            look(CameraType.Main, hero);
        foreach (Tween tween in m_tweeners)
            tween.replay();

        m_moqi.Node.Active = false;
        // If the screen closes in the middle of a turn, finishTurn is not called for it, so the
        // button is unlocked here for the next visit.
        m_commit.IsEnabled = true;
    }

    private static void look(CameraType type, BattleUnit target)
    {
        // Both the target's visual and the camera group are needed before anything changes;
        // otherwise a camera could be selected with no place to look at.
        if (target.pgoControl?.getGameObject() is not { } visual
            || target.getBattle().getControl<CameraGroupControl>() is not { } cameras)
            return;
        cameras.selectCamera(type);
        cameras.locateTransform(visual);
    }

    /// <summary>Reports that a beginner has come as far as the first altar.</summary>
    private static void reportGuildStep(Battle battle)
    {
        if (LocalPlayer.nerverEnterHole && battle.frame.isLive() && battle.floor.currentFloor == GUIDE_FLOOR)
            ReportUtils.ReportInfo("open guide altar");
    }

    /// <summary>Gives up the take-back, and closes when that action has run. A hero that can't act keeps it for later.</summary>
    private void onClose()
    {
        BagUIUtils.hideTip();
        // When the command is sent, the screen stays open until onGemRevert receives the event
        // with isRevert false. When it can't be sent, no such event will follow, so the screen
        // closes at once.
        if (!Cmd_Frame.sendGemRevert(isRevert: false))
            closeSelf();
    }

    /// <summary>
    /// Null when there is no battle or when the handle no longer leads to an active unit.
    /// </summary>
    private BattleUnit? getAltarUnit() => LocalPlayer.battle?.unitPool.findActiveUnit(m_params.altarHandler);

    /// <summary>The last of several offers is hidden unless the hero has the AT_DEMON_CHOSEN ability.</summary>
    private void updateChoices(BattleUnit hero, BattleUnit altar)
    {
        List<TaoismCompassAltarItem> offers = altar.asCompassAltar().altar.items;
        // Three offers give 2 without the ability and 3 with it. A single offer is kept in both
        // cases, since hiding it would leave nothing to pick.
        int count = offers.Count > 1 && !hero.ability.hasAbility(ABILITY_TYPE.AT_DEMON_CHOSEN) ? offers.Count - 1 : offers.Count;
        // Loops over the choices and not the offers, so that a choice without an offer gets null
        // instead of keeping the item of an earlier altar.
        for (var i = 0; i < m_choice_list.Count; i++)
            m_choice_list[i].setAltarItem(i < count ? offers[i] : null);
        m_choices.Reposition();
        // The first choice starts out selected, so a commit without any tap sends index 0.
        updateSelectChoice(0);
    }

    private void updateSelectChoice(int index)
    {
        m_selected_index = index;
        for (var i = 0; i < m_choice_list.Count; i++)
            m_choice_list[i].setSeclet(i == index);
    }

    private void pick(int index, bool withTip)
    {
        UISfxModule.getInstance().playByName("pickGem");
        updateSelectChoice(index);
        // A tap on the background passes 0 in place of a gem id; only a tap on the gem itself asks
        // for that gem's tip.
        CompassScreens.showTip(Tip.Gem, withTip ? m_choice_list[index].gemID : 0, m_tipAnchor);
    }

    private void onCommit()
    {
        // The offers disappear as soon as the command is sent, before EquipGemEvent confirms it,
        // so that a second tap can't commit again. On failure they stay, and the player can retry.
        if (Cmd_Frame.sendSelectGemPlan(m_params.altarHandler, m_selected_index))
            m_altar.Active = false;
        else
            Toast.middle(CommonStringTable.ErrorCantAct);
    }

    private void openRevert()
    {
        closeSelf();
        // The altar's handle goes along so that the revert screen can lead back to this altar.
        UIModule.getInstance().openOverlay(UIPaths.COMPASS_REVERT, m_params.altarHandler);
    }

    private void onGemRevert(GemRevertEvent e)
    {
        // A completed take-back leaves this screen alone; only giving it up, by the local player,
        // closes it.
        if (!e.isRevert && CompassScreens.isOwn(e))
            closeSelf();
    }
}
