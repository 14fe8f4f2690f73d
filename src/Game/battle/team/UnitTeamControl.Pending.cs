using brav.vrk.battle.logic;
using brav.vrk.battle.logic.team;

public static partial class ProtoC
{
    public partial class UnitTeamControl
    {
        [Pending]
        public void addGoTogetherInviteToTeammates() { }

        /// <summary>Forgets whoever has invited the hero.</summary>
        /// <param name="type">What the player is told.</param>
        [Pending]
        public void clearInvitations(InviteType type) { }

        [Pending]
        public void executeGoNextAction() { }

        [Pending]
        public Team? getTeam() => null;

        [Pending]
        public TeamPrepareExitStatus getTeamPrepareExitStatus() => default;

        [Pending]
        public bool isTeamMate(BattleUnit unit) => false;
    }

    public partial class Team
    {
        /// <summary>Decides for the hero on everything that the team still rolls for.</summary>
        [Pending]
        public void chooseAll(BattleUnit unit, bool isGiveup) { }

        [Pending]
        public void leaveTeam(BattleUnit unit) { }
    }
}
