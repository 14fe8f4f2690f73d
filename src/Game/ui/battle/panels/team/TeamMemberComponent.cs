/*
 * Assigns teammates to the four rows from the top, leaving out the local hero, and then settles
 * the rest. In a team room with two teammates, rows 0 and 1 show them and rows 2 and 3 invite;
 * elsewhere rows 2 and 3 are hidden.
 */
using System.Runtime.InteropServices;
using brav.vrk.account;
using Engine;

namespace game.ui.uidata.battle.team;

/// <summary>One row for each teammate. In a team room the free rows are invitation slots.</summary>
internal sealed class TeamMemberComponent(Node go, OptionMenuComponent menu)
{
    private const int MEMBER_SIZE = 4;

    private readonly TeamPlayer[] m_players = go.numbered("Player", MEMBER_SIZE, row => new TeamPlayer(row, menu));

    public void setActive(bool active) => go.Active = active;

    public void update(Account account, BattleUnit hero)
    {
        var battle = hero.getBattle();
        var count = 0;
        // AsSpan gives an empty span for a null list, so a hero without a team simply has no rows
        // filled.
        foreach (var handle in CollectionsMarshal.AsSpan(hero.asHero().team.getTeam()?.members))
        {
            // Members without a live unit or player data are passed over and use up no row.
            if (count < MEMBER_SIZE && handle != hero.handle
                && battle.unitPool.findActiveObject(handle) is { } member
                && battle.playerControl.getPlayerDataByHandle(handle) is { } player)
                m_players[count++].setUnitInfo(member, account, player.characterId);
        }

        var canInvite = battle.floor.isTeamRoom();
        for (var i = 0; i < MEMBER_SIZE; i++)
        {
            m_players[i].setActive(i < count || canInvite);
            if (i >= count && canInvite)
                m_players[i].setWaitInviteInfo();
        }
    }
}
