using brav.vrk.account;
using brav.vrk.battle.logic.room.e;

namespace brav.vrk.battle.logic.room;

/// <summary>The client's copy of the room that the character waits in.</summary>
public sealed class RoomControl
{
    private const int FIRST_INDEX = 1;

    /// <summary>The server has announced the room's battle, so the room can't be left any more.</summary>
    public bool isBattleStart;

    /// <summary>The updates that haven't been applied yet, by index.</summary>
    private readonly List<RoomData> m_updateRoomData = [];

    private RoomData m_current = RoomData.INVALID;

    private static Account? account => GameDataCenter.getInstance().currentAccount;

    private List<RoomCharacterData> members => m_current.roomDetailData?.charList ?? [];

    public bool hasRoom() => m_current != RoomData.INVALID;

    public RoomData getCurrent() => m_current;

    /// <summary>Does nothing while the character is in a room.</summary>
    public void createRoom(RoomDetailData room)
    {
        if (!hasRoom())
            enterRoom(room);
    }

    /// <inheritdoc cref="createRoom"/>
    public void joinRoom(RoomDetailData room) => createRoom(room);

    public void enterRoom(RoomDetailData room) => (m_current, isBattleStart) = (new RoomData(FIRST_INDEX, room), false);

    public void clearRoom()
    {
        m_updateRoomData.Clear();
        m_current = RoomData.INVALID;
    }

    public void leaveRoom()
    {
        clearRoom();
        GameDataCenter.getInstance().mode = PlayMode.Classical;
    }

    public void updatePassword(string password) => m_current.roomDetailData?.passWord = password;

    public bool checkShouldUpdate(RoomDetailData room) => m_current.roomDetailData?.roomID == room.roomID;

    /// <summary>Applies the earliest waiting update, and those that follow it without a gap.</summary>
    public void updateRoomData(int index, RoomDetailData room)
    {
        if (!checkShouldUpdate(room))
        {
            debuger.warning("skip room update info");
            return;
        }

        m_updateRoomData.Insert(m_updateRoomData.FindLastIndex(waiting => waiting.index <= index) + 1, new RoomData(index, room));
        do
        {
            var next = m_updateRoomData[0];
            m_updateRoomData.RemoveAt(0);
            apply(next);
        }
        while (m_updateRoomData is [var following, ..] && following.index == m_current.index + 1);
    }

    public RoomCharacterData? findRoomCharacterData(int userID) => members.Find(member => member.charData.userID == userID);

    public RoomCharacterData? findRoomOwner() => members.Find(static member => member.roomOwner);

    public bool islocalPlayerRoomOwner() => findRoomOwner() is { } owner && owner.charData.userID == account?.userID;

    public bool isRoomReady() => hasRoom() && members.TrueForAll(static member => member.isReady);

    /// <summary>Whether enough members belong to the player's guild for the guild's hunting reward.</summary>
    public bool isSameGuild()
    {
        // A guild has two names. Whichever the server lists, the player's own entry has the same one as the others.
        var guildName = findRoomCharacterData(account?.userID ?? 0)?.charData.guildName.ToString();
        var needed = GlobalConfigReader.getInstance().guild_hunterReward_member_count_condition;
        return !string.IsNullOrEmpty(guildName) && members.Count(member => member.charData.guildName.ToString() == guildName) >= needed;
    }

    /// <summary>Makes a screen that was opened after the join show the room.</summary>
    public void fireJoinRoomEvent() => EventModule.raise<JoinRoomEvent>(e => e.code = 0);

    private void apply(RoomData update)
    {
        var listed = update.roomDetailData!.charList;
        if (listed.Exists(member => member.charData.userID == account?.userID))
        {
            updateRoomDataDetail(update);
            return;
        }

        leaveRoom();
        if (listed.Count == 0)
            EventModule.raise<RoomBrokenEvent>();
        else
            EventModule.raise<BeKickedEvent>();
    }

    private void updateRoomDataDetail(RoomData update)
    {
        var room = update.roomDetailData!;
        var hasNewPassword = m_current.roomDetailData!.passWord != room.passWord;
        m_current = update;
        if (hasNewPassword)
            EventModule.raise<ChangePasswordEvent>(e => e.code = 0);
        GameDataCenter.getInstance().mode = PlayMode.Team;
        EventModule.raise<ChangeRoomDataEvent>(e => (e.difficult, e.floor) = (room.instanceType, room.instanceID));
        EventModule.raise<UpdateRoomEvent>();
        EventModule.raise<AfterUpdateRoomEvent>();
    }
}
