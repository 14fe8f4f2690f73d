public static partial class ProtoC
{
    /// <summary>The teams of a battle.</summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattleTeamControl : BattleControlBase, ISaveTail
    {
        public int currentTeamID; // the last one given
        public List<Team> teams = [];

        /// <summary>A floor's script can forbid new teams.</summary>
        [NotOnWire] public bool canCreate = true;

        public enum ErrorCode
        {
            ACCEPT,
            DENY,
            TIMEOUT,
            OTHERTEAM,
            CANNOTCREATE,
        }

        public override void open()
        {
            canCreate = true;
            // createTeam increments before it assigns, so the first team gets id 1.
            currentTeamID = 0;
        }

        public override void onOwnerDataPrepared()
        {
            foreach (Team team in teams)
                team.setBattle(getOwner());
        }

        public override void routine(int deltaTime)
        {
            // An index tolerates changes to the list during a team's routine, where foreach would
            // throw. If the current team were removed, the next one would move into its place and
            // wait for the following call.
            for (var i = 0; i < teams.Count; i++)
                teams[i].routine(getOwner(), deltaTime);
        }

        public override void close()
        {
            foreach (Team team in teams)
                team.close(getOwner());
        }

        public ErrorCode createTeam(BattleUnit inviter, BattleUnit invitee)
        {
            if (!canCreate || inviter == invitee)
                return ErrorCode.CANNOTCREATE;
            if (!inviter.asHero().team.canInvite() || !invitee.asHero().team.canInvite())
                return ErrorCode.OTHERTEAM;

            // Counted up only after the checks, so a refusal uses no id, and the id of a disbanded
            // team isn't given again. The team enters the list after both heroes have joined, so
            // findTeam can't return it before that.
            var team = new Team { id = ++currentTeamID };
            team.setBattle(getOwner());
            team.join(inviter);
            team.join(invitee);
            teams.Add(team);
            return ErrorCode.ACCEPT;
        }

        public void disbandTeam(int teamID)
        {
            Team? team = findTeam(teamID);
            // The id must belong to an existing team; one that comes from a player's action should
            // be checked with findTeam first.
            debuger.assert(team != null, $"no team {teamID}");
            team.dissolve();
            teams.Remove(team);
        }

        /// <summary>Returns null for an unknown id, which a player's action can name.</summary>
        public Team? findTeam(int id) => teams.findFirst(id, static (team, id) => team.id == id);

        /// <summary>
        /// Teams know their members by unit handle, so the character id is first turned into the
        /// player's handle. Null means either no such player or no team.
        /// </summary>
        public Team? findTeamByCharacterID(long characterID) =>
            getOwner().playerControl.getPlayerDataByPlayerId(characterID) is { } player
                ? teams.findFirst(player.handle, static (team, hero) => team.members.Contains(hero))
                : null;

        public void dumpTail(Message message)
        {
            // Saves canCreate and the pickers, which are marked as not on the wire. No ids or
            // counts are written, so a picker is identified by its position alone.
            message.pack(canCreate);
            foreach (Team team in teams)
                foreach (PickItemInfo roll in team.pickItemInfos)
                    message.pack(roll.m_picker);
        }

        public void loadTail(Message message)
        {
            // Must read in the order of dumpTail, and the teams with their rolls must already be
            // loaded, since the pickers are filled into existing objects. One roll too many or too
            // few would shift all later values.
            message.unpack(ref canCreate);
            foreach (Team team in teams)
                foreach (PickItemInfo roll in team.pickItemInfos)
                    roll.m_picker.load(message);
        }
    }
}
