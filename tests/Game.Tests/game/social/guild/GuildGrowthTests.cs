using brav;
using brav.ui;
using brav.vrk.guild.command;
using Engine.Widgets;
using game.ui.uidata.guild;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.game.social.guild;

public sealed class GuildGrowthTests : GuildFixture
{
    private const string DONATION = PAGES + "Main/Donation/";
    private const string DEVELOPMENT = PAGES + "Development/";
    private const string WELFARE = PAGES + "Welfare/";
    private const string SKILL_TIP = UIPaths.TIP + "/Container/Anchor/GuildSkillTips/";

    private int funds => stored(player => player.NeedGuild().Detail.gcash);

    [Fact]
    public void A_president_donates_builds_raises_a_skill_and_signs_in()
    {
        found();
        openGuild();
        press(PAGES + "Main/Detail/Buttons/Donate");
        for (var i = 0; i < 4; i++)
        {
            press(DONATION + "Donate");
            confirm();
        }
        Assert.Equal("今日捐献已达上限", text(DONATION + "Gain"));
        press(DONATION + "Milestones/Markers/Marker (0)/Slot");
        closeRewards();
        Assert.True(node(DONATION + "Milestones/Markers/Marker (0)/Taken").Active);
        press(DONATION + "Close");

        press(GUILD + "Tabs/Development");
        press(DEVELOPMENT + "Panel/LevelUp");
        Assert.Equal("LV2", text(DEVELOPMENT + "Panel/Level"));
        press(DEVELOPMENT + "Entries/Skills");
        press(DEVELOPMENT + "Panel/LevelUp");
        Assert.StartsWith("还剩00:", text(DEVELOPMENT + "Panel/Time/Value"));

        press(GUILD + "Tabs/Welfare");
        press(WELFARE + "Skills/Open");
        press(WELFARE + "SkillPanel/List/View/Rows/Row (0)/Skill (0)");
        press(SKILL_TIP + "Anchor/Info/needSkillLevel/levelUp");
        press(SKILL_TIP + "Anchor/Info/needSkillLevel/levelUp");
        Assert.Equal("力量+4", Markup.Strip(text(WELFARE + "SkillPanel/Bonuses/View/Rows/Row (0)/Text")).Replace(" ", ""));
        press(SKILL_TIP + "close");
        press(WELFARE + "SkillPanel/Close");

        press(WELFARE + "Sign/Open");
        closeRewards();
        Assert.False(node(GUILD + "Tabs/Welfare/New").Active);
        Assert.Equal(funds, guild.selfInfo.mainInfo.gcash);
        Assert.Equal(stored(player => player.NeedGuild().Data.contribution), guild.selfInfo.mainInfo.data.contribution);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(600)]
    public void Hasty_taps_raise_a_skill_or_the_guild_by_one_level(int roundTrip)
    {
        const string LEVEL_UP = SKILL_TIP + "Anchor/Info/needSkillLevel/levelUp";
        found();
        arrange(player => (player.NeedGuild().Detail.gcash, player.NeedGuild().Data.contribution) = (1_000_000, 1_000_000));
        signInAgain();
        openGuild("Welfare");
        press(WELFARE + "Skills/Open");
        press(WELFARE + "SkillPanel/List/View/Rows/Row (0)/Skill (0)");
        server.Distance.RoundTrip = new(roundTrip, roundTrip);

        tapThrice(LEVEL_UP);
        tap(SKILL_TIP + "close");
        settle();
        Assert.Equal((1, false), (stored(player => player.NeedGuild().Detail.skills.Single().level), node(LEVEL_UP).ActiveInTree));

        press(WELFARE + "SkillPanel/Close");
        press(GUILD + "Tabs/Development");
        tapThrice(DEVELOPMENT + "Panel/LevelUp");
        tap(DEVELOPMENT + "Entries/Smith");
        runSeconds(0.3f);
        tap(DEVELOPMENT + "Panel/LevelUp");
        settle();
        Assert.Equal((2, 2), stored(player => (player.NeedGuild().Data.level, player.NeedGuild().Detail.development.Single().level)));

        void tapThrice(string button)
        {
            var place = centreOf(node(button));
            for (var i = 0; i < 3; i++)
            {
                touch(place);
                runSeconds(0.15f);
            }
        }
    }

    [Fact]
    public void A_milestone_can_be_taken_again_on_the_next_day()
    {
        const string MILESTONE = DONATION + "Milestones/Markers/Marker (0)/";
        found();
        arrange(player => player.NeedGuild().Data.dayContribution = 4);
        guild.refreshDonateNoticeTime();
        openGuild();
        Assert.True(node(PAGES + "Main/Detail/Buttons/Donate/New").Active);
        takeMilestone();

        playThrough(server.Clock.StartOfDay + time.SECS_PER_DAY);
        arrange(player => player.NeedGuild().Data.dayContribution = 4);
        takeMilestone();

        void takeMilestone()
        {
            press(PAGES + "Main/Detail/Buttons/Donate");
            Assert.False(node(MILESTONE + "Taken").Active);
            press(MILESTONE + "Slot");
            press(UIPaths.RAID_REWARD + "/Group/Buttons/Claim");
            Assert.True(node(MILESTONE + "Taken").Active);
            press(DONATION + "Close");
        }
    }

