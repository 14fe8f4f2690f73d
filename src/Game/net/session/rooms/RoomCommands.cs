using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.room;
using brav.vrk.battle.logic.room.e;
using static brav.vrk.battle.logic.room.ChallengeRoomControl;

namespace brav.vrk.battle.logic.net.command;

/// <summary>A request about a room in the camp.</summary>
public abstract class RoomCommand : SessionCommand
{
    protected static ChallengeRoomControl rooms => character!.challengeRoomControl;

    /// <summary>The room screens show the outcome. Commands whose refusal none of them shows override this.</summary>
    protected override bool expectsRefusal(int code) => true;

    protected static void raise<T>(int code) where T : RoomAnswerEvent, new() => EventModule.raise<T>(e => e.code = code);

    protected static void raise<T>(int code, BattleUnit hero) where T : HeroRoomAnswerEvent, new() =>
        EventModule.raise<T>(e => (e.code, e.handle) = (code, hero.handle));

    /// <summary>Handles the answer if the player has a hero by then, and fails otherwise.</summary>
    protected void onAnswer<T>(Action<T, BattleUnit> handler) where T : Packable, new() => onAnswer<T>(answer =>
    {
        if (character != null && BattleModule.getInstance().getBattle()?.playerControl.getLocalPlayerBattleUnit() is { } hero)
            handler(answer, hero);
        else
            finish(false);
    });
}

public sealed class CreateRoomCommand(int playerCount, uint raidID, byte raidType, string password, CharacterDataDetail looks) : RoomCommand
{
    public override void start()
    {
        session.sendCreateRoomReq(raidType, raidID, playerCount, password, looks);
        onAnswer<P_SC_CreateRoom_Ack>((ack, hero) =>
        {
            if (ack.code == 0)
                rooms.createRoom(ack.room);
            raise<CreateRoomEvent>(ack.code, hero);
            finish(ack.code == 0);
        });
    }
}

/// <summary>Lets the server find a room for the raid, or make one.</summary>
public sealed class QuickStartCommand(byte raidType, uint raidID, int playerCount, CharacterDataDetail looks) : RoomCommand
{
    public override void start()
    {
        session.sendQuickStartReq(raidType, raidID, playerCount, looks);
        onAnswer<P_SC_QuickStart_Ack>((ack, _) =>
        {
            if (ack.code == 0)
                rooms.joinRoom(ack.room);
            raise<QuickStartEvent>(ack.code);
            finish(ack.code == 0);
        });
    }
}

/// <summary>Looks a room up, and joins it if the character may enter its raid.</summary>
public sealed class SearchRoomCommand(int roomID, string password, JOIN_TYPE joinType) : RoomCommand
{
    public override void start()
    {
        session.sendSearchRoomReq(roomID, password);
        onAnswer<P_SC_SearchRoom_Ack>((ack, hero) =>
        {
            if (ack.code != 0)
                raise<SearchRoomEvent>(ack.code);
            else if (rooms.checkConditions(ack.room.instanceType, (uint)ack.room.instanceID))
                CommandModule.getInstance().addCommand(new JoinRoomCommand(roomID, password, CharacterDataDetail.convertFrom(hero), joinType));
            else
                raise<SearchRoomEvent>(SearchRoomEvent.NOT_OPEN);
            finish(ack.code == 0);
        });
    }
}

public sealed class JoinRoomCommand(int roomID, string password, CharacterDataDetail looks, JOIN_TYPE joinType) : RoomCommand
{
    public override void start()
    {
        session.sendJoinRoomReq(roomID, password, looks, (byte)joinType);
        onAnswer<P_SC_JoinRoom_Ack>((ack, _) =>
        {
            var hasJoined = ack.code == 0;
            EventModule.raise<OpenTeamRoomEvent>(e => (e.code, e.difficult) = (ack.code, hasJoined ? ack.room.instanceType : -1));
            if (hasJoined)
                rooms.joinRoom(ack.room);
            raise<JoinRoomEvent>(ack.code);
            finish(hasJoined);
        });
    }
}

