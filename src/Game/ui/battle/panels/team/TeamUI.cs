/*
 * Switches the team area between member rows and scoreboard on each update, as the hero's
 * unitBattleUIControl says. One option menu is shared with the member rows, but it is hidden and
 * checked from here, so switching the panel on or off also closes a menu left open. Without a
 * signed-in account, update leaves everything as it was.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.battle.team;
using TEAMUI_MODE = brav.vrk.battle.logic.ui.UnitBattleUIControl.TEAMUI_MODE;

namespace game.ui.uidata.battle;

/// <summary>The rows of the hero's teammates, or the scoreboard of an activity battle.</summary>
public sealed class TeamUI
{
    private readonly Node m_go;
    private readonly TeamMemberComponent m_teamMemberComponent;
    private readonly TeamScoreComponent m_teamScoreComponent;
    private readonly OptionMenuComponent m_optionMenuComponent;

    public TeamUI(Node go)
    {
        m_go = go;
        // Built before the member rows, whose constructor takes it.
        m_optionMenuComponent = new OptionMenuComponent(go.Need("OptionMenu"));
        m_teamMemberComponent = new TeamMemberComponent(go.Need("Members"), m_optionMenuComponent);
        m_teamScoreComponent = new TeamScoreComponent(go.Need("Scoreboard"));
    }

    public void setActive(bool active)
    {
        m_optionMenuComponent.hide();
        m_go.Active = active;
    }

    public void update(BattleUnit hero)
    {
        if (LocalPlayer.account is not { } account)
            return;

        // A hero without the control gives null, which equals neither mode, so both views are
        // switched off.
        var mode = hero.unitBattleUIControl?.mode;
        m_teamMemberComponent.setActive(mode == TEAMUI_MODE.MEMBER);
        m_teamScoreComponent.setActive(mode == TEAMUI_MODE.SCORE);
        if (mode == TEAMUI_MODE.MEMBER)
            m_teamMemberComponent.update(account, hero);
        else if (mode == TEAMUI_MODE.SCORE)
            m_teamScoreComponent.update(hero.getBattle());
        m_optionMenuComponent.check(Touches.LastClicked);
    }
}
