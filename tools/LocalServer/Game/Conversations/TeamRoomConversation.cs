using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using static ProtoC.Action.BODY;
using static ProtoC.BATTLEFIELD_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>The battles in which teams gather for raids: finding one, its owner, who is ready, and kicks.</summary>
[Conversation]
public static class TeamRoomConversation
{
    public static P_BC_QuickJoinBattle_Ack QuickJoin(Player player, P_CB_QuickJoinBattle_Req request)
    {
        Refusal.Unless(player.MayEnterRaid((uint)request.raidID));
        var found = player.Game.Battles.Open.FirstOrDefault(host =>
            host.Type == BFT_TEAMROOM && host.Param.body.teamRoom.raidID == request.raidID
            && host != player.Seat?.Host && new TeamRoom(host).HasPlace);
        Refusal.If(found == null, QuickJoinMPRaidBattleCommand.NO_ROOM);
        return new() { battleID = found.ID, address = player.Game.Address };
    }

    /// <summary>Only answers whether the captain's next room is still open; the client then follows by itself.</summary>
    public static P_SC_JoinWaitRoom_Ack JoinWaitRoom(Player player, P_CS_JoinWaitRoom_Req request)
    {
        Refusal.Unless(player.Game.Battles.Find(request.battleID) is { Type: BFT_TEAMROOM } host && new TeamRoom(host).HasPlace);
        return new();
    }

    public static P_BC_GetBattleData_Ack Describe(Seat seat, P_CB_GetBattleData_Req _)
    {
        var room = RoomOf(seat);
        room.EnsureOwner();
        return new() { roomOwner = room.OwnerID, roomState = room.Describe() };
    }

    public static P_BC_ChangeBattleRoomState_Ack SetState(Seat seat, P_CB_ChangeBattleRoomState_Req request)
    {
        RoomOf(seat).SetReady(seat.Player, request.state);
        return new();
    }

    public static void Kick(Seat seat, P_CB_MPRaidKickUser_Req request)
    {
        var host = seat.Host;
        var member = host.Visitors.FirstOrDefault(visitor => visitor.ID == request.kickUserID && visitor.Journey.battleID == host.ID);
        Refusal.If(RoomOf(seat).OwnerID != seat.Player.ID || member == null || member == seat.Player);
        if (member.Seat?.Host == host)
        {
            member.Send(new P_BC_MPRaidKickUser_Ntf { kickUserID = member.ID });
            return;
        }

        // A member without a connection can't go home by itself, and its hero would keep the team from starting.
        host.Evict(member);
        member.Journey.MoveTo("");
    }

    /// <summary>A new room would start with the first level, which its owner has usually just passed.</summary>
    public static void SuggestLevel(HeroReady ready)
    {
        var (seat, player) = (ready.Seat, ready.Seat.Player);
        if (ready.IsJoining && seat.Host.Type == BFT_TEAMROOM && new TeamRoom(seat.Host).OwnerID == player.ID)
            seat.Act(ActionType.AT_MPR_SELECT_LEVEL, new MPRRaidSelectLevel { level = player.NextRaidLevel((uint)seat.Host.Param.body.teamRoom.raidID) });
    }

    /// <summary>The members' clients follow by themselves. One that ends before that brings its player to the raid later.</summary>
    public static void NoteDeparture(BattleCreated created)
    {
        if (created.Player.Seat is not { Host: var host } seat || !TeamRoom.IsDeparture(seat, created.Host))
            return;
        new TeamRoom(host).Raid = created.Host;
        foreach (var member in host.Visitors.Where(visitor => visitor.Journey.battleID == host.ID && visitor.Journey.nextID == ""))
            created.Host.Expect(member);
    }

    /// <summary>Sends a guest who was still on the way when the team left after it.</summary>
    public static void FollowTeam(HeroReady ready)
    {
        var seat = ready.Seat;
        if (ready.IsJoining && seat.Host.Type == BFT_TEAMROOM && new TeamRoom(seat.Host).Raid is { } raid)
            seat.LeaveFor(raid, LeaveKind.WholeTeam, BattleReason.GO_NEXT, leaveTeam: false);
    }

    public static void DropMember(SeatLeft left)
    {
        if (left.Seat.Host.Type != BFT_TEAMROOM || new TeamRoom(left.Seat.Host) is not { HasLeft: false } room)
            return;
        room.SetReady(left.Seat.Player, false);
        room.EnsureOwner();
    }

    private static TeamRoom RoomOf(Seat seat) => seat.Host.Type == BFT_TEAMROOM ? new TeamRoom(seat.Host) : throw new Refusal();
}
