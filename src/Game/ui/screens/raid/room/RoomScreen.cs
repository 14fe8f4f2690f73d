using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.logic.room;
using brav.vrk.battle.logic.room.e;
using brav.vrk.guild.e;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.team;

namespace game.ui.uidata.raid;

/// <summary>The base of the screens that show a room: its panel, the members' figures and the cover that waits for the server.</summary>
public abstract class RoomScreen(int teamSize) : UIBaseData
{
    // Codes of the answers to searching and joining.
    protected const int NO_SUCH_ROOM = 1;
    protected const int WRONG_PASSWORD = 2;
    protected const int RAID_CLOSED = 4;

    // Codes of the answer to leaving.
    private const int STILL_READY = 1;
    private const int NOT_IN_ROOM = 2;

    /// <summary>How long the cover waits for the battle after the start.</summary>
    private const float START_TIMEOUT_SECONDS = 15;

    private readonly RolePreviewData m_rolePreviewData = new();
    private RolePreview[] m_rolePreviews;
    private Node m_shade;
    private Label m_shade_Label;
    private RequestLock m_request;
    private TaskRun? m_startTimeout;

    protected static ChallengeRoomControl rooms => LocalPlayer.character!.challengeRoomControl;

    protected BaseRaidRoom roomPanel { get; private set; }

    /// <summary>Opens the screen for a kind of room. It shows the room once the join has been answered.</summary>
    /// <param name="isJoining">Covers a lobby until then.</param>
    public static void openFor(byte instanceType, bool isJoining = false)
    {
        var ui = UIModule.getInstance();
        switch ((DIFFICULTY_TYPE)instanceType)
        {
            case DIFFICULTY_TYPE.DT_HUNT:
                ui.openOverlay(UIPaths.HUNTER, isJoining);
                break;
            case DIFFICULTY_TYPE.DT_CHALLENGE:
                ui.openOverlay(UIPaths.CHALLENGE, isJoining);
                break;
            default:
                ui.openOverlay(UIPaths.TEAM, new TeamUIData.Param(TeamUIData.SOURCE.NONE, Handle.INVALID));
                break;
        }
    }

    protected override void Initialize()
    {
        roomPanel = new BaseRaidRoom(Node.Need("Team/Room"), teamSize, doClickState);
        m_rolePreviews = [.. Enumerable.Range(0, teamSize).Select(i => new RolePreview(Node.Need($"Rolemodel/3d ({i})/model")))];
        m_shade = Node.Need("Shade");
        m_shade_Label = m_shade.Need<Label>("GameObject");
        m_request = new RequestLock(m_shade);

        takeEvent<UpdateFriendCommand.FinishEvent>(_ => roomPanel.updateFriend());
        takeEvent<UpdateMembersEvent>(_ => roomPanel.onUpdateMembers());
        registerEvent<FinishLoadGuildEvent>(_ => roomPanel.onUpdateMembers());
        takeEvent<SelfKickedOutGuildEvent>(_ => roomPanel.onSelfKickedOutGuild());
        takeHeroEvent<CreateRoomEvent>(onEntryAnswered);
        takeHeroEvent<LeaveRoomEvent>(onLeaveAnswered);
        takeHeroEvent<StartBattleEvent>(_ => hideShade());
        takeEvent<JoinRoomEvent>(e => onJoinAnswered(e.code));
        takeEvent<AfterUpdateRoomEvent>(_ => updateRoomInfo());
    }

    protected override void ShowImp() => hideShade();

    /// <summary>Shows the current room.</summary>
    protected virtual void enterRoom()
    {
        hideShade();
        roomPanel.show();
        updateRoomInfo();
    }

    protected virtual void updateRoomInfo()
    {
        if (rooms.getRoomDetailData() is { } room)
            roomPanel.update(room);
        showRoles();
    }

    /// <summary>The player is no longer in the room.</summary>
    protected abstract void onRoomLeft();

    protected virtual void closeUI() => UIModule.getInstance().withdraw(Node.Name);

    /// <summary>Returns what a refused join tells the player, or null for nothing.</summary>
    protected abstract LangText? describeJoinRefusal(int code);

    /// <summary>The owner has pressed the start button.</summary>
    protected virtual void onOwnerStart()
    {
        if (rooms.isAllReady())
            checkEnterBattle();
        else
            Toast.middle(RoomStringTable.NoOneIsReady);
    }

