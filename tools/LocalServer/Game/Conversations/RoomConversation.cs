/*
 * Runs the rooms from creation or joining to departure, on a registry that lives in the game's
 * memory. Members enter through one helper that also describes the room for the answer. While a
 * room's start time is null, its members can change it; Start sets that time, which closes the
 * room to further changes. The owner's new battle then triggers Depart, which sends the other
 * members after it and closes the room. A room whose battle doesn't come in time is dissolved by
 * the clock tick.
 */
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.room;
using brav.vrk.battle.logic.room.etc;
using static ProtoC.DIFFICULTY_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>The rooms in the camp, from their creation until their members leave for the battle.</summary>
[Conversation]
public static class RoomConversation
{
    // Codes of the answers to a search and a join. The team screen reads 2 as "full", the others as "wrong password".
    private const int WrongPassword = 2;
    private const int TeamIsFull = 2;
    /// <summary>
    /// Answers a player who doesn't meet the conditions of the hunt or challenge, or who names one
    /// that doesn't exist.
    /// </summary>
    private const int RaidLocked = 4;

    // Codes of the answer to leaving.
    private const int StillReady = 1;
    private const int NotInRoom = 2;

    private const int MaxPasswordLength = 16;

    /// <summary>Seconds that the owner has to create the battle after the start.</summary>
    private const int StartTimeout = 15;

    public static P_SC_CreateRoom_Ack Create(Player player, P_CS_CreateRoom_Req request)
    {
        Refusal.If(request.password.Length > MaxPasswordLength);
        // The wish is checked before a room is created, so a refusal leaves no empty room in the
        // registry.
        CheckWish(player, request.instanceType, request.instanceID, request.maxCount);
        var room = RoomsOf(player).Create((DIFFICULTY_TYPE)request.instanceType, request.instanceID, request.maxCount);
        room.Password = request.password;
        return new() { room = Enter(room, player, request.charData) };
    }

    /// <summary>Joins the oldest room of the raid that has a free place and no password, or else makes one.</summary>
    public static P_SC_QuickStart_Ack QuickStart(Player player, P_CS_QuickStart_Req request)
    {
        CheckWish(player, request.instanceType, request.instanceID, request.maxCount);
        var wish = (Type: (DIFFICULTY_TYPE)request.instanceType, request.instanceID, request.maxCount);
        // The type, instance and size must all equal the wish, so a request for three places never
        // lands in a room for four. A room that already holds the player is passed over.
        var room = RoomsOf(player).All.FirstOrDefault(open =>
            (open.Type, open.InstanceID, open.Size) == wish && open is { HasPlace: true, Password: "" } && open.Find(player) == null);
        return new() { room = Enter(room ?? RoomsOf(player).Create(wish.Type, wish.instanceID, wish.maxCount), player, request.charData) };
    }

    public static P_SC_SearchRoom_Ack Search(Player player, P_CS_SearchRoom_Req request)
    {
        var room = RoomsOf(player).Find(request.roomID) ?? throw new Refusal();
        // The password is compared before anything is described, so a wrong one reveals only that
        // the room exists.
        Refusal.If(room.Password != request.password, WrongPassword);
        return new() { room = room.Describe() };
    }

    public static P_SC_JoinRoom_Ack Join(Player player, P_CS_JoinRoom_Req request)
    {
        var room = RoomsOf(player).Find(request.roomID) ?? throw new Refusal();
        Refusal.If(!player.IsInCamp() || room.Find(player) != null);
        // The code depends on the kind of room because 2 has two meanings. A wrong password gives
        // 2 for a raid but the general failure for an adventure, and a full room gives the
        // reverse.
        Refusal.If(room.Password != request.password, room.IsAdventure ? Refusal.Failed : WrongPassword);
        Refusal.Unless(room.HasPlace, room.IsAdventure ? TeamIsFull : Refusal.Failed);
        Refusal.Unless(MayEnter(player, room.Type, room.InstanceID), RaidLocked);
        return new() { room = Enter(room, player, request.charData) };
    }

