using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.room;
using brav.vrk.battle.logic.room.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.raid;

/// <summary>
/// The base of the challenge and hunt screens. They start in the lobby, with the list of raids; in a room they show the room's
/// raid and its chat instead.
/// </summary>
public abstract class RaidLobbyScreen(DIFFICULTY_TYPE raidType) : RoomScreen(ChallengeRoomControl.ROOM_SIZE)
{
    private Node m_closeRoom;
    private BaseRaidMenu m_menu;
    private RaidChatBox m_chatBox;

    protected RoomLobby lobby { get; private set; }

    protected abstract BaseRaidDetail detail { get; }

    protected override void Initialize()
    {
        base.Initialize();
        m_closeRoom = Node.OnClick("Close_Button", closeUI);
        m_menu = new BaseRaidMenu(Node.Need("Mission/Menu"));
        m_chatBox = new RaidChatBox(Node.Need("Mission/Detail/TeamChat"));
        lobby = new RoomLobby(Node.Need("Team/Lobby/EnterRoom"), doCreateRoom, doQuickJoin, doJoinRoom);

        takeEvent<QuickStartEvent>(e => onEntryAnswered(e.code));
        takeEvent<SearchRoomEvent>(e =>
        {
            toastSearchFailure(e.code);
            hideShade();
        });
        registerChatEvents();
    }

    protected override void ShowImp()
    {
        base.ShowImp();
        enterLobby(isFirst: true);
        if (args is true)
            awaitRoom(); // A player who closed the screen now would still join.
    }

    protected abstract RaidDetailData[] getRaids();

    protected abstract void toastSearchFailure(int code);

    /// <param name="isFirst">Selects the hardest raid that is unlocked.</param>
    protected virtual void enterLobby(bool isFirst)
    {
        roomPanel.hide();
        m_chatBox.hide();
        detail.hide();
        lobby.show();
        m_menu.show(getRaids(), isFirst);
        m_closeRoom.Active = true;
        showRoles();
    }

    /// <summary>Leaves the lobby for the view of one raid.</summary>
    protected virtual void showDetail(RaidDetailData raid)
    {
        lobby.hide();
        m_menu.hide();
        m_closeRoom.Active = false;
        detail.show(raid);
    }

    protected override void enterRoom()
    {
        var room = rooms.getRoomDetailData()!;
        if (room.instanceType != (byte)raidType)
        {
            // A room's number doesn't tell its kind, so a search can end in a room that another screen shows.
            closeUI();
            openFor(room.instanceType);
            LocalPlayer.character!.roomCtrl.fireJoinRoomEvent();
            return;
        }

        showDetail(rooms.getRaidDetailData(room.instanceType, (uint)room.instanceID, singleMode: false)!);
        m_chatBox.show(LocalPlayer.hero!);
        base.enterRoom();
    }

    protected override void onRoomLeft() => enterLobby(isFirst: false);

    protected override LangText? describeJoinRefusal(int code) => code switch
    {
        NO_SUCH_ROOM => RoomStringTable.JoinRoomFail,
        WRONG_PASSWORD => RoomStringTable.RoomPasswordError,
        RAID_CLOSED => RoomStringTable.HuntIsOff,
        _ => null,
    };

    protected override void checkEnterBattle() => startBattle();

    /// <summary>Passes the id of the selected raid on, or asks the player to select one.</summary>
    protected void withSelectedRaid(Action<uint> use)
    {
        var raidID = m_menu.getSelecteRaidID();
        if (raidID != 0)
            use(raidID);
        else
            Toast.middle(RoomStringTable.SelectBattle);
    }

    private static CharacterDataDetail describeHero() => CharacterDataDetail.convertFrom(LocalPlayer.hero!);

    private void doCreateRoom() => withSelectedRaid(raidID =>
    {
        RaidCommand.onCreateRoom((byte)raidType, raidID, ChallengeRoomControl.PLAYER_COUNT, password: "", describeHero());
        awaitRoom();
    });

    private void doQuickJoin() => withSelectedRaid(raidID =>
    {
        RaidCommand.onQuickStart((byte)raidType, raidID, ChallengeRoomControl.PLAYER_COUNT, describeHero());
        awaitRoom();
    });

    private void doJoinRoom(int roomID, string password)
    {
        RaidCommand.onSearchRoom(roomID, password);
        awaitRoom();
    }

    private void registerChatEvents()
    {
        registerEvent<RoomChatEvent>(updateChatBox);
        registerEvent<ReceiveNewChatEvent>(e =>
        {
            if (e.newChatInfo is { type: (byte)CHAT_CHANNEL_TYPE.CCT_ROOM } info)
                m_chatBox.receiveNewChatInfo(info);
        });
        registerEvent<SelectSlotEvent>(e =>
        {
            if (LocalPlayer.isHero(e.context.handle))
                m_chatBox.selectItem(e.context.selectedSlot, e.context.item, e.context.showTip);
        });
        registerEvent<ShareItemEvent>(e =>
        {
            if (LocalPlayer.isHero(e.handle))
                m_chatBox.addItem();
        });
    }

    private void updateChatBox(RoomChatEvent e)
    {
        if (!e.isAdd)
            m_chatBox.deleteOldMessage();
        else if (rooms.getChatContentByindex(e.chatContentIndex) is { } line)
            m_chatBox.addMessage(line);
    }
}
