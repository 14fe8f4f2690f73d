using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>
/// Shows what the team and other players ask of the local hero, five questions at a time; further ones wait. The screen
/// stays open for the whole run.
/// </summary>
public sealed partial class BottomTipInfoUIData : UIBaseData, IFrameStep
{
    private const int TIP_CNT = 5;

    /// <summary>How long it takes to see a change. Whoever clicks earlier means what was there before.</summary>
    private const double SECONDS_TO_NOTICE = 0.3;

    /// <summary>In the order of arrival; the first ones are those that the panels show.</summary>
    private readonly List<TipData> m_tipData = [];
    private readonly List<TipInfoUI> m_activeTipUI = new(TIP_CNT);
    private Queue<TipInfoUI> m_avaliableTipUI;
    private Table m_uiTable;
    private Node m_unusedTipRoot;
    private Node m_flyAwayIcons;
    private Node m_settling;
    private double m_settledAt;

    public IReadOnlyList<TipData> getTipData() => m_tipData;

    public void addTipData(Battle battle, TipData tip)
    {
        m_tipData.Add(tip);
        showWaitingTips(battle);
    }

    /// <summary>Asks what still waits for the hero's answer: it came up before the hero was back in the battle.</summary>
    public void askWhatWaits(BattleUnit hero)
    {
        var control = hero.asHero().team;
        foreach (var invitation in control.invitations)
            if (hero.getBattle().unitPool.findActiveObject(invitation.inviter)?.isDead() == false
                && !m_tipData.OfType<InvitationTip>().Any(tip => tip.isAbout(invitation)))
                add(hero, invitation);
        foreach (var roll in control.getTeam()?.pickItemInfos ?? [])
            if (roll.findRollResult(hero.handle)?.point == RollResult.UNDECIDED
                && !m_tipData.OfType<RollItemTip>().Any(tip => tip.isAbout(roll)))
                add(hero, new RollItemTip(roll));
    }

    /// <summary>Withdraws all tips.</summary>
    public void clearTipData() => m_tipData.ForEach(static tip => tip.markPending());

    void IFrameStep.OnFrame()
    {
        m_settling.Active = World.Now < m_settledAt;
        if (LocalPlayer.battle is not { } battle)
        {
            clearTipData(); // Nobody is left to take an answer.
            removeFinishedTips();
            return;
        }
        foreach (var panel in m_activeTipUI)
            if (!panel.data!.isPendingKill)
                panel.data.setInfo(battle, panel);
        removeFinishedTips();
        showWaitingTips(battle);
    }

    protected override void Initialize()
    {
        m_uiTable = Node.Need<Table>("tipList");
        m_unusedTipRoot = Node.Need("unusedTip");
        m_flyAwayIcons = Node.Need("flyAwayIcons");
        m_settling = Node.Need("settling");
        m_avaliableTipUI = new(m_unusedTipRoot.numbered("tip", TIP_CNT, panel => new TipInfoUI(panel, m_flyAwayIcons)));
    }

    protected override void HideImp() => m_flyAwayIcons.DestroyChildren();

    private void removeTipData<T>() where T : TipData
    {
        foreach (var tip in m_tipData.OfType<T>())
            tip.markPending();
    }

    private void removeFinishedTips()
    {
        if (m_tipData.RemoveAll(static tip => tip.isPendingKill) == 0)
            return;
        foreach (var panel in m_activeTipUI.FindAll(static panel => panel.data!.isPendingKill))
        {
            panel.assign(null, m_unusedTipRoot);
            m_activeTipUI.Remove(panel);
            m_avaliableTipUI.Enqueue(panel);
        }
        m_activeTipUI.ForEach(static panel => panel.onMoved());
        arrange();
    }

    private void showWaitingTips(Battle battle)
    {
        while (m_activeTipUI.Count < m_tipData.Count && m_avaliableTipUI.Count > 0)
        {
            var tip = m_tipData[m_activeTipUI.Count];
            var panel = m_avaliableTipUI.Dequeue();
            m_activeTipUI.Add(panel);
            panel.assign(tip, m_uiTable.Node);
            tip.setInfo(battle, panel);
            arrange();
        }
    }

    private void arrange()
    {
        m_uiTable.Reposition();
        m_settledAt = World.Now + SECONDS_TO_NOTICE;
        m_settling.Active = true;
    }
}