    /// <summary>Called when everybody is ready. Makes the screen's own checks and starts the battle.</summary>
    protected abstract void checkEnterBattle();

    protected void startBattle()
    {
        RaidCommand.onStartBattle();
        m_shade_Label.Text = BaseRaidStringTable.STARTBATTLE;
        m_shade.Active = true;
        m_startTimeout = Run(giveUpStart());
    }

    /// <summary>Covers the screen until the request that was just queued has ended.</summary>
    protected void awaitRoom()
    {
        m_shade_Label.Text = BaseRaidStringTable.MATCH;
        m_request.hold();
    }

    protected void hideShade()
    {
        m_startTimeout?.Stop();
        m_request.release();
        m_shade.Active = false;
    }

    protected void onEntryAnswered(int code)
    {
        if (code == 0)
            enterRoom();
        else
            hideShade();
    }

    protected void showRoles()
    {
        rooms.updateRoleData();
        foreach (var (index, preview) in m_rolePreviews.Index())
        {
            var role = rooms.getRoleData(index);
            preview.setActive(role.enable);
            if (!role.enable)
                continue;
            m_rolePreviewData.setData(role);
            preview.setData(m_rolePreviewData);
        }
    }

    private void takeHeroEvent<T>(Action<int> handleCode) where T : HeroRoomAnswerEvent => takeEvent<T>(e =>
    {
        if (LocalPlayer.isHero(e.handle))
            handleCode(e.code);
    });

    private void doClickState()
    {
        if (rooms.isRoomOwner())
            onOwnerStart();
        else if (rooms.hasRoom())
            toggleReady();
    }

    private static void toggleReady()
    {
        var isWaiting = (ROOMSTATE)rooms.getLocalState() == ROOMSTATE.RS_ENTER;
        RaidCommand.onSetState((byte)(isWaiting ? ROOMSTATE.RS_READY : ROOMSTATE.RS_ENTER));
    }

    private void onJoinAnswered(int code)
    {
        if (describeJoinRefusal(code) is { } refusal)
            Toast.middle(refusal);
        onEntryAnswered(code);
    }

    private void onLeaveAnswered(int code)
    {
        if (code is not (0 or NOT_IN_ROOM))
        {
            Toast.middle(code == STILL_READY
                ? $"{RoomStringTable.ReadyStateNoExitRoom}"
                : $"{RoomStringTable.CurrentStateNoExitRoom}{code}");
            return;
        }

        // If the server had dropped the room already, the stale copy would block the next one.
        rooms.leaveRoom();
        onRoomLeft();
    }

    private void onRoomLost(LangText reason, ToastLocation location)
    {
        Toast.show(reason, location);
        rooms.leaveRoom(); // A kick is announced before the room's update.
        onRoomLeft();
    }

    /// <summary>The server removes a disconnected member without a notice, so the client drops the room itself.</summary>
    private void onDisconnected()
    {
        Toast.low(RoomStringTable.WiFiErrorOutRoom);
        if (rooms.hasRoom())
            rooms.leaveRoom();
        closeUI();
    }

    /// <summary>
    /// Leaving the camp closes the screen. If it is still here, the server has accepted the start but refused the battle.
    /// </summary>
    private IEnumerator<Wait> giveUpStart()
    {
        yield return Wait.Seconds(START_TIMEOUT_SECONDS);
        m_shade.Active = false;
        if (!rooms.hasRoom())
            onRoomLost(RoomStringTable.RoomHasExpired, ToastLocation.Low);
    }

    /// <summary>Handles the end of the room, also while a ranking covers the screen.</summary>
    public abstract class EndHandler<E>(Action<RoomScreen> handle) : ScreenEventHandler<RoomScreen, E>((screen, _) => handle(screen))
        where E : EventBase;

    [RegisterEvent(typeof(BeKickedEvent))]
    public sealed class onBeKickedEvent() : EndHandler<BeKickedEvent>(static screen =>
        screen.onRoomLost(RoomStringTable.YouWereHostRemovedOutRoom, ToastLocation.Mid));

    [RegisterEvent(typeof(RoomBrokenEvent))]
    public sealed class onRoomBrokenEvent() : EndHandler<RoomBrokenEvent>(static screen =>
        screen.onRoomLost(RoomStringTable.RoomHasExpired, ToastLocation.Low));

    [RegisterEvent(typeof(DisConnectEvent))]
    public sealed class onDisConnectEvent() : EndHandler<DisConnectEvent>(static screen => screen.onDisconnected());
}
