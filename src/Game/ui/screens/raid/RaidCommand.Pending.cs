namespace game.ui.uidata.raid;

public static partial class RaidCommand
{
    [Pending]
    public static void onRaidInvite(ulong userID) { }

    [Pending]
    public static void onCreateRoom(byte raidType, uint raidID, int playerCount, string password, CharacterDataDetail characterDataDetail) { }

    [Pending]
    public static void onChangeRoomData(int roomID, byte type, int floor) { }

    [Pending]
    public static void onSearchRoom(int roomID, string password) { }

    [Pending]
    public static void onLeaveRoom() { }

    [Pending]
    public static void onKickUser(int pos) { }

    [Pending]
    public static void onChangeRoomPwd(string password) { }

    [Pending]
    public static void onSetState(byte newState) { }

    [Pending]
    public static void onQuickStart(byte raidType, uint raidID, int playerCount, CharacterDataDetail characterDataDetail) { }

    [Pending]
    public static void onStartBattle(uint raidID) { }
}
