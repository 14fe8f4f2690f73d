/*
 * Matches the room's query results with the heroes in the battle and shows one row for each member
 * found in both. The owner calls load again after each change, which rewrites all rows and
 * recomputes hasNotAvaliablePlayer. That flag is valid only as of the last load.
 */
using brav.vrk.account;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.uidata.mpraid.fubenmap;

/// <summary>The members of a team room, each with whether it is ready and may play the selected level.</summary>
public sealed class PlayerEntryGroup(Node go)
{
    private readonly PlayerEntry[] m_entries =
        go.numbered("Grid/Player", AccountTeamRoomControl.PLAYER_COUNT, node => new PlayerEntry(node));

    private enum STATE
    {
        PERPARE,
        READY,
        NOT_AVALIABLE,
    }

    /// <summary>A member who is still in the room may not play the selected level.</summary>
    public bool hasNotAvaliablePlayer { get; private set; }

    public void load(Battle battle, AccountTeamRoomControl room)
    {
        // Reset first, because the loop can only set the flag and would otherwise keep the result
        // of an earlier load.
        hasNotAvaliablePlayer = false;
        foreach (var (index, entry) in m_entries.Index())
        {
            // A row is hidden when there is no result at its index, or when the member's hero is
            // no longer in the battle. Such a member is skipped before the check below and so
            // cannot block the team.
            if (room.getQueryMPRaidResult().ElementAtOrDefault(index) is not { } member
                || battle.playerControl.findPlayerBattleUnit(member.userID) is not { } hero)
            {
                entry.hide();
                continue;
            }

            var canPlay = member.canPlay(battle.mplayerRaidControl.selectedLevel);
            var readiness = room.isPlayerReady(member.userID) ? STATE.READY : STATE.PERPARE;
            // Being barred from the level outranks readiness: a member who is ready but cannot
            // play it is shown as NOT_AVALIABLE. The owner's mark does not depend on the state.
            entry.show(hero.nickname(), canPlay ? readiness : STATE.NOT_AVALIABLE, isLeader: member.userID == room.getOwnerID());
            hasNotAvaliablePlayer |= !canPlay;
        }
    }

    private sealed class PlayerEntry(Node row)
    {
        private readonly Label m_name = row.Need<Label>("Name");
        private readonly Label m_state = row.Need<Label>("State");
        private readonly Sprite m_leadermark = row.Need<Sprite>("leadermark");

        /// <summary>
        /// The last arm of the switch catches everything but READY and PERPARE, so a new STATE
        /// would appear as not available until it gets its own arm.
        /// </summary>
        public void show(string nickname, STATE state, bool isLeader)
        {
            (LangText text, Color color) = state switch
            {
                STATE.READY => (MPRaidStringTable.FubenmapPlayerStateReady, new Rgba(134, 201, 107)),
                STATE.PERPARE => (MPRaidStringTable.FubenmapPlayerStatePrepare, new Rgba(160, 149, 138)),
                _ => (MPRaidStringTable.FubenmapPlayerStateNotAvaliable, new Rgba(226, 92, 75)),
            };
            m_name.Text = nickname;
            m_state.Text = text;
            m_state.Color = color;
            m_leadermark.Enabled = isLeader;
            row.Active = true;
        }

        public void hide() => row.Active = false;
    }
}