    public static P_SC_LeaveRoom_Ack Leave(Player player, P_CS_LeaveRoom_Req _)
    {
        var room = RoomsOf(player).Find(player) ?? throw new Refusal(NotInRoom);
        // A member who is ready has to withdraw that through SetState before leaving. The owner
        // may leave at any time.
        Refusal.If(room.Owner != player && room.Find(player)!.IsReady, StillReady);
        RoomsOf(player).Leave(player, isToldToPlayer: false);
        return new();
    }

    public static P_SC_KickUser_Ack Kick(Player player, P_CS_KickUser_Req request)
    {
        // The owner is taken to be the first member, so skipping one entry keeps the owner from
        // kicking itself. An index that matches nobody else is refused.
        var member = OwnedRoom(player).Members.Skip(1).FirstOrDefault(member => member.Index == request.index) ?? throw new Refusal();
        member.Player.Send(new P_SC_KickUser_Ntf());
        RoomsOf(player).Leave(member.Player, isToldToPlayer: true);
        return new();
    }

    public static P_SC_ChangePassWord_Ack ChangePassword(Player player, P_CS_ChangePassWord_Req request)
    {
        Refusal.If(request.password.Length > MaxPasswordLength);
        // Passing through OwnedRoom means the password can't change once the battle has been
        // started.
        var room = OwnedRoom(player);
        room.Password = request.password;
        room.Announce();
        return new();
    }

    public static P_SC_SetStateRoom_Ack SetState(Player player, P_CS_SetStateRoom_Req request)
    {
        var room = WaitingRoom(player);
        // Any state other than RS_READY counts as not ready, so unknown values withdraw the
        // readiness.
        room.Find(player)!.IsReady = (ROOMSTATE)request.state == ROOMSTATE.RS_READY;
        room.Announce();
        return new();
    }

    /// <summary>Only the owner chooses the floor. A member's client asks too when it opens the choice, and needs the update to show it.</summary>
    public static P_SC_ChangeRoomData_Ack ChooseFloor(Player player, P_CS_ChangeRoomData_Req request)
    {
        var room = WaitingRoom(player);
        // The request is checked for members too, although only the owner's values are stored.
        Refusal.Unless(room.ID == request.roomID && room.IsAdventure && FloorInfoReader.getInstance().isAdventure(request.instanceType));
        if (room.Owner == player)
            (room.Type, room.InstanceID) = ((DIFFICULTY_TYPE)request.instanceType, request.instanceID);
        room.Announce();
        return new();
    }

    public static P_SC_InviteFriendJoinRoom_Ack Invite(Player player, P_CS_InviteFriendJoinRoom_Req request)
    {
        var room = WaitingRoom(player);
        var guest = player.Game.FindInCamp(request.userID) ?? throw new Refusal();
        Refusal.Unless(room.HasPlace && room.Find(guest) == null);
        // The invitation carries the room's password, because Join compares it for invited guests
        // as well.
        guest.Send(new P_SC_InviteFriendJoinRoom_Ntf
        {
            nickname = player.Nickname,
            instanceType = (byte)room.Type,
            instanceID = room.InstanceID,
            password = room.Password,
            roomID = room.ID,
        });
        return new();
    }

    /// <summary>The owner's client creates the battle next, and <see cref="Depart"/> then sends the members after it.</summary>
    public static P_SC_StartBattle_Ack Start(Player player, P_CS_StartBattle_Req _)
    {
        var room = OwnedRoom(player);
        Refusal.Unless(room.IsReady);
        // From here on WaitingRoom refuses, which blocks kicks, invitations and changes of floor,
        // password or readiness. It also starts the time limit that DissolveStalled watches.
        room.StartTime = player.Now;
        foreach (var member in room.Members)
            member.Player.Send(new P_SC_StartBattle_Ntf());
        return new();
    }

