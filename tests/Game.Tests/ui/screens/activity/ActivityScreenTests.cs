using brav;
using brav.ui;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Input;
using Engine.Widgets;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.ui.screens.activity;

public sealed class ActivityScreenTests : ActivityFixture
{
    private const string BATTLE = PAGES + "Battle/";
    private const string ROWS = SCREEN + "Options/Table/";
    private const uint EMBER_DUST = SampleItems.EmberDust;

    private static Node selectedRow =>
        node(SCREEN + "Options/Table").Children.Single(static row => row.Active && row.Find("On")?.Active == true);

    [Fact]
    public void A_fund_is_declined_bought_and_pays_for_a_level()
    {
        const string FUND = PAGES + "Growth/";
        const string FIRST_ROW = FUND + "List/ScrollView/Grid/Achi_bg (0)/";
        setBalance(CCT_MCASH, 980);
        returnWithLevel(10);
        open(14);
        press(FIRST_ROW + "Get");
        press(FUND + "Buy");
        answer(isYes: false);
        Assert.Equal(980, diamonds);

        press(FUND + "Buy");
        answer(isYes: true);
        Assert.Equal((0, "已购买"), (diamonds, text(FUND + "Buy/Label")));
        Assert.True(node(ROWS + "Option (2)/New").Active);

        press(FIRST_ROW + "Get");
        runUntil(() => !node(FUND + "List/claimCollider").Active);
        Assert.Equal((300, "达到20级", "10/20"), (diamonds, text(FIRST_ROW + "Requirement"), text(FIRST_ROW + "bar/Exp")));
        Assert.False(node(ROWS + "Option (2)/New").Active);
    }

    [Fact]
    public void The_first_recharge_gift_leads_to_the_recharge_and_is_claimed_after_it()
    {
        const string GET = PAGES + "FirstPay/Get";
        returnWithLevel(1);
        setBalance(CCT_VCASH, 6);
        press(LINKS + "FirstChong");
        press(GET);
        press(UIPaths.RECHARGE + "/Products/Product (5)");
        answer(isYes: true);
        claimPopup();
        press(UIPaths.RECHARGE + "/Close");

        press(GET);
        Assert.Equal("首充奖励", claimPopup());
        Assert.Equal((3, "已领取"), (owned(TICKET), text(GET + "/Label")));
    }

    [Fact]
    public void The_page_that_leads_to_the_recharge_is_open_again_after_it()
    {
        const string GET = PAGES + "FirstPay/Get";
        open(1);
        press(SCREEN + "Tabs/Tab (1)");
        press(GET);
        press(UIPaths.RECHARGE + "/Close");
        Assert.True(node(GET).ActiveInTree);
    }

    [Fact]
    public void Goods_quests_and_offers_pay_up_to_their_limits()
    {
        const string GOODS = PAGES + "Shop/Goods/ScrollView/Grid/";
        const string OFFER = PAGES + "Recharge/Offers/ScrollView/Grid/Offer (0)/Buy";
        give(EMBER_DUST, 25);
        setBalance(CCT_VCASH, 2);
        open(2);
        Assert.True(node(ROWS + "Option (2)/New").Active);
        press(GOODS + "Row (0)/Left");
        press(GOODS + "Row (0)/Left");
        press(GOODS + "Row (1)/Left");
        press(PAGES + "Shop/ShopBuyCostTips/Button/Commit");
        Assert.Equal((2, 0), (owned(TICKET), owned(EMBER_DUST)));
        Assert.False(node(ROWS + "Option (2)/New").Active);

        press(ROWS + "Option (3)");
        press(PAGES + "Quest/List/ScrollView/Grid/Achi_bg (0)/Get");
        Assert.Equal(1, character.quest.findQuest(22)!.isTakeReward);

        open(15);
        press(OFFER);
        answer(isYes: true);
        Assert.Equal((3, "已购买"), (owned(TICKET), text(OFFER + "/Label")));
    }

    [Fact]
    public void An_activitys_shop_can_close_during_a_purchase()
    {
        const uint SHOP = 2;
        give(EMBER_DUST, 25);
        open(SHOP);
        press(PAGES + "Shop/Goods/ScrollView/Grid/Row (1)/Left");
        server.Received += id =>
        {
            if (id == CS_BUYACTIVITYSHOP_REQ)
                player.User.Send(new P_SC_ActivityInfo_Ntf { activityList = stored(_ => ActivityRun.All(server)).FindAll(run => run.Info.id != SHOP).ConvertAll(run => run.Describe()) });
        };
        press(PAGES + "Shop/ShopBuyCostTips/Button/Commit");
        Assert.Equal((1, 0, false), (owned(TICKET), owned(EMBER_DUST), node(PAGES + "Shop").Active));
    }

    [Fact]
    public void A_match_needs_its_hours_can_be_cancelled_and_ends_when_the_hours_do()
    {
        const string CAPTION = BATTLE + "Commit/Label";
        give(EMBER_DUST, 20);
        open(1);
        Assert.Equal("20:00~22:00", text(CAPTION));

        skip(TimeSpan.FromHours(9));
        Assert.Equal("出发", text(CAPTION));
        queue();
        press(BATTLE + "Match/Cancel");
        Assert.False(node(BATTLE + "Match").Active);

        queue();
        skip(TimeSpan.FromHours(1));
        Assert.Equal((false, 20), (node(BATTLE + "Match").Active, owned(EMBER_DUST)));
        Assert.Equal(("匹配已结束", "20:00~22:00"), (lastToast, text(CAPTION)));
    }

