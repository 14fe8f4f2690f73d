using brav.ui;
using game;
using game.ui.uidata.selectPlayMode;
using game.ui.uidata.team;
using game.ui.uidata.transport;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.DIFFICULTY_TYPE;
using static TestObjectives;

namespace Game.Tests.game.social.rooms;

/// <summary>The room in which two players gather for a dungeon floor.</summary>
public sealed class TeamRoomTests : RoomFixture
{
    private const string ROOM = UIPaths.TEAM + "/Team/Room/";
    private const string GUEST = ROOM + "Grid/charInfo (1)/";
    private const string INVITE = ROOM + "Invite/bg/InviteArea/";

    [Fact]
    public void The_owner_sets_a_password_invites_kicks_invites_again_and_starts()
    {
        arrange(player => player.User.Section<FriendBook>().friendIDs.Add(bob.UserID));
        reenterCamp();
        QuestObject teams = enable(QuestObjectType.QOT_JOIN_TEAM, goal: 5);
        createRoom();
        press(ROOM + "RoomInfo");
        enterText(ROOM + "ChangePwd/CommitTips/Info/NewPassword", "lamp");
        press(ROOM + "ChangePwd/CommitTips/Button/Commit");
        Assert.EndsWith("lamp", text(ROOM + "RoomInfo/Pwd"));

        inviteBob();
        press(GUEST + "Info/Exit");
        confirm();
        Assert.DoesNotContain(bob.TakeAll<P_SC_UpdateRoomData_Ntf>()[^1].room.charList, member => member.charData.userID == bob.UserID);

        inviteBob();
        press(ROOM + "Status");
        Assert.Equal("全员未准备", lastToast);
        bobGetsReady();
        Assert.True(node(GUEST + "Info/Ready").Active);
        travel(() => tap(ROOM + "Status"));
        bobFollows();

        Assert.Equal((1, 2), (battle.floor.currentFloor, hero.asHero().team.getTeam()!.getTeamSize()));
        Assert.Equal(1u, teams.getProgress()); // the press before bob was ready doesn't count
        Assert.Empty(GameDataCenter.getInstance().g_roomChars);
    }

    [Fact]
    public void A_guild_member_is_invited_from_the_guild_tab()
    {
        joinBobsGuild();
        createRoom();
        press(GUEST + "Invite");
        inviteFromGuildTab(INVITE);
        Assert.Equal(room.roomID, bob.Await<P_SC_InviteFriendJoinRoom_Ntf>().roomID);
    }

    [Fact]
    public void A_guest_accepts_an_invitation_gets_ready_and_follows_the_owner()
    {
        QuestObject teams = enable(QuestObjectType.QOT_JOIN_TEAM, goal: 5);
        joinBobsRoom();
        Assert.Equal(1, selectedFloor);
        press(ROOM + "Status");
        press(ROOM + "Quit");
        Assert.Equal("准备状态无法退出房间", lastToast);

        Assert.Equal(0, bob.Ask<P_SC_StartBattle_Ack>(new P_CS_StartBattle_Req()).code);
        var request = ScriptedPeer.Floor(1);
        request.teamInfo = [bob.UserID, account.userID];
        travel(() => bob.GoTo(request));

        Assert.Equal((bob.BattleID, 2), (battle.id, hero.asHero().team.getTeam()!.getTeamSize()));
        Assert.Equal(1u, teams.getProgress());
        Assert.False(character.challengeRoomControl.hasRoom());
    }

