using brav.core;
using brav.ui;
using brav.vrk.guild.command;
using static game.ui.uidata.rank.AllRankUIData;
using static ProtoC.WEAPON_COMBINED_TYPE;

namespace Game.Tests.ui.screens.rank;

public sealed class AllRankScreenTests : ClientFixture
{
    private const string SCREEN = UIPaths.ALL_RANK + "/";
    private const string LOCAL = SCREEN + "RankInfo/Ranking/Local/";
    private const string ALL = SCREEN + "RankInfo/Ranking/AllServer/";
    private const string FIRST_ROW = "/Scroll View/Grid/Rank (0)";

    public AllRankScreenTests()
    {
        enterCamp();
        open(UIPaths.ALL_RANK);
    }

    [Fact]
    public void A_player_can_be_previewed_again_after_switching_to_all_servers_and_back()
    {
        Assert.Equal(("未上榜", "ann"), (text(LOCAL + "tiaozhan/MyRankInfo/RankNum"), text(LOCAL + "tiaozhan/MyRankInfo/RoleName")));
        previewFirst();

        tap(SCREEN + "ChangeButton");
        Assert.False(node(SCREEN + "Preview").Active);
        Assert.True(node(ALL + "tiaozhan/Empty").ActiveInTree);
        choose(TabType.AllRank_ShengYuan);
        Assert.Equal(("普通-20层", "亚服"), (text($"{ALL}shengyuan{FIRST_ROW}/MapName"), text($"{ALL}shengyuan{FIRST_ROW}/serverName")));

        tap(SCREEN + "ChangeButton");
        previewFirst();

        void previewFirst()
        {
            press($"{LOCAL}tiaozhan{FIRST_ROW}");
            Assert.True(node(SCREEN + "Preview").Active);
            Assert.Equal(text($"{LOCAL}tiaozhan{FIRST_ROW}/RoleName"), text(SCREEN + "Preview/RoleInfo/Role_Name"));
        }
    }

    [Fact]
    public void A_late_weapon_ranking_does_not_replace_the_chosen_list()
    {
        isServerPaused = true;
        foreach (var type in (ProtoC.WEAPON_COMBINED_TYPE[])[WCT_WAND, WCT_BOW, WCT_NONE])
            tap($"{LOCAL}tiaozhan/WeaponTypeGrid/Tab ({(int)type})");
        isServerPaused = false;
        settle();
        Assert.False(node($"{LOCAL}tiaozhan{FIRST_ROW}/WeaponRank_bg").Active);

        tap($"{LOCAL}tiaozhan/WeaponTypeGrid/Tab ({(int)WCT_BOW})");
        Assert.True(node($"{LOCAL}tiaozhan{FIRST_ROW}/WeaponRank_bg").Active);
    }

    [Fact]
    public void Guilds_are_ranked_by_contribution_and_by_their_raids()
    {
        choose(TabType.AllRank_GongHui);
        Assert.Equal("长夜守灯会", text($"{LOCAL}gonghui{FIRST_ROW}/guildName"));
        Assert.True(node(LOCAL + "gonghui/NoGuild").Active);

        choose(TabType.AllRank_TuanBen);
        Assert.Matches(@"^\d\d:\d\d:\d\d$", text($"{LOCAL}tuanben{FIRST_ROW}/time"));
        tap(LOCAL + "tuanben/model/Grid/jingshu");
        Assert.False(CommandModule.getInstance().hasCommand<LoadGuildRaidRankCommand>());
        press(LOCAL + "tuanben/model/Grid/kaihuang");
        Assert.Matches(@"^\d{4}-\d\d-\d\d  ", text($"{LOCAL}tuanben{FIRST_ROW}/time"));

        tap($"{LOCAL}tuanben{FIRST_ROW}");
        Assert.True(node(UIPaths.TIP + "/Container/Anchor/GuildMpRankTips").ActiveInTree);
    }

    private void choose(TabType tab) => press($"{SCREEN}RankInfo/Tabs/Grid/Tab ({(int)tab})");
}