    [Fact]
    public void Matched_players_share_a_battle_and_a_place_is_paid_once_in_the_camp()
    {
        const ushort RACE = 8;
        setBalance(CCT_GCASH, 2000);
        var bob = addPeer("bob");
        bob.GoTo(ScriptedPeer.Camp());
        server.Transact(() => bob.Player.Wallet.Add(CCT_GCASH, 2000));
        Assert.Equal(0, bob.Ask<P_SC_JoinActivityInstance_Ack>(new P_CS_JoinActivityInstance_Req { activityID = RACE }).code);

        open(6);
        press(ROWS + "Children/Child (1)");
        travel(() => tap(BATTLE + "Commit"));
        Assert.Equal((RACE, 0), (battle.battleBuildParam.body.activity.activityID, hero.asHero().charDetailData.gcash));
        Assert.Equal(stored(player => player.Seat!.Host.ID), Assert.Single(bob.TakeAll<P_SC_ActivityInstanceFull_Ntf>()).battleID);

        goHome();
        arrange(player => Array.ForEach([1, 2], rank =>
            server.Raise(new ActivityInstancePassed(player, new() { passActivityData = new() { activityID = RACE, rank = rank } }))));
        Assert.Equal("夺灯赛·第1名", claimPopup());
        Assert.Equal("夺灯赛·第2名", claimPopup());
        run(new TakeActivityInstanceRewardCommand(RACE, rank: 1));
        Assert.Equal((1, 1000), (owned(TICKET), hero.asHero().charDetailData.gcash));
    }

    [Fact]
    public void A_hero_who_has_not_passed_an_activity_battle_is_paid_for_taking_part_only_if_it_died()
    {
        var before = gold;
        leaveNightPatrol(() =>
        {
            hero.tryEnterSummation();
            runUntil(() => isShown(UIPaths.BATTLE_END));
            Assert.Equal("回城", text(UIPaths.BATTLE_END + "/DeadUI/ButtonGroup/SummationButton/Label")); // no summation without points
        });
        runSeconds(2);
        Assert.Equal((false, before), (isShown(UIPaths.RAID_REWARD), gold));

        leaveNightPatrol(() =>
        {
            addPeer("bob").Join(battle.id); // He can still end it, and win a place for both.
            sendLine("addmg 300"); // Whoever is possessed can't revive.
            sendLine("killself");
            runUntil(() => isShown(UIPaths.BATTLE_END));
            press(Key.Escape);
            Assert.True(isShown(UIPaths.BATTLE_END));
        });
        Assert.Equal("夜巡·参与奖励", claimPopup());
    }

    [Fact]
    public void Notices_load_their_pictures_and_jump_to_other_activities()
    {
        returnWithLevel(1);
        press(LINKS + "Huodong");
        press(SCREEN + "Tabs/Tab (2)");
        var poster = node(PAGES + "Notice/Header/Poster").Need<Picture>();
        runUntil(() => poster.Texture != null);

        press(PAGES + "Notice/Get");

        Assert.Equal("流火之夜", text(BATTLE + "Header/Title"));
        Assert.False(node(SCREEN + "Tabs/Tab (2)").Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // until the server sends a new list
    public void Links_to_activities_that_have_ended_meanwhile_say_so(bool areStillListed)
    {
        const byte NOTICES = 3;
        returnWithLevel(1);
        var runs = stored(_ => ActivityRun.All(server)).ToLookup(static run => run.Info.activityUIPageID == NOTICES, static run => run.Describe());
        foreach (var activity in runs[false])
            activity.endTime = time.now() - 1;
        player.User.Send(new P_SC_ActivityInfo_Ntf { activityList = [.. runs[true], .. areStillListed ? runs[false] : []] });
        settle();
        expectRefusal(LINKS + "Denglu");
        expectRefusal(LINKS + "FirstChong");
        press(LINKS + "Huodong");
        expectRefusal(PAGES + "Notice/Get");
        Assert.True(node(PAGES + "Notice").Active);

        void expectRefusal(string link)
        {
            Toast.middle("");
            press(link);
            Assert.Equal("当前没有活动", lastToast);
        }
    }

    [Fact]
    public void A_page_disappears_when_its_activity_ends_and_the_next_run_replaces_it()
    {
        open(4);
        var row = selectedRow;
        isServerPaused = true;
        time.reset(account.activityControl.findActivityDataByActivityID(4)!.getEndTime() + 1, time.timeZone);
        step(2);
        Assert.Equal((false, true), (node(PAGES + "Lottery").Active, node(SCREEN + "Ended").Active));
        tap(row);
        Assert.False(node(SCREEN + "Tabs/Tab (0)").Active);

        isServerPaused = false;
        skip(TimeSpan.FromDays(28));
        Assert.True(node(PAGES + "Lottery").Active);
    }

    [Fact]
    public void A_page_and_its_row_lead_to_a_run_that_began_while_the_screen_was_open()
    {
        open(4);
        var row = selectedRow;
        skip(TimeSpan.FromDays(28));
        Assert.True(node(PAGES + "Lottery").Active);

        press(row);

        Assert.True(node(PAGES + "Lottery").Active);
    }

    /// <summary>Enters the battle, goes home after a while, and signs in again once the battle has been validated.</summary>
    private void leaveNightPatrol(System.Action play)
    {
        open(6);
        travel(() => tap(BATTLE + "Commit"));
        play();
        goHome();
        validateAll();
        reenterCamp();
    }

    private void queue()
    {
        tap(BATTLE + "Commit");
        runSeconds(2);
        Assert.True(node(BATTLE + "Match").Active);
    }
}
