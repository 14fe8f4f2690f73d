using static ProtoC.BATTLEFIELD_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Invites a player from the camp into a team room or a running raid. Accepting is an ordinary request to follow.</summary>
[Conversation]
public static class BattleInvitationConversation
{
    public static P_BC_InviteBattle_Ack Invite(Seat seat, P_CB_InviteBattle_Req request)
    {
        var (host, inviter) = (seat.Host, seat.Player);
        var guest = host.Game.FindInCamp(request.userID) ?? throw new Refusal();
        Refusal.Unless(HasPlace(host));
        var isTeamRoom = host.Type == BFT_TEAMROOM;
        InviterIDsOf(guest).Add(inviter.ID);
        guest.Send(new P_BC_InvitedBattle_Ntf
        {
            userID = (uint)inviter.ID,
            nickname = inviter.Nickname,
            battleID = host.ID,
            server = host.Game.Address,
            instanceType = host.Param.difficulty,
            floor = (int)host.Param.floor,
            raidID = isTeamRoom ? host.Param.body.teamRoom.raidID : host.Param.body.raid.raidID,
            subID = isTeamRoom ? request.subID : host.Param.body.raid.level,
        });
        return new();
    }

    public static void Refuse(Player player, P_CB_RefuseInviteBattle_Ntf refusal)
    {
        var wasInvited = InviterIDsOf(player).Remove((int)refusal.userID);
        if (!wasInvited)
            return;
        var notice = new P_BC_RefusedInviteBattle_Ntf { userID = (uint)player.ID, nickname = player.Nickname, reason = refusal.reason };
        player.Game.FindUser(refusal.userID)?.Send(notice);
    }

    /// <summary>Clients ignore invitations into other kinds of battle, so those are refused instead of being reported as sent.</summary>
    private static bool HasPlace(BattleHost host) => host.Type switch
    {
        BFT_TEAMROOM => new TeamRoom(host).HasPlace,
        BFT_TEAMRAID => new RaidTeam(host).HasPlace,
        _ => false,
    };

    private static HashSet<int> InviterIDsOf(Player guest) => guest.Connection!.Memory<Invitations>().InviterIDs;

    private sealed class Invitations
    {
        public HashSet<int> InviterIDs { get; } = [];
    }
}
