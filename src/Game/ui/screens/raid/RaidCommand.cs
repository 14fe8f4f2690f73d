using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.room;

namespace game.ui.uidata.raid;

/// <summary>Queues the requests about rooms. Their answers come back as events.</summary>
public static class RaidCommand
{
    public static void onCreateRoom(byte raidType, uint raidID, int playerCount, string password, CharacterDataDetail characterDataDetail) =>
        queue(new CreateRoomCommand(playerCount, raidID, raidType, password, characterDataDetail));

    public static void onQuickStart(byte raidType, uint raidID, int playerCount, CharacterDataDetail characterDataDetail) =>
        queue(new QuickStartCommand(raidType, raidID, playerCount, characterDataDetail));

    public static void onSearchRoom(int roomID, string password) =>
        queue(new SearchRoomCommand(roomID, password, ChallengeRoomControl.JOIN_TYPE.SEARCH));

    public static void onLeaveRoom() => queue(new LeaveRoomCommand());

    public static void onKickUser(int pos) => queue(new KickUserCommand(pos));

    public static void onChangeRoomPwd(string password) => queue(new ChangeRoomPasswordCommand(password));

    public static void onStartBattle(uint raidID) => queue(new StartBattleCommand(raidID));

    public static void onSetState(byte newState) => queue(new ChangeStateCommand(newState));

    public static void onRaidInvite(ulong accountID) => queue(new RaidInviteCommand(accountID));

    public static void onChangeRoomData(int roomID, byte type, int floor) => queue(new ChangeRoomDataCommand(roomID, type, floor));

    private static void queue(Command command) => CommandModule.getInstance().addCommand(command);
}
