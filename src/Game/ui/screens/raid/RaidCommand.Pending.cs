namespace game.ui.uidata.raid;

public static partial class RaidCommand
{
    [Pending]
    public static void onRaidInvite(ulong userID) { }

    [Pending]
    public static void onCreateRoom(byte raidType, uint raidID, int playerCount, string password, CharacterDataDetail characterDataDetail) { }

    [Pending]
    public static void onChangeRoomData(int roomID, byte type, int floor) { }
}
