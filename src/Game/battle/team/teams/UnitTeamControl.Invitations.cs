using System.Globalization;
using brav.vrk.battle.logic.team;
using brav.vrk.battle.logic.team.e;

public static partial class ProtoC
{
    public partial class UnitTeamControl
    {
        /// <summary>Invitations to a team and to the next floor, in one list.</summary>
        public readonly List<FriendInvitation> invitations = [];

        /// <summary>Invitations to follow a teammate into a battle that the teammate has already entered.</summary>
        public readonly List<GoNextBattleInvite> goNextBattleInvites = [];

        public void addInvitation(FriendInvitation invitation, InviteType type)
        {
            invitations.Add(invitation);
            tellLocalPlayer<NewInviteRequest>(e => (e.owner, e.invitation, e.type) = (getOwner().handle, invitation, type));
        }

        /// <summary>Returns the index of the inviter's invitation, or -1.</summary>
        public int findInvitation(Handle inviter)
        {
            for (var i = 0; i < invitations.Count; i++)
                if (invitations[i].inviter == inviter)
                    return i;
            return -1;
        }

        /// <summary>Also withdraws the question, which is asked again if the connection is lost while the answer is on its way.</summary>
        public bool removeInvitation(Handle inviter)
        {
            if (findInvitation(inviter) is not (>= 0 and var index))
                return false;
            expire(invitations[index]);
            return true;
        }

        public void removeInvitation(int index) => invitations.RemoveAt(index);

        /// <summary>Drops the invitations of both kinds.</summary>
        /// <param name="type">Only passed on in the event.</param>
        public void clearInvitations(InviteType type)
        {
            if (invitations.Count == 0)
                return;
            invitations.Clear();
            tellLocalPlayer<RemoveAllInvitation>(e => (e.owner, e.type) = (getOwner().handle, type));
        }

        /// <summary>An invite whose port isn't a valid number is ignored.</summary>
        public void receiveGoNextBattleInvite(
            string inviterName, ulong charID, string battleID, string server, string port, uint startFrame, uint duration)
        {
            if (!ushort.TryParse(port, CultureInfo.InvariantCulture, out ushort portNumber))
                return;
            var invite = new GoNextBattleInvite
            {
                inviteName = inviterName,
                charaterID = charID,
                battleID = battleID,
                server = server,
                port = portNumber,
                startFrame = startFrame,
                duration = duration,
            };
            goNextBattleInvites.Add(invite);
            tellLocalPlayer<NewGoBattleInvite>(e => e.nextBattleInvite = invite);
        }

        public int findGoNextBattleInvite(GoNextBattleInvite invite) =>
            goNextBattleInvites.FindIndex(other => GoNextBattleInvite.compare(invite, other));

        public bool removeGoNextBattleInvite(int index) => tryRemoveAt(goNextBattleInvites, index);

        public void clearGoNextBattleInvite()
        {
            if (goNextBattleInvites.Count == 0)
                return;
            tellLocalPlayer<RemoveAllGoBattleInvite>();
            goNextBattleInvites.Clear();
        }

        private void processInvitations()
        {
            // The hero can't go down during a roll, so the time of the invitations stands still.
            if (getTeam()?.isRolling == true)
                invitations.ForEach(static invitation => invitation.startFrame++);
            while (findExpiredInvitation() is { } invitation)
                expire(invitation);
            while (findExpiredInvite() is { } invite)
                expire(invite);
        }

        private FriendInvitation? findExpiredInvitation() =>
            invitations.findFirst(battle.frame, static (entry, frame) => frame.hasExpired(entry.startFrame, entry.duration));

        private GoNextBattleInvite? findExpiredInvite() =>
            goNextBattleInvites.findFirst(battle.frame, static (entry, frame) => frame.hasExpired(entry.startFrame, entry.duration));

        private void expire(FriendInvitation invitation)
        {
            tellLocalPlayer<InviteTimeout>(e => (e.owner, e.invitation) = (getOwner().handle, invitation));
            invitations.Remove(invitation);
        }

        private void expire(GoNextBattleInvite invite)
        {
            tellLocalPlayer<GoBattleInviteTimeOut>(e => e.nextBattleInvite = invite);
            goNextBattleInvites.Remove(invite);
        }

        private static bool tryRemoveAt<T>(List<T> list, int index)
        {
            if ((uint)index >= (uint)list.Count)
                return false;
            list.RemoveAt(index);
            return true;
        }
    }
}
