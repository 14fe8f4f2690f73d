using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.room;

namespace game.ui.uidata.raid;

/// <summary>Queues the requests about rooms. Their answers come back as events.</summary>
public static class RaidCommand
{
    public static void onCreateRoom(
        byte raidType, uint raidID, int playerCount, string password, CharacterDataDetail characterDataDetail) =>
        Requests.send(new CreateRoomCommand(playerCount, raidID, raidType, password, characterDataDetail));

    public static void onQuickStart(byte raidType, uint raidID, int playerCount, CharacterDataDetail characterDataDetail) =>
        Requests.send(new QuickStartCommand(raidType, raidID, playerCount, characterDataDetail));

    public static void onSearchRoom(int roomID, string password) =>
        Requests.send(new SearchRoomCommand(roomID, password, ChallengeRoomControl.JOIN_TYPE.SEARCH));

    public static void onLeaveRoom() => Requests.send(new LeaveRoomCommand());

    public static void onKickUser(int pos) => Requests.send(new KickUserCommand(pos));

    public static void onChangeRoomPwd(string password) => Requests.send(new ChangeRoomPasswordCommand(password));

    public static void onStartBattle() => Requests.send(new StartBattleCommand());

    public static void onSetState(byte newState) => Requests.send(new ChangeStateCommand(newState));

    public static void onRaidInvite(ulong accountID) => Requests.send(new RaidInviteCommand(accountID));

    public static void onChangeRoomData(int roomID, byte type, int floor) =>
        Requests.send(new ChangeRoomDataCommand(roomID, type, floor));
}