    [Fact]
    public void A_new_day_renews_the_open_donations_and_the_sign_in()
    {
        const string FULL = "今日捐献已达上限";
        found();
        openGuild();
        arrange(player =>
        {
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_DONATE_COUNT, amount: 4);
            player.User.Counters.Add(Period.Day, DAILY_TYPE.DT_SIGN);
        });
        press(PAGES + "Main/Detail/Buttons/Donate");
        Assert.Equal((true, false), (text(DONATION + "Gain") == FULL, node(GUILD + "Tabs/Welfare/New").Active));

        playThrough(server.Clock.StartOfDay + time.SECS_PER_DAY);
        Assert.Equal((false, true), (text(DONATION + "Gain") == FULL, node(GUILD + "Tabs/Welfare/New").Active));
    }

    [Fact]
    public void A_refused_upgrade_leaves_the_screen_usable()
    {
        found();
        openGuild("Development");
        press(DEVELOPMENT + "Entries/Smith");
        arrange(player => player.NeedGuild().Detail.gcash = 0);
        press(DEVELOPMENT + "Panel/LevelUp");
        Assert.Equal(("LV1", false), (text(DEVELOPMENT + "Panel/Level"), node(GUILD + "Blocker").Active));

        arrange(player => player.NeedGuild().Broadcast(new P_SC_GuildDevelopment_Ntf { level = 2, time = player.Now + 3 }));
        Assert.Equal("LV1", text(DEVELOPMENT + "Panel/Level"));
        runSeconds(5);
        Assert.Equal(("LV2", "已完成"), (text(DEVELOPMENT + "Panel/Level"), text(DEVELOPMENT + "Panel/Time/Value")));
    }

    [Fact]
    public void A_skill_that_the_president_buys_raises_a_member_who_is_fighting()
    {
        const int HEALTH_SKILL = 4;
        var president = joinPeersGuild();
        goToFloor(1);
        var before = hero.attribute.getTotalHp();

        president.Ask<P_SC_GuildSkillLevelUp_Ack>(new P_CS_GuildSkillLevelUp_Req { skillIndex = HEALTH_SKILL });
        runUntil(() => hero.attribute.getTotalHp() > before);

        var raised = hero.attribute.getTotalHp();
        goHome();
        Assert.Equal(raised, hero.attribute.getTotalHp());
    }

    [Theory]
    [InlineData("Welfare", "Smith/Open", UIPaths.BAG)]
    [InlineData("Welfare", "Shop/Open", UIPaths.BAG)]
    [InlineData("Rank", "RaidRank", UIPaths.GUILD_RAID_RANK)]
    [InlineData("Main", "Base/Quests", UIPaths.ACHIEVEMENT)]
    public void A_page_opens_another_screen_and_is_restored_afterwards(string tab, string button, string screen)
    {
        found();
        openGuild(tab);
        press($"{PAGES}{tab}/{button}");
        Assert.Equal(screen, UIModule.getInstance().getTop()!.Node.Name);

        UIModule.getInstance().close(screen);
        settle();
        Assert.True(isOpen && node(PAGES + tab).Active && !node(GUILD + "Blocker").Active);
    }

    [Fact]
    public void A_member_buys_from_the_guild_merchant()
    {
        const string SHOP = UIPaths.BAG + "/Shop/";
        const int KEEN_STONE = 2901;
        found();
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GUILDCASH, 5_000));
        openGuild("Welfare");
        press(WELFARE + "Shop/Open");
        press(SHOP + "Shop_Bg/ScrollView/Commodity_Grid/Row (0)/Left");
        press(SHOP + "Tips/ShopBuyCostTips/Button/Commit");
        Assert.Equal(1, stored(player => player.Inventory.Count(KEEN_STONE)));
        Assert.InRange(guild.guildCash, 0, 4_999);
    }

    [Fact]
    public void A_member_forges_a_drawing_of_the_guild_smith()
    {
        const string FORGE = UIPaths.BAG + "/ForgeEquip/";
        found();
        arrange(player =>
        {
            player.Detail.level = 60;
            player.Progress.maxFloorData[0].floor = 3;
            player.Inventory.Add(server.Items.Create(SampleItems.IronOre, 60));
            player.Inventory.Add(server.Items.Create(SampleItems.EmberDust, 40));
        });
        signInAgain();
        openGuild("Welfare");
        press(WELFARE + "Smith/Open");
        press(FORGE + "EquipGallery/TabButton/TabB_Weapon");
        press(FORGE + "EquipGallery/EquipList/Equip (0)");
        press(FORGE + "CommitButton");
        runUntil(() => stored(player => player.Inventory.Count(SampleItems.Greatsword)) == 1);
    }

    [Fact]
    public void The_raid_ranking_shows_the_own_guild_by_speed_and_by_date()
    {
        const string RANKING = UIPaths.GUILD_RAID_RANK + "/";
        const int NEWEST_RAID_FLOOR = 7;
        run(new CreateGuildCommand(NAME, "", icon: 4));
        signInAgain();
        open(UIPaths.GUILD_RAID_RANK);
        Assert.Equal(("未上榜", GuildIcons.spriteOf(4)), (text(RANKING + "Own/NoData"), node(RANKING + "Own/Icon").Need<Sprite>().SpriteName));

        var pass = new RaidRankData { guildRealName = NAME, raidID = NEWEST_RAID_FLOOR, usedTime = 61, sendTime = server.Clock.Now };
        arrange(player => server.Raise(new RaidPassed(player, new() { data = pass })));
        press(RANKING + "Kinds/First");
        Assert.StartsWith("2027-01-", text(RANKING + "Own/Time"));
        press(RANKING + "Kinds/Speed");
        Assert.Equal(("1", "00:01:01"), (text(RANKING + "Own/Rank"), text(RANKING + "Own/Time")));
    }
}
