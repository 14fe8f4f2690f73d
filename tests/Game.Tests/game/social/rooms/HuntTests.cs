using brav;
using brav.ui;
using brav.vrk.battle.logic.room.etc;
using brav.vrk.common.etc;
using game.ui.uidata.bag;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.DIFFICULTY_TYPE;
using static TestObjectives;

namespace Game.Tests.game.social.rooms;

/// <summary>Hunts and challenges, from their lobby to their rewards.</summary>
public sealed class HuntTests : RoomFixture
{
    private const string LOBBY = UIPaths.HUNTER + "/Team/Lobby/EnterRoom/";
    private const string ROOM = UIPaths.HUNTER + "/Team/Room/";

    [Fact]
    public void A_hunt_is_joined_by_its_number_after_a_wrong_password()
    {
        var number = bobCreates(DT_HUNT, instanceID: 1, size: 3, password: "lamp");
        open(UIPaths.CHOOSE_MODE);
        press(UIPaths.CHOOSE_MODE + "/Grid/Hunter");
        press(LOBBY + "Add_Button_Grid/Search");
        press(Engine.Input.Key.Escape);
        press(LOBBY + "Add_Button_Grid/Search");

        search(number + 1, "lamp");
        Assert.Equal("房间不存在", lastToast);
        search(number, "moth");
        Assert.Equal("房间密码错误", lastToast);
        search(number, "lamp");
        Assert.Equal("bob", text(ROOM + "Grid/charInfo (1)/Info/Role_Name"));

        press(ROOM + "Quit");
        Assert.True(node(LOBBY + "Add_Button_Grid").Active && !character.challengeRoomControl.hasRoom());
    }

    [Theory]
    [InlineData(DT_CHALLENGE, UIPaths.CHALLENGE)]
    [InlineData(DT_NORMAL, UIPaths.TEAM)]
    public void A_room_of_another_kind_opens_its_own_screen(DIFFICULTY_TYPE type, string screen)
    {
        var number = bobCreates(type, instanceID: 1, size: 2);
        open(UIPaths.HUNTER);
        press(LOBBY + "Add_Button_Grid/Search");
        search(number, "");
        Assert.True(isShown(screen) && node(screen + "/Team/Room").Active && !isShown(UIPaths.HUNTER));
    }

    [Fact]
    public void An_invitation_to_a_challenge_opens_its_room_and_its_chat()
    {
        const string CHAT = UIPaths.CHALLENGE + "/Mission/Detail/TeamChat/MessageCard/";
        bobCreates(DT_CHALLENGE, instanceID: 1, size: 3);
        bob.Ask<P_SC_InviteFriendJoinRoom_Ack>(new P_CS_InviteFriendJoinRoom_Req { userID = account.userID });
        settle();
        confirm();

        say("ready?");
        Assert.Contains("ready?", text(CHAT + "MessageScrollView/Grid/Message (0)/Content"));

        tap(CHAT + "MessageScrollView/Grid/Message (0)/Speaker");
        Assert.Equal(["Add", "Black"], node(CHAT + "Menu/Window/Grid").Children.Where(static button => button.Active).Select(static button => button.Name));
        press(CHAT + "Menu/Window/Grid/Black");
        say("hello?");
        Assert.False(node(CHAT + "MessageScrollView/Grid/Message (1)").Active);

        void say(string words)
        {
            var contents = new FChatContent { content = words, attachedItem = [] };
            bob.Ask<P_SC_Chat_Ack>(new P_CS_Chat_Req { type = (byte)CHAT_CHANNEL_TYPE.CCT_ROOM, speakerColor = "1", contents = contents, target = new() });
            settle();
        }
    }

    [Fact]
    public void A_player_who_presses_Escape_after_accepting_an_invitation_sees_the_room()
    {
        bobCreates(DT_HUNT, instanceID: 1, size: 3);
        bob.Ask<P_SC_InviteFriendJoinRoom_Ack>(new P_CS_InviteFriendJoinRoom_Req { userID = account.userID });
        settle();
        server.Distance.RoundTrip = new(200, 200);
        tap($"{UIPaths.COMMIT}/Tip/Button/Commit");
        press(Engine.Input.Key.Escape);

        Assert.True(character.challengeRoomControl.hasRoom() && node(ROOM + "Quit").ActiveInTree);
    }

