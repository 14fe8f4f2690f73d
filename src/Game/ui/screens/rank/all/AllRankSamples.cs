using brav.vrk.guild.e;
using brav.vrk.rank;
using game.ui.samples;
using game.ui.uidata.guild;
using static game.ui.uidata.rank.AllRankUIData;

namespace game.ui.uidata.rank;

[SampleOf(UIPaths.ALL_RANK)]
public class AllRankSample : RankSample
{
    private static readonly string[] GUILDS = ["长夜守灯会", "The Cinder Company", "霜鬃猎团", "不熄的炉火", "白鸦旅团", "深渊拾荒者联盟"];

    protected virtual TabType tab => TabType.AllRank_Challeng;

    protected virtual bool showsAllServers => false;

    protected virtual bool hasGuild => false;

    protected override void open()
    {
        var camp = SamplePlayer.inCamp();
        if (hasGuild)
            GuildSample.loadOwnGuild();
        UIModule.getInstance().openOverlay(UIPaths.ALL_RANK);
        loadPlayers();
        loadGuilds();

        click("ChangeButton"); // stands in for the end of the loads
        if (showsAllServers)
            click("ChangeButton");
        click($"RankInfo/Tabs/Grid/Tab ({(int)tab})");
        EventModule.raise<FinishLoadGuildRaidRankEvent>();
        if (tab == TabType.AllRank_ShengYuan && !showsAllServers)
            previewWinner(camp.hero);
    }

    private static void click(string path) => tap(UIModule.getInstance().getUIData<AllRankUIData>()!.Node.Need(path));

    private static void loadPlayers()
    {
        EventModule.raise<GetHistoryRankCommand.FinishEvent>(e => e.rankData = history());
        EventModule.raise<GetFloorRankCommand.FinishLoadFloorRankEvent>(e => e.datas = floors());
        EventModule.raise<GetGlobalFloorRankCommand.FinishLoadGlobalFloorRankEvent>(e => e.datas = rank((place, _, name) =>
            new GlobalFloorRankData { nickname = name, card = cardAt(place), floor = 20 - (place / 12), areaID = (byte)(place % 3) }));
    }

    private static void loadGuilds()
    {
        var guilds = SamplePlayer.account.guildControl;
        var places = Enumerable.Range(1, 20).Select(place => (place, name: GUILDS[(place - 1) % GUILDS.Length], icon: (byte)(place % 12))).ToList();
        guilds.addGuildRankList(places.ConvertAll(guild => new GuildRankData
        {
            rank = (ushort)guild.place,
            guildName = guild.name,
            icon = guild.icon,
            level = 5 - (guild.place / 5),
            contribution = 98_400 / guild.place,
        }));
        guilds.updateMyRank();
        guilds.copyGuildRaidRankInfo(places.ConvertAll(guild =>
            new RaidRankData { guildRealName = guild.name, guildIcon = guild.icon, usedTime = 200 + (17 * guild.place) }));
        EventModule.raise<FinishLoadGuildRankListEvent>();
    }
}

[SampleOf(UIPaths.ALL_RANK + " floors")]
public class AllRankFloorSample : AllRankSample
{
    protected override TabType tab => TabType.AllRank_ShengYuan;
}

[SampleOf(UIPaths.ALL_RANK + " global")]
public sealed class AllRankGlobalFloorSample : AllRankFloorSample
{
    protected override bool showsAllServers => true;
}

[SampleOf(UIPaths.ALL_RANK + " empty")]
public sealed class AllRankEmptySample : AllRankSample
{
    protected override bool showsAllServers => true;
}

[SampleOf(UIPaths.ALL_RANK + " guilds")]
public class AllRankGuildSample : AllRankSample
{
    protected override TabType tab => TabType.AllRank_GongHui;
}

[SampleOf(UIPaths.ALL_RANK + " raids")]
public sealed class AllRankRaidSample : AllRankSample
{
    protected override TabType tab => TabType.AllRank_TuanBen;
}

[SampleOf(UIPaths.ALL_RANK + " own guild")]
public sealed class AllRankOwnGuildSample : AllRankGuildSample
{
    protected override bool hasGuild => true;
}
