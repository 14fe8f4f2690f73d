using brav.ui;
using brav.vrk.account;
using brav.vrk.battle.logic.framesynchr.command;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.DIFFICULTY_TYPE;
using static TestObjectives;

namespace Game.Tests.game.social.rooms;

/// <summary>Instances: the team room, the choice of the level, the end screen and the rewards.</summary>
public sealed class TeamRaidTests : RoomFixture
{
    private const uint RAID = 1;
    private const uint JOIN_A_TEAM = 40021;
    private const string READY = UIPaths.BATTLE + "/FubenReady/Ready";
    private const string NEXT = UIPaths.FUBEN_END + "/Next";
    private const string QUIT = UIPaths.FUBEN_END + "/Reward";
    private const string LEVEL_CHANGED = "副本关卡变更";
    private const string REDRAW = UIPaths.RAID_REWARD + "/Group/Buttons/Refresh";

    [Fact]
    public void A_level_gives_one_reward_with_one_paid_redraw_until_the_next_renewal()
    {
        needExtras();
        arrange(player => player.Wallet.Add(CCT_GCASH, 800));
        joinTeamRoom();
        playLevel();
        var gold = stored(player => player.Wallet[CCT_GCASH]);

        stored(player => player.User.Section<RaidLog>().pending[0].isRedrawn = true);
        press(REDRAW);
        Assert.Equal(("重新抽取失败", true), (lastToast, node(REDRAW).ActiveInTree));
        stored(player => player.User.Section<RaidLog>().pending[0].isRedrawn = false);

        press(REDRAW);
        Assert.False(node(REDRAW).Active);
        var shown = account.mpraidControl.getAccountMPRaidRewardData().rewardData.Select(reward => reward.body.itemData?.item.id).OfType<uint>().ToList();
        press(CLAIM);
        Assert.Equal(gold - 500, stored(player => player.Wallet[CCT_GCASH]));
        Assert.Equal(shown, stored(player => player.User.Section<RaidLog>().held.Single().items.ConvertAll(item => item.id)));
        Assert.Equal("伤害之王", text(UIPaths.FUBEN_END + "/Team/Player (0)/Pingjia_Bg/Label"));

        travel(() => tap(NEXT));
        Assert.Equal(1, battle.mplayerRaidControl.selectedLevel); // the first that still pays
        Assert.NotEqual(LEVEL_CHANGED, lastToast);
        playFirstLevel();
        Assert.False(isShown(UIPaths.RAID_REWARD));

        travel(() => tap(NEXT));
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(RaidRenewal.next(server.Clock.Now, ServerClock.TimeZone));
        playFirstLevel();
        Assert.True(isShown(UIPaths.RAID_REWARD));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reward_is_mailed_only_if_the_replay_confirms_the_pass(bool isFought)
    {
        var ann = player;
        claimFirstLevel(isFought);
        goHome();
        Assert.Equal((0, 0), progressOf(ann));

        validateAll();
        server.BattleRules = "changed"; // An update no longer pays what the replay has refuted.
        runSeconds(65); // until the server ends the battle
        Assert.Equal(isFought ? (1, 0) : (0, -1), progressOf(ann));
    }

    [Fact]
    public void A_reward_that_was_claimed_before_a_renewal_is_paid_once()
    {
        var ann = player;
        claimFirstLevel(isFought: true);
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(RaidRenewal.next(server.Clock.Now, ServerClock.TimeZone));
        restartClient();
        signIn();
        awaitArrival();
        Assert.Equal((0, 0), progressOf(ann));

        passLevel();
        Assert.False(isShown(UIPaths.RAID_REWARD));
        goHome();
        validateAll();
        Assert.Equal((1, 0), progressOf(ann));
    }

    [Fact]
    public void A_reward_that_was_claimed_before_an_update_is_paid_in_the_camp()
    {
        claimFirstLevel(isFought: true);
        server.BattleRules = "changed";
        reenterCamp();
        Assert.Equal((1, 0), progressOf(player));
    }

    [Fact]
    public void A_medal_counts_once_even_if_the_player_reconnects_on_the_end_screen()
    {
        const uint MEDALS = 40025;
        joinTeamRoom();
        travel(() => tap(READY));
        fightUntilPassed();
        passLevel();

        server.Transact(() => player.Connection!.Close());
        runUntil(() => isShown(UIPaths.RAID_PASS));
        awaitArrival();
        press(UIPaths.RAID_PASS + "/Home");

        Assert.True(isShown(UIPaths.FUBEN_END));
        Assert.Equal(1u, character.achievement.findAchievement(MEDALS)!.findQuestObject(0)!.data.count);
    }

    [Fact]
    public void A_guild_member_in_the_camp_is_called_into_the_team_room()
    {
        joinBobsGuild();
        joinTeamRoom();
        open(UIPaths.CALL_FRIEND);
        settle();
        inviteFromGuildTab(UIPaths.CALL_FRIEND + "/Info/Invite/bg/InviteArea/");

        Assert.Equal(battle.id, bob.Await<P_BC_InvitedBattle_Ntf>().battleID);
        Assert.Equal(("已发送邀请", false), (lastToast, isShown(UIPaths.CALL_FRIEND)));
    }

    [Fact]
    public void A_reward_that_was_not_claimed_comes_back_once_after_a_restart()
    {
        joinTeamRoom();
        playLevel();
        goHome();
        reenterCamp();

        press(CLAIM);
        Assert.False(isShown(UIPaths.RAID_REWARD));
        Assert.Equal(0, account.mpraidControl.getMaxPassedLevel(RAID));
    }

    [Fact]
    public void A_member_follows_the_captain_into_the_raid_and_back_into_a_room()
    {
        // Mode 0 stands for any team from a room.
        var anyRoom = new QuestParam { type = (ushort)QuestParamType.QPT_BATTLEFIELD_TYPE, body = new() { battleType = new() } };
        QuestObject teams = enable(QuestObjectType.QOT_JOIN_TEAM, goal: 5, anyRoom);
        passWithBobAsCaptain();
        Assert.Equal(("等待队长", 1u), (text(NEXT), teams.getProgress()));

        bob.GoTo(teamRequest(DT_TEAMROOM));
        settle();
        travel(() => tap(NEXT));

        Assert.Equal((bob.BattleID, bob.UserID), (battle.id, account.teamRoomControl.getOwnerID()));
    }

    [Fact]
    public void A_member_without_a_connection_learns_later_that_the_captain_has_gone_on()
    {
        passWithBobAsCaptain(isFought: true);
        session.close();
        bob.GoTo(teamRequest(DT_TEAMROOM));
        runUntil(() => isShown(UIPaths.RAID_PASS));
        awaitArrival();
        press(UIPaths.RAID_PASS + "/Home");
        travel(() => tap(NEXT));

        Assert.Equal(bob.BattleID, battle.id);
    }

    [Fact]
    public void A_member_whose_program_ended_as_the_team_left_comes_to_the_raid()
    {
        needExtras();
        bob.GoTo(teamRequest(DT_TEAMROOM));
        joinTeamRoom();
        session.close();
        bob.GoTo(teamRequest(DT_TEAMRAID));
        reenterCamp();
        Assert.Equal((bob.BattleID, 1u), (battle.id, character.achievement.findAchievement(JOIN_A_TEAM)!.findQuestObject(0)!.getProgress()));
    }

    [Fact]
    public void A_team_room_opens_although_its_members_are_not_known_yet()
    {
        refuse(CB_GETBATTLEDATA_REQ);
        joinTeamRoom();
        Assert.True(battle.floor.isTeamRoom());
    }

    [Fact]
    public void A_member_who_waits_too_long_misses_the_team()
    {
        passWithBobAsCaptain();
        bob.GoTo(teamRequest(DT_TEAMROOM)).GoTo(teamRequest(DT_TEAMRAID));
        press(NEXT);
        Assert.Equal("船开走了", text(NEXT));
    }

    [Fact]
    public void A_captain_who_goes_home_breaks_the_team_up()
    {
        passWithBobAsCaptain();
        bob.GoTo(ScriptedPeer.Camp());
        runSeconds(4);
        Assert.Equal("小队已解散", text(NEXT));

        travel(() => tap(QUIT));
        Assert.True(battle.floor.isLobby());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guest_of_a_running_raid_waits_for_its_captain_whatever_the_last_one_did(bool wentOn)
    {
        passWithBobAsCaptain();
        bob.GoTo(wentOn ? teamRequest(DT_TEAMROOM) : ScriptedPeer.Camp());
        goHome();

        bob.GoTo(new() { instanceType = (byte)DT_TEAMRAID, floor = 1, raidID = RAID });
        bob.Ask<P_BC_InviteBattle_Ack>(new P_CB_InviteBattle_Req { userID = (uint)account.userID });
        settle();
        travel(confirm);
        passLevel();
        Assert.Equal("等待队长", text(NEXT));
    }

    [Fact]
    public void A_member_who_has_not_unlocked_the_level_blocks_the_map_until_it_leaves()
    {
        arrange(player => player.User.Section<RaidLog>().history.record(RAID, level: 0, takeTime: 0));
        reenterCamp();
        joinTeamRoom();
        bob.Join(battle.id);
        settle();

        press(UIPaths.BATTLE + "/FubenReady/Title/Fubenname/More");
        press(UIPaths.FUBEN_MAP + "/Map/PointGroup/FubenPoint (1)/detail_bg");
        press(UIPaths.FUBEN_MAP + "/Close");
        Assert.Equal("未通关前置", text(UIPaths.FUBEN_MAP + "/Team/Grid/Player (1)/State"));
        Assert.True(isShown(UIPaths.FUBEN_MAP));

        bob.GoTo(ScriptedPeer.Camp());
        press(UIPaths.FUBEN_MAP + "/Close");
        travel(() => tap(READY));
        Assert.Equal(2, battle.floor.currentFloor);
    }

    [Fact]
    public void An_invited_player_joins_the_room_inherits_it_and_can_kick()
    {
        bob.GoTo(teamRequest(DT_TEAMROOM));
        var teamRoom = bob.BattleID;
        bob.Ask<P_BC_InviteBattle_Ack>(new P_CB_InviteBattle_Req { userID = (uint)account.userID });
        settle();
        travel(confirm);
        Assert.NotEqual(LEVEL_CHANGED, lastToast);
        open(UIPaths.ACHIEVEMENT);
        act(bob, ActionType.AT_MPR_SELECT_LEVEL, new() { mpraidSelectLevel = new() });
        Assert.Equal(LEVEL_CHANGED, lastToast);
        UIModule.getInstance().close(UIPaths.ACHIEVEMENT);

        bob.GoTo(ScriptedPeer.Camp());
        settle();
        Assert.True(account.teamRoomControl.isTeamRoomOwner());

        bob.Join(teamRoom);
        settle();
        press(UIPaths.BATTLE + "/TeamInfo/TeamUI/Members/Player (0)/Info/function");
        Assert.Equal(bob.UserID, bob.Await<P_BC_MPRaidKickUser_Ntf>().kickUserID);
    }

    private P_CB_CreateBattle_Req teamRequest(DIFFICULTY_TYPE type) =>
        new() { instanceType = (byte)type, floor = 1, raidID = RAID, teamInfo = [bob.UserID, account.userID] };

    /// <summary>Joins the open team room, or opens one.</summary>
    private void joinTeamRoom()
    {
        open(UIPaths.FUBEN_INFO);
        travel(() => tap(UIPaths.FUBEN_INFO + "/Join"));
    }

    private void claimFirstLevel(bool isFought)
    {
        joinTeamRoom();
        travel(() => tap(READY));
        if (isFought)
            fightUntilPassed();
        passLevel();
        press(CLAIM);
    }

    private (int Mails, int Level) progressOf(Player player) =>
        server.Transact(() => (player.Mailbox.All.Count(mail => mail.items.Count > 0), player.User.MaxPassedLevel(RAID)));

    private void playFirstLevel()
    {
        Cmd_Frame.selectMPlayerRaidLevel(0);
        settle();
        playLevel();
    }

    private void playLevel()
    {
        travel(() => tap(READY));
        passLevel();
    }

    private void passLevel()
    {
        slayMonsters();
        press(UIPaths.RAID_PASS + "/Home");
        Assert.True(isShown(UIPaths.FUBEN_END));
    }

    /// <param name="isFought">Passes the level through actions, so that a player who reconnects sees it passed, too.</param>
    private void passWithBobAsCaptain(bool isFought = false)
    {
        bob.GoTo(teamRequest(DT_TEAMROOM));
        joinTeamRoom();
        press(READY);
        Assert.Contains(bob.TakeAll<P_BC_ChangeBattleRoomState_Ntf>()[^1].roomState, member => member.userID == account.userID && member.state);
        travel(() => bob.GoTo(teamRequest(DT_TEAMRAID)));
        if (isFought)
            fightUntilPassed();
        passLevel();
        press(CLAIM);
    }
}