    [Fact]
    public void Escape_closes_a_tip_before_it_leaves_the_room()
    {
        createFirstHunt();
        press(UIPaths.HUNTER + "/Mission/Detail/Info/Rewards/Grid/Item (0)");
        Assert.Equal(Tip.Reward, BagUIUtils.getShownTip());
        press(Engine.Input.Key.Escape);
        Assert.True(BagUIUtils.getShownTip() == null && character.challengeRoomControl.hasRoom());
        press(Engine.Input.Key.Escape);
        Assert.False(character.challengeRoomControl.hasRoom());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_hunt_is_open_on_a_day_without_floors(bool isInTable)
    {
        bobCreates(DT_HUNT, instanceID: 1, size: 3);
        bob.Ask<P_SC_InviteFriendJoinRoom_Ack>(new P_CS_InviteFriendJoinRoom_Req { userID = account.userID });
        settle();
        if (isInTable)
            HuntingRandomInfoReader.getInstance().getToday()!.floorConfigList.Clear();
        else
            time.reset(now: 0, time.timeZone);
        confirm();
        Assert.Equal("该狩猎尚未开启", lastToast);

        open(UIPaths.HUNTER);
        press(LOBBY + "Add_Button_Grid/Create");
        Assert.Equal(("选择副本", false), (lastToast, character.challengeRoomControl.hasRoom()));
    }

    [Fact]
    public void A_member_who_is_no_longer_ready_when_the_owner_has_started_goes_along()
    {
        var number = bobCreates(DT_HUNT, instanceID: 1, size: 3);
        open(UIPaths.HUNTER);
        press(LOBBY + "Add_Button_Grid/Search");
        search(number, "");
        press(ROOM + "Status");
        bob.Ask<P_SC_StartBattle_Ack>(new P_CS_StartBattle_Req());

        server.Distance.RoundTrip = new(200, 200);
        bob.Send(new P_CB_CreateBattle_Req { instanceType = (byte)DT_HUNT, floor = 1 });
        travel(() => tap(ROOM + "Status"));

        Assert.Equal(bob.Await<P_BC_CreateBattle_Ack>().battleID, battle.id);
    }

    [Fact]
    public void A_start_that_fails_does_not_count_as_a_team()
    {
        QuestObject teams = enable(QuestObjectType.QOT_JOIN_TEAM, goal: 5);
        createFirstHunt();
        bobJoins(room.roomID);
        bobGetsReady();
        refuse(CB_CREATEBATTLE_REQ);
        press(ROOM + "Status");
        Assert.Equal((true, 0u), (battle.floor.isLobby(), teams.getProgress()));
    }

    [Fact]
    public void A_text_with_an_item_link_reaches_the_members_of_the_room()
    {
        const string CHAT = UIPaths.HUNTER + "/Mission/Detail/TeamChat/";
        arrange(player => player.Inventory.Add(server.Items.Create(SampleItems.Potion)));
        var pos = stored(player => player.Inventory.In(BAG_TYPE.BT_BAG).First(item => item.id == SampleItems.Potion).pos);
        createFirstHunt();
        bobJoins(room.roomID);

        enterText(CHAT + "Chat/Field", "take this");
        press(CHAT + "Chat/OpenBag");
        tap(node(CHAT + "Chat/Picker/Items").Children[0].Need($"Bag_Bg/Grid/Item ({pos})"));
        tap(tipScreen.FindBelow("Share")!.Need("Add"));
        press(CHAT + "Chat/Send");

        Assert.Equal(SampleItems.Potion, (int)Assert.Single(bob.Await<P_SC_Chat_Brd>().info.content.attachedItem).item.id);
        settle();
        Assert.Contains("take this", text(CHAT + "MessageCard/MessageScrollView/Grid/Message (0)/Content"));
    }

    [Fact]
    public void A_challenge_can_be_played_alone()
    {
        open(UIPaths.CHALLENGE);
        while (node(UIPaths.CHALLENGE + "/Mission/Menu/Page") is { Active: true } pages && pages.Need("Shift/Left").Active)
            tap(pages.Need("Shift/Left"));
        press(UIPaths.CHALLENGE + "/Mission/Menu/ChallengeList/Grid/Info (0)");
        press(UIPaths.CHALLENGE + "/Team/Lobby/EnterSingle");
        Assert.True(node(UIPaths.CHALLENGE + "/Mission/Detail/RankGroup/Rank (0)").Active);

        travel(() => tap(UIPaths.CHALLENGE + "/Team/Single/StartBattle"));
        Assert.True(battle.floor.isChallengeLevel());

        // An update after the pass records it while the player signs in.
        slayMonsters();
        server.BattleRules = "changed";
        reenterCamp();
        Assert.Equal(1, account.wujinControl.getEndlessData()!.currentData.checkPoint);
        Assert.DoesNotContain(serverLog, static line => line.Contains("arrived without"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hunt_that_the_validator_confirms_pays_its_reward_in_the_camp(bool isTimeUp)
    {
        QuestObject passes = enable(QuestObjectType.QOT_INSTANCEPASS, goal: 5);
        var ann = player;
        createFirstHunt();
        travel(() => tap(ROOM + "Status"));
        killBoss();
        runUntil(() => isShown(UIPaths.RAID_PASS));
        travel(() =>
        {
            if (isTimeUp)
                GlobalConfigReader.getInstance().battle_max_frame_count = battle.frame.currentFrame;
            else
                tap(UIPaths.RAID_PASS + "/Home");
        });
        Assert.Equal(1u, passes.getProgress());
        var diamonds = stored(player => player.Wallet[CCT_MCASH]);

        validateAll();
        reenterCamp();

        Assert.True(isShown(UIPaths.RAID_REWARD));
        Assert.Equal(diamonds + 10, server.Transact(() => ann.Wallet[CCT_MCASH]));
        press(CLAIM);
        open(UIPaths.HUNTER);
        Assert.EndsWith("(2/3)", text(UIPaths.HUNTER + "/Mission/Title/RewardTimes"));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_hunt_that_was_won_before_an_update_is_paid(bool endsOnPassScreen, bool isKilled)
    {
        createFirstHunt();
        travel(() => tap(ROOM + "Status"));
        slayMonsters();
        if (isKilled)
            fall();
        if (!endsOnPassScreen)
            travel(() => tap(UIPaths.RAID_PASS + "/Home"));

        server.BattleRules = "changed";
        if (!endsOnPassScreen)
            validateAll(); // The replay doesn't pass the hunt.
        reenterCamp();

        Assert.True(isShown(UIPaths.RAID_REWARD));
        press(CLAIM);
        Assert.False(isShown(UIPaths.RAID_REWARD));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_goes_home_at_once_takes_along_the_gold_that_is_still_flying(bool isToTeammate)
    {
        createFirstHunt();
        if (isToTeammate)
        {
            bobJoins(room.roomID);
            bobGetsReady();
        }
        travel(() => tap(ROOM + "Status"));
        if (isToTeammate)
            bobFollows();

        var killer = isToTeammate ? heroOf(bob) : hero;
        runUntil(() =>
        {
            monsters.FindAll(static unit => unit.isBoss()).ForEach(boss => boss.attribute.setHp(int.MaxValue / 2, killer, skill: null));
            return isShown(UIPaths.RAID_PASS);
        });
        Assert.Equal(0, gold);
        travel(() => tap(UIPaths.RAID_PASS + "/Home"));
        Assert.True(gold > 0);
    }

    [Fact]
    public void Three_passes_a_day_are_rewarded_and_only_the_first_with_diamonds()
    {
        var (gold, diamonds) = stored(player => (player.Wallet[CCT_GCASH], player.Wallet[CCT_MCASH]));
        for (var pass = 0; pass < 4; pass++)
            arrange(player => server.Raise(new HuntPassed(player, new() { instanceID = 1 })));
        settle();
        Assert.Equal((gold + 3 * 500, diamonds + 10), stored(player => (player.Wallet[CCT_GCASH], player.Wallet[CCT_MCASH])));
        Assert.True(isShown(UIPaths.RAID_REWARD));
    }

    [Fact]
    public void A_hero_who_is_dead_when_the_hunt_is_passed_goes_home_without_a_summation()
    {
        createFirstHunt();
        bobJoins(room.roomID);
        bobGetsReady();
        travel(() => tap(ROOM + "Status"));
        bobFollows();
        fall();
        runUntil(() => isShown(UIPaths.BATTLE_END));

        slayMonsters();
        travel(() => tap(UIPaths.RAID_PASS + "/Home"));

        Assert.True(battle.floor.isLobby());
    }

    private void createFirstHunt()
    {
        open(UIPaths.HUNTER);
        press(UIPaths.HUNTER + "/Mission/Menu/ChallengeList/Grid/Info (0)");
        press(LOBBY + "Add_Button_Grid/Create");
    }

    private void search(int number, string password)
    {
        enterText(LOBBY + "SearchInput/RoomNum", $"{number}");
        enterText(LOBBY + "SearchInput/RoomPassword", password);
        press(LOBBY + "SearchInput/Submit");
    }
}