    [Theory]
    [InlineData(DT_NORMAL, UIPaths.TEAM)]
    [InlineData(DT_HUNT, UIPaths.HUNTER)]
    public void A_guest_who_has_opened_another_screen_gets_into_the_room_too(DIFFICULTY_TYPE type, string screen)
    {
        arrange(player => player.Progress.RaiseMaxFloor((byte)DT_NORMAL, 16));
        reenterCamp();
        bobCreates(type, instanceID: 1, size: 2);
        bob.Ask<P_SC_InviteFriendJoinRoom_Ack>(new P_CS_InviteFriendJoinRoom_Req { userID = account.userID });
        settle();
        open(UIPaths.SELECT_PLAY_MODE, new SelectPlayModeUIData.Params(hero.handle, SelectPlayModeUIData.EnterHoleMode.Transport));
        confirm();
        Assert.True(isShown(screen));
        if (type == DT_NORMAL)
            Assert.Equal(1, selectedFloor);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_kicked_guest_is_back_in_the_camp(bool looksAtTheRanking)
    {
        joinBobsRoom();
        if (looksAtTheRanking)
            press(UIPaths.TRANSPORT + "/Ranking_Button");
        bob.Ask<P_SC_KickUser_Ack>(new P_CS_KickUser_Req { index = 1 });
        settle();
        Assert.Equal("你被房主移出了房间", lastToast);
        UIModule.getInstance().close(UIPaths.FLOOR_RANK);
        Assert.True(isShown(UIPaths.BATTLE) && !isShown(UIPaths.TRANSPORT));
    }

    [Fact]
    public void A_kick_does_not_hit_the_guest_who_has_taken_the_place()
    {
        createRoom();
        bobJoins(room.roomID);
        press(GUEST + "Info/Exit");
        bob.Ask<P_SC_LeaveRoom_Ack>(new P_CS_LeaveRoom_Req());
        var cid = addPeer("cid").GoTo(ScriptedPeer.Camp());
        cid.Ask<P_SC_JoinRoom_Ack>(new P_CS_JoinRoom_Req { roomID = room.roomID, password = "", charData = new() });
        settle();
        confirm();
        Assert.Equal("cid", text(GUEST + "Info/Role_Name"));
    }

    [Theory]
    [InlineData(DT_NORMAL, 3)]
    [InlineData(DT_HELL, 6)]
    public void A_floor_starts_only_when_every_member_has_unlocked_it(DIFFICULTY_TYPE difficulty, int secondEntrance)
    {
        arrange(player =>
        {
            player.Progress.RaiseMaxFloor((byte)DT_NORMAL, 16);
            bob.Player.Detail.level = 40;
        });
        reenterCamp();
        account.topDifficult = (byte)difficulty;
        Departure.openTeamRoom(TeamUIData.SOURCE.TRANSPORT, (byte)difficulty, floor: 0);
        settle();
        press(UIPaths.TRANSPORT + "/Info/mainPanel/Grid/floor (1)");
        bobJoins(room.roomID);
        bobGetsReady();
        press(ROOM + "Status");
        Assert.Equal("有人未解锁该层数", lastToast);

        press(GUEST + "Info/Exit");
        confirm();
        travel(() => tap(ROOM + "Status"));
        Assert.Equal(((byte)difficulty, secondEntrance), (battle.floor.difficulty, battle.floor.currentFloor));
    }

    [Fact]
    public void The_room_keeps_its_floor_while_the_owner_looks_at_the_ranking()
    {
        arrange(player => player.Progress.RaiseMaxFloor((byte)DT_NORMAL, 16));
        reenterCamp();
        createRoom();
        press(UIPaths.TRANSPORT + "/Ranking_Button");
        press(UIPaths.FLOOR_RANK + "/Close");
        server.Distance.RoundTrip = new(300, 300);
        tap(UIPaths.TRANSPORT + "/Info/mainPanel/Grid/floor (1)");
        press(UIPaths.TRANSPORT + "/Ranking_Button"); // opens before the floor has been changed
        press(UIPaths.FLOOR_RANK + "/Close");
        Assert.Equal((3, 3), (room.instanceID, selectedFloor));

        tap(UIPaths.TRANSPORT + "/Info/mainPanel/Grid/floor (0)");
        tap(UIPaths.TRANSPORT + "/Ranking_Button");
        press(UIPaths.FLOOR_RANK + "/Close"); // also closes before that
        Assert.Equal((1, 1), (room.instanceID, selectedFloor));
    }

    [Fact]
    public void A_start_counts_for_the_floor_that_was_tapped_just_before()
    {
        const string FLOORS = UIPaths.TRANSPORT + "/Info/mainPanel/Grid/";
        arrange(player => player.Progress.RaiseMaxFloor((byte)DT_NORMAL, 16));
        reenterCamp();
        account.topDifficult = (byte)DT_NORMAL;
        createRoom();
        press(FLOORS + "floor (0)");
        bobJoins(room.roomID);
        bobGetsReady();
        server.Distance.RoundTrip = new(300, 300);
        tap(FLOORS + "floor (1)");
        press(ROOM + "Status");
        Assert.Equal("有人未解锁该层数", lastToast);

        press(FLOORS + "floor (0)");
        tap(FLOORS + "floor (1)");
        tap(FLOORS + "floor (0)");
        travel(() => tap(ROOM + "Status"));
        bobFollows();
        Assert.Equal((1, bob.BattleID), (battle.floor.currentFloor, battle.id));
    }

    [Fact]
    public void A_refused_creation_closes_the_screen()
    {
        Departure.openTeamRoom(TeamUIData.SOURCE.EXIT, (byte)DT_LOBBY, floor: 0);
        settle();
        Assert.Equal("创建房间失败", lastToast);
        Assert.True(isShown(UIPaths.BATTLE));
    }

    [Fact]
    public void After_a_lost_connection_the_player_can_open_a_new_room()
    {
        createRoom();
        var first = room.roomID;
        server.Transact(() => player.Connection!.Close());
        runUntil(() => !isShown(UIPaths.TEAM));
        awaitArrival();
        createRoom();
        Assert.NotEqual(first, room.roomID);
    }

    private void createRoom()
    {
        Departure.openTeamRoom(TeamUIData.SOURCE.EXIT, (byte)DT_NORMAL, floor: 0);
        settle();
    }

    private void inviteBob()
    {
        press(GUEST + "Invite");
        press(INVITE + "Friend_list/View/Rows/Row (0)");
        press(INVITE + "InviteBtn");
        var invitation = bob.Await<P_SC_InviteFriendJoinRoom_Ntf>();
        bobJoins(invitation.roomID, invitation.password);
        Assert.Equal("bob", text(GUEST + "Info/Role_Name"));
    }

    private static int selectedFloor => UIModule.getInstance().getUIData<TransportUIData>()!.getSelectFloor();

    private void joinBobsRoom()
    {
        bobCreates(DT_NORMAL, instanceID: 1, size: 2, password: "lamp");
        bob.Ask<P_SC_InviteFriendJoinRoom_Ack>(new P_CS_InviteFriendJoinRoom_Req { userID = account.userID });
        settle();
        confirm();
        Assert.True(isShown(UIPaths.TEAM));
    }
}
