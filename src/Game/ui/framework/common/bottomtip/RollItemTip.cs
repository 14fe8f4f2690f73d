/*
 * Drives one panel through a team's roll for an item, from the yes and no buttons to the result.
 * setInfo runs in every frame and reads the local hero's entry in the PickItemInfo: an undecided
 * entry leaves the buttons, giving up lets the tip go, and points hand over to RollResultView.
 * m_lingers holds a pending tip on the screen until that view has finished.
 */
using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>The team rolls for an item. A hero who takes part keeps the tip until the result has been shown.</summary>
public sealed class RollItemTip : TipData
{
    private const int UNDECIDED = 0;
    private const int GAVE_UP = -1;

    private readonly PickItemInfo m_roll;
    private bool m_hasIconFlown;

    public RollItemTip(PickItemInfo roll)
    {
        m_roll = roll;
        m_lingers = true;
    }

    public bool isAbout(PickItemInfo other) => other.itemUnitHandle == m_roll.itemUnitHandle;

    public override void setInfo(Battle battle, TipInfoUI panel)
    {
        if (startPending)
        {
            panel.setCountDownActive(false);
        }
        else if (battle.unitPool.findActiveObject(m_roll.itemUnitHandle) is { } itemUnit)
        {
            panel.setItemInfo(itemUnit.asItem().item, showsIcon: !m_hasIconFlown);
            panel.setCountdown(battle, m_roll.startFrame, (uint)m_roll.showDuration);
        }

        if (LocalPlayer.hero is not { } hero)
            return;
        // A hero without an entry counts as having given up.
        var point = m_roll.findRollResult(hero.handle)?.point ?? GAVE_UP;
        if (point == GAVE_UP)
        {
            m_lingers = false;
            return;
        }

        panel.setResultActive(point != UNDECIDED);
        if (point != UNDECIDED)
            showResult(battle, hero, panel);
    }

    public override void onChoose(BattleUnit hero, bool isYes)
    {
        // Yes leaves the tip open, as the result is still to come. No also clears m_lingers, so
        // isPendingKill is true at once.
        if (!isYes)
            markPending();
        HudActions.pickChoose(hero.handle, m_roll.itemUnitHandle, isGiveUp: !isYes);
    }

    private void showResult(Battle battle, BattleUnit hero, TipInfoUI panel)
    {
        var result = panel.result;
        result.showResult(battle, m_roll, hero.handle, hasEnded: startPending);
        // Must follow showResult, which may set the end frame in this very call.
        m_lingers = !result.isFinished(battle.frame.getCurrentFrame());

        // The winner is only known once everybody has rolled.
        if (m_hasIconFlown || !startPending || !result.isReady())
            return;
        m_hasIconFlown = true;
        panel.flyIcon(isWon: m_roll.owner.unitHandle == hero.handle);
    }
}
