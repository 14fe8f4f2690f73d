using brav.vrk.account;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.room.e;
using brav.vrk.room;

namespace brav.vrk.battle.logic.room;

/// <summary>The state behind the room screens: the current room, its members' appearance, its chat and the available raids.</summary>
public sealed partial class ChallengeRoomControl(RoomControl roomControl, Character owner)
{
    public const int PLAYER_COUNT = 3;
    public const int NORMAL_PLAYER_COUNT = 2;
    public const int ROOM_SIZE = 3;

    /// <summary>The local player first.</summary>
    private readonly RoomRoleData[] m_roleDatas = [.. Enumerable.Range(0, ROOM_SIZE).Select(_ => new RoomRoleData())];

    private static Account? account => GameDataCenter.getInstance().currentAccount;

    private static BattleUnit? hero => BattleModule.getInstance().getBattle()?.playerControl.getLocalPlayerBattleUnit();

    public void createRoom(RoomDetailData room)
    {
        m_roomChatContent.Clear();
        roomControl.createRoom(room);
    }

    public void joinRoom(RoomDetailData room)
    {
        m_roomChatContent.Clear();
        roomControl.joinRoom(room);
    }

    public void leaveRoom()
    {
        m_roomChatContent.Clear();
        roomControl.leaveRoom();
    }

    public void clearRoom()
    {
        m_roomChatContent.Clear();
        roomControl.clearRoom();
    }

    public bool hasRoom() => roomControl.hasRoom();

    public RoomDetailData? getRoomDetailData() => roomControl.getCurrent().roomDetailData;

    public RoomCharacterData? getRoomOwner() => roomControl.findRoomOwner();

    public bool isRoomOwner() => roomControl.islocalPlayerRoomOwner();

    public bool isAllReady() => roomControl.isRoomReady();

    public bool isSameGuild() => roomControl.isSameGuild();

    /// <summary>Returns the local member's <see cref="ROOMSTATE"/>, or 0 outside a room.</summary>
    public byte getLocalState() => roomControl.findRoomCharacterData(account?.userID ?? 0)?.state ?? 0;

    public void receiveStartBattle() => roomControl.isBattleStart = true;

    public bool isBattleStart() => roomControl.isBattleStart;

    /// <summary>The owner leaves the camp for the room's raid, and names the members as its team.</summary>
    public void startBattle()
    {
        if (getRoomDetailData() is not { } room
            || getRaidDetailData(room.instanceType, (uint)room.instanceID, singleMode: false) is not { } raid)
            return;

        var team = GameDataCenter.getInstance().g_roomChars;
        team.AddRange(room.charList.Select(static member => member.charData.userID));
        createChallengeBattle((byte)raid.difficulty, raid.raidID);

        // The request has its own copy by now. Left filled, the list would name this team in every later departure.
        team.Clear();
        roomControl.clearRoom();
    }

    /// <summary>A member follows the owner into the room's battle.</summary>
    public void enterBattle(string battleID, string server)
    {
        if (getRoomOwner()?.charData.userID is { } ownerID)
        {
            BattleModule.getInstance().g_nextFriendID = (ulong)ownerID;
            Cmd_Frame.unitLeaveBattle.inviteBattle(leaveTeam: false, (uint)ownerID, server, battleID);
        }
        roomControl.clearRoom();
    }

    public RoomRoleData getRoleData(int index) => m_roleDatas[index];

    /// <summary>Reloads the appearance of the local hero and the other members.</summary>
    public void updateRoleData()
    {
        if (hero is not { } local)
            return;
        foreach (var role in m_roleDatas)
            role.resetData();
        m_roleDatas[0].setData(local);

        var others = getRoomDetailData()?.charList.FindAll(member => member.charData.userID != account?.userID) ?? [];
        foreach (var (role, member) in m_roleDatas.Skip(1).Zip(others))
            role.setData(member.charData);
    }

    [RegisterEvent(typeof(UpdateRoomEvent))]
    public sealed class onUpdateRoomEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var rooms = GameDataCenter.getInstance().currentCharacter?.challengeRoomControl;
            if ((DIFFICULTY_TYPE?)rooms?.getRoomDetailData()?.instanceType is DIFFICULTY_TYPE.DT_HUNT or DIFFICULTY_TYPE.DT_CHALLENGE)
                rooms!.updateRoleData();
        }
    }
}
