namespace LocalServer.Game.Conversations;

/// <summary>Invitations of a player in the camp into another player's battle. Whoever accepts just follows.</summary>
[Conversation]
public static class BattleInvitationConversation
{
    public static P_BC_InviteBattle_Ack Invite(Seat seat, P_CB_InviteBattle_Req request)
    {
        var (host, inviter) = (seat.Host, seat.Player);
        var guest = host.Game.FindInCamp(request.userID) ?? throw new Refusal();
        var isTeamRoom = host.Type == BATTLEFIELD_TYPE.BFT_TEAMROOM;
        Refusal.If(host.Type == BATTLEFIELD_TYPE.BFT_LOBBY || (isTeamRoom && !new TeamRoom(host).HasPlace));
        InviterIDsOf(guest).Add(inviter.ID);
        guest.Send(new P_BC_InvitedBattle_Ntf
        {
            userID = (uint)inviter.ID,
            nickname = inviter.Nickname,
            battleID = host.ID,
            server = host.Game.Address,
            instanceType = host.Param.difficulty,
            floor = (int)host.Param.floor,
            raidID = isTeamRoom ? host.Param.body.teamRoom.raidID : request.raidID,
            subID = request.subID,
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

    private static HashSet<int> InviterIDsOf(Player guest) => guest.Connection!.Memory<Invitations>().InviterIDs;

    private sealed class Invitations
    {
        public HashSet<int> InviterIDs { get; } = [];
    }
}
