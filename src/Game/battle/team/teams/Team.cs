using brav.vrk.battle.logic.team;

public static partial class ProtoC
{
    /// <summary>Heroes who share experience and magic gas, and roll for the items that one of them picks up.</summary>
    [Record]
    public partial class Team
    {
        public int id;
        public List<Handle> members = []; // in the order of joining
        public List<PickItemInfo> pickItemInfos = []; // the pending rolls, oldest first

        [NotOnWire] private Battle m_battle;

        /// <summary>The members that are still in the battle.</summary>
        public MemberEnumerator activeMembers => new(this);

        public void setBattle(Battle battle)
        {
            m_battle = battle;
            foreach (PickItemInfo roll in pickItemInfos)
                roll.setBattle(battle);
        }

        public int getTeamSize() => members.Count;

        public void join(BattleUnit unit)
        {
            unit.asHero().team.id = id;
            unit.asHero().team.partedAtExit = false;
            members.Add(unit.handle);
        }

        /// <summary>Only takes the hero off the list. <see cref="leaveTeam"/> also settles what follows from it.</summary>
        public void exit(BattleUnit unit)
        {
            bool wasMember = members.Remove(unit.handle);
            debuger.assert(wasMember, "the unit is not a member of the team");
            unit.asHero().team.id = 0;
        }

        /// <summary>The hero passes on all pending rolls and leaves. A team of one is disbanded. Ignored for other units.</summary>
        /// <param name="isAtExit">Whether the hero has passed the floor, which then counts as passed by the team.</param>
        public void leaveTeam(BattleUnit? unit, bool isAtExit = false)
        {
            if (unit == null || !members.Contains(unit.handle))
                return;
            foreach (BattleUnit member in activeMembers)
            {
                member.asHero().battleDataControl.countTeam();
                member.asHero().team.partedAtExit = isAtExit && (member == unit || members.Count == 2);

                // Whoever waits at the exit follows the unit; a press until then must not open another battle.
                if (!isAtExit || !member.asHero().exitControl.isPrepareExit())
                    member.asHero().team.stopWaitingFor(unit);
            }
            foreach (PickItemInfo roll in pickItemInfos)
                roll.choose(unit, giveup: true);
            unit.asHero().team.clearInvitations(InviteType.NextFloor);
            exit(unit);

            if (members.Count == 1)
                distributeItemToLastMember(members[0]);
            if (members.Count <= 1)
                m_battle.team.disbandTeam(id);
        }

        /// <summary>Ends the pending rolls, so that their items aren't lost, and lets all members go.</summary>
        internal void dissolve()
        {
            while (pickItemInfos.Count > 0)
                finish(pickItemInfos[0]);
            foreach (BattleUnit member in activeMembers)
            {
                member.asHero().team.clearInvitations(InviteType.NextFloor); // They would pass for invitations into a team.
                member.asHero().team.id = 0;
            }
            members.Clear();
        }

        public struct MemberEnumerator(Team team)
        {
            private int m_next;

            public BattleUnit Current { get; private set; }

            public readonly MemberEnumerator GetEnumerator() => this;

            public bool MoveNext()
            {
                while (m_next < team.members.Count)
                {
                    if (team.m_battle.unitPool.findActiveObject(team.members[m_next++]) is not { } member)
                        continue;
                    Current = member;
                    return true;
                }
                return false;
            }
        }
    }
}