/// <summary>Sends nothing while the player is on the way into the room's battle.</summary>
public sealed class LeaveRoomCommand : RoomCommand
{
    /// <summary>If the battle can't be joined after all, the player still has to get out of the room's screen.</summary>
    private static bool isDeparting => rooms.isBattleStart() && (rooms.hasRoom() || BattleModule.getInstance().isFollowing());

    public override void start()
    {
        if (character == null || isDeparting)
        {
            finish(true);
            return;
        }

        session.sendLeaveRoomReq();
        onAnswer<P_SC_LeaveRoom_Ack>((ack, hero) =>
        {
            if (ack.code == 0)
                rooms.leaveRoom();
            if (ack.code == 0 || !isDeparting)
                raise<LeaveRoomEvent>(ack.code, hero);
            finish(ack.code == 0);
        });
    }
}

/// <param name="pos">The member's index in the room.</param>
public sealed class KickUserCommand(int pos) : RoomCommand
{
    protected override bool expectsRefusal(int code) => false;

    public override void start()
    {
        session.sendKickUserReq(pos);
        onAnswer<P_SC_KickUser_Ack>((ack, hero) =>
        {
            raise<DoKickUserEvent>(ack.code, hero);
            finish(ack.code == 0);
        });
    }
}

/// <summary>Chooses the room's floor. The result arrives as a room update, so the answer's code doesn't matter.</summary>
public sealed class ChangeRoomDataCommand(int roomID, byte difficulty, int floor) : RoomCommand
{
    public override void start()
    {
        session.changeRoomData(roomID, difficulty, floor);
        onAnswer<P_SC_ChangeRoomData_Ack>(_ => finish(true));
    }
}

public sealed class ChangeRoomPasswordCommand(string password) : RoomCommand
{
    protected override bool expectsRefusal(int code) => false;

    public override void start()
    {
        session.sendChangePasswordReq(password);
        onAnswer<P_SC_ChangePassWord_Ack>((ack, _) => finish(ack.code == 0));
    }
}

/// <param name="state">A <see cref="ROOMSTATE"/>.</param>
public sealed class ChangeStateCommand(byte state) : RoomCommand
{
    /// <summary>The owner may have started meanwhile. The player goes along then.</summary>
    protected override bool expectsRefusal(int code) => character?.challengeRoomControl.isBattleStart() == true;

    public override void start()
    {
        session.sendChangeStateReq(state);
        onAnswer<P_SC_SetStateRoom_Ack>((ack, _) => finish(ack.code == 0));
    }
}

public sealed class StartBattleCommand : RoomCommand
{
    public override void start()
    {
        session.sendStartBattleReq();
        onAnswer<P_SC_StartBattle_Ack>((ack, hero) =>
        {
            if (ack.code == 0)
                rooms.startBattle();
            else
                raise<StartBattleEvent>(ack.code, hero);
            finish(ack.code == 0);
        });
    }
}

/// <summary>Invites a player into the room. The outcome is only a toast.</summary>
public sealed class RaidInviteCommand(ulong accountID) : SessionCommand
{
    public override void start()
    {
        session.sendRaidInvite(accountID);
        var roundTrip = RoundTrip.start();
        onAnswer<P_SC_InviteFriendJoinRoom_Ack>(ack =>
        {
            debuger.log("邀请结果：{0}", ack.code);
            var text = ack.code == 0 ? $"{CommonStringTable.InviteSuccess}" : $"{CommonStringTable.InviteFail}{ack.code}";
            ToastModule.getInstance().show(text, ToastLocation.Low, ToastLength.Long);
            if (ack.code == 0 && BattleModule.getInstance().getBattle()?.frame.isValidateMode() == false)
                CommandModule.getInstance().addCommand(ReportDelayDataUtils.RoomInviteReq(accountID, roundTrip.half));
            finish(true);
        });
    }
}