    public static void Depart(BattleCreated created)
    {
        var (owner, _, host) = created;
        // Battles are also created without a room, so one that doesn't belong to a started room of
        // this owner, with the same difficulty, is ignored instead of refused.
        if (RoomsOf(owner).Find(owner) is not { StartTime: not null } room || room.Owner != owner || host.Param.difficulty != (byte)room.Type)
            return;
        foreach (var member in room.Members.Skip(1))
        {
            // The battle is told to expect the member before the member is told where to go, so
            // that it knows the arrival.
            host.Expect(member.Player, owner.ID);
            if (member.HasLostRoom)
                BattleEntryConversation.SendAfter(member.Player, new() { battleID = host.ID, inviterUserID = owner.ID, reason = BattleEntryConversation.FollowReason });
            else
                member.Player.Send(new P_SC_RoomEnterBattle_Ntf { battleID = host.ID, server = owner.Game.Address });
        }
        // Raised before the room is closed, so listeners receive it while it is still registered.
        owner.Game.Raise(new RoomDeparted(room));
        RoomsOf(owner).Close(room);
    }

    /// <summary>Leaving the camp or disconnecting also leaves the room, unless the owner has started: then the member comes after the team.</summary>
    public static void DropMember(SeatLeft left)
    {
        var player = left.Seat.Player;
        if (RoomsOf(player).Find(player) is { StartTime: not null } room && room.Owner != player)
            room.Find(player)!.HasLostRoom = true;
        else
            RoomsOf(player).Leave(player, isToldToPlayer: true);
    }

    public static void DissolveStalled(SecondPassed tick)
    {
        var rooms = tick.Game.Memory<RoomRegistry>();
        // A waiting room has no start time, and a comparison with null is false, so it never
        // expires. A room started at 100 survives at 115 and is dissolved from 116. The list is a
        // copy, since dissolving changes the rooms being enumerated.
        foreach (var room in rooms.All.Where(room => tick.Game.Clock.Now - room.StartTime > StartTimeout).ToList())
            rooms.Dissolve(room);
    }

    public static void RouteChat(ChatRouting routing)
    {
        // Other channels, and players without a room, leave the audience as it was.
        if (routing.Channel == CHAT_CHANNEL_TYPE.CCT_ROOM && RoomsOf(routing.Player).Find(routing.Player) is { } room)
            routing.Audience.AddRange(room.Members.Select(member => member.Player.User));
    }

    private static RoomRegistry RoomsOf(Player player) => player.Game.Memory<RoomRegistry>();

    /// <summary>
    /// Having no room and being in one that has started are refused alike, so callers get a room
    /// that can still change.
    /// </summary>
    private static Room WaitingRoom(Player player) => RoomsOf(player).Find(player) is { StartTime: null } room ? room : throw new Refusal();

    /// <summary>
    /// The pattern with var matches whatever WaitingRoom returns, so only the ownership is decided
    /// here; a missing room has already been refused.
    /// </summary>
    private static Room OwnedRoom(Player player) => WaitingRoom(player) is var room && room.Owner == player ? room : throw new Refusal();

    private static RoomDetailData Enter(Room room, Player player, CharacterDataDetail looks)
    {
        RoomsOf(player).Enter(room, player, looks);
        // Described after entering, so the answer includes the player who just came in.
        return room.Describe();
    }

    private static void CheckWish(Player player, byte type, int instanceID, int size)
    {
        Refusal.Unless(player.IsInCamp() && size is > 0 and <= ChallengeRoomControl.ROOM_SIZE);
        Refusal.Unless(MayEnter(player, (DIFFICULTY_TYPE)type, instanceID), RaidLocked);
    }

    /// <summary>
    /// A hunt or challenge needs an existing row whose conditions the player meets; an unknown ID
    /// yields null and therefore false. Other types pass only if they are adventures.
    /// </summary>
    private static bool MayEnter(Player player, DIFFICULTY_TYPE type, int instanceID) => type switch
    {
        DT_HUNT => HuntingInfoReader.getInstance().getItem((uint)instanceID) is { } hunt && player.Meets(hunt.conditions),
        DT_CHALLENGE => ChallengeReader.getInstance().getItem((uint)instanceID) is { } challenge && player.Meets(challenge.conditions),
        _ => FloorInfoReader.getInstance().isAdventure((byte)type),
    };
}
