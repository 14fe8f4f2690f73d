using brav.conf;
using brav.vrk.guild;
using brav.vrk.guild.e;
using game.ui.samples;
using static ProtoC.DYNAMIC_TYPE;
using static ProtoC.POSITION_TYPE;

namespace game.ui.uidata.guild;

/// <summary>Opens a guild screen without a server: its requests are dropped, and the sample supplies their answers.</summary>
/// <param name="taps">The nodes to tap once the screen is open.</param>
public abstract class GuildSample(params string[] taps) : ScreenSample
{
    protected static readonly string[] GUILDS =
        ["长夜守灯会", "余烬兄弟团", "白鸦旅团", "Lampless Kings", "霜语书院", "铁砧与麦酒", "月下拾荒者", "深渊观光队", "不灭之火第七远征军", "苔藓俱乐部"];

    private const int OWN_GUILD = 2;
    private const int TODAY = 1_790_000_000; // for dates, because samples have no server time

    private static readonly string[] PLAYERS = ["不灭的守夜人阿尔德", "霜语", "Nightjar", "灰烬里的猫", "铁砧老三", "月下独行", "Wren", "拾荒的小满"];
    private static readonly POSITION_TYPE[] POSITIONS = [PT_PRESIDENT, PT_ACTING_PRESIDENT, PT_ADMIN, PT_ADMIN, PT_RECRUITER];

    protected static GuildControl guild => SamplePlayer.account.guildControl;

    protected virtual string path => UIPaths.GUILD;

    protected static string playerAt(int index) => PLAYERS[index % PLAYERS.Length];

    protected static GuildData guildAt(int index) => new()
    {
        name = GUILDS[index],
        realName = GUILDS[index],
        declaration = "走到哪里，哪里就是营地。每周六誓约战场见，欢迎每天上线的朋友。",
        level = (ushort)(4 - index / 3),
        members = (uint)(24 - 2 * index),
        contribution = 7_200 - 640 * index,
        icon = (byte)index,
        ownerName = playerAt(index),
        dayContribution = 5,
    };

    protected sealed override void open()
    {
        SamplePlayer.inCamp();
        GMConfig.Instance.showGuildMask = 1;
        UIModule.getInstance().openOverlay(path);
        CommandModule.getInstance().reset();
        answerOpening();
        foreach (var button in taps)
        {
            tap(UIModule.getInstance().getTop()!.Node.Need(button));
            CommandModule.getInstance().reset();
        }
        answerTaps();
    }

    protected virtual void answerOpening()
    {
        loadOwnGuild();
        EventModule.raise<OpenMyGuildEvent>();
    }

    protected virtual void answerTaps() { }

    /// <summary>Makes the sample player the president of a guild.</summary>
    public static void loadOwnGuild()
    {
        GMConfig.Instance.showGuildMask = 1;
        var now = time.now();
        guild.loadMyGuildInfo(new()
        {
            data = guildAt(OWN_GUILD),
            notice = "每天记得签到和捐献。\n周六晚上八点集合，一起上誓约战场。",
            gcash = 48_600,
            development = [new() { type = 0, level = 2, upgradeTime = now - 1 }, new() { type = 3, level = 2, upgradeTime = now + 380 }],
            skills = [new() { skillIndex = 1, level = 4 }, new() { skillIndex = 2, level = 2 }, new() { skillIndex = 4, level = 3 }],
        });
        guild.guildCash = 640;
        guild.donateTakenList.Add(2);
        guild.addMembersInfo([.. Enumerable.Range(0, 20).Select(memberAt)]);
        guild.loadInitiationList([.. Enumerable.Range(4, 4).Select(static index => memberAt(index).data)]);
        guild.addGuildNews((byte)DYT_DONATE, playerAt(1), null, 2, TODAY - 600);
        guild.addGuildNews((byte)DYT_POSITION, SamplePlayer.NICKNAME, playerAt(2), (int)PT_ADMIN, TODAY - 4_000);
        guild.addGuildNews((byte)DYT_KICK, SamplePlayer.NICKNAME, playerAt(0), -1, TODAY - 9_000);
        foreach (var (index, type) in new[] { DYT_JOIN, DYT_NOTICE, DYT_HUNT, DYT_AUTOCHANGEPOSITION, DYT_EXIT, DYT_ICON }.Index())
            guild.addGuildNews((byte)type, playerAt(index), null, -1, TODAY - 20_000 * (index + 1));
    }

    private static MemberData memberAt(int index) => new()
    {
        data = new()
        {
            userID = SamplePlayer.USER_ID + index,
            nickname = index == 0 ? SamplePlayer.NICKNAME : playerAt(index - 1),
            level = (ushort)(32 - index),
        },
        position = (byte)(index < POSITIONS.Length ? POSITIONS[index] : PT_ELITE),
        contribution = (uint)(1_500 - 70 * index),
        dayContribution = index % 3 * 30,
        weekContribution = 420 - 20 * index,
        joinTime = TODAY - (60 - 3 * index) * time.SECS_PER_DAY,
        online = index % 3 != 2,
        state = (byte)(index % 2),
    };
}

public abstract class GuildlessSample(params string[] taps) : GuildSample(taps)
{
    protected override void answerOpening()
    {
        guild.loadGuildDatas([.. Enumerable.Range(0, GUILDS.Length).Select(guildAt)]);
        guild.addJoinList(GUILDS[1]);
        guild.leaveGuildTime = time.now() - time.SECS_PER_HOUR;
        EventModule.raise<FinishLoadGuildListEvent>();
    }
}

[SampleOf(UIPaths.GUILD)]
public sealed class GuildMainSample : GuildSample;

[SampleOf(UIPaths.GUILD + " list")]
public sealed class GuildListSample : GuildlessSample;

[SampleOf(UIPaths.GUILD + " card")]
public sealed class GuildCardSample() : GuildlessSample("Join/List/View/Rows/Row (0)");

[SampleOf(UIPaths.GUILD + " search")]
public sealed class GuildSearchSample : GuildlessSample
{
    protected override void answerTaps() => EventModule.raise<FinishSerachGuildEvent>(static e => e.data = guildAt(0));
}

[SampleOf(UIPaths.GUILD + " create")]
public sealed class GuildCreateSample() : GuildlessSample("Join/Found");

[SampleOf(UIPaths.GUILD + " icons")]
public sealed class GuildIconsSample() : GuildSample("Pages/Main/Base/Edit", "Create/ChangeIcon", "Create/Icons/List/View/Rows/Row (0)/Icon (2)");

[SampleOf(UIPaths.GUILD + " news")]
public sealed class GuildNewsSample() : GuildSample("Pages/Main/Detail/Buttons/News");

[SampleOf(UIPaths.GUILD + " donation")]
public sealed class GuildDonationSample() : GuildSample("Pages/Main/Detail/Buttons/Donate");

[SampleOf(UIPaths.GUILD + " members")]
public sealed class GuildMembersSample() : GuildSample("Tabs/Members");

[SampleOf(UIPaths.GUILD + " appoint")]
public sealed class GuildAppointSample() : GuildSample("Tabs/Members", "Pages/Members/List/View/Rows/Row (1)", "Pages/Members/Card/Appoint");

[SampleOf(UIPaths.GUILD + " applicants")]
public sealed class GuildApplicantsSample() : GuildSample("Tabs/Members", "Pages/Members/ShowApplicants");

[SampleOf(UIPaths.GUILD + " rights")]
public sealed class GuildRightsSample() : GuildSample("Tabs/Members", "Pages/Members/ShowRights");

[SampleOf(UIPaths.GUILD + " development")]
public sealed class GuildDevelopmentSample() : GuildSample("Tabs/Development", "Pages/Development/Entries/Skills");

[SampleOf(UIPaths.GUILD + " welfare")]
public sealed class GuildWelfareSample() : GuildSample("Tabs/Welfare");

[SampleOf(UIPaths.GUILD + " skills")]
public sealed class GuildSkillsSample() : GuildSample("Tabs/Welfare", "Pages/Welfare/Skills/Open");

[SampleOf(UIPaths.GUILD + " help")]
public sealed class GuildHelpSample() : GuildSample("Tabs/Members", "Help");

[SampleOf(UIPaths.GUILD + " rank")]
public sealed class GuildRankSample() : GuildSample("Tabs/Rank")
{
    protected override void answerTaps()
    {
        guild.addGuildRankList([.. Enumerable.Range(0, GUILDS.Length).Select(guildAt).Select(static (data, index) => new GuildRankData
        {
            rank = (ushort)(index + 1),
            guildName = data.realName,
            contribution = data.contribution,
            ownerName = data.ownerName,
            level = data.level,
            icon = data.icon,
        })]);
        guild.updateMyRank();
        EventModule.raise<FinishLoadGuildRankListEvent>();
    }
}

[SampleOf(UIPaths.GUILD + " battle")]
public sealed class GuildBattleSample() : GuildSample("Tabs/Battle")
{
    protected override void answerTaps()
    {
        guild.guildBattleServerDataList.AddRange(GUILDS.Take(4).Select(static (name, index) =>
            new GuildScoreData { guildName = name, icon = (byte)index, score = 2_840 - 470 * index }));
        EventModule.raise<FinishGetScoreEvent>(static e => e.rankType = (int)MyGuildBattleComponent.RankType.guildRank);
    }
}

[SampleOf(UIPaths.GUILD + " battle-players")]
public sealed class GuildBattlePlayersSample() : GuildSample("Tabs/Battle", "Pages/Battle/Kinds/Players")
{
    protected override void answerTaps()
    {
        guild.guildBattlePersonServerDataList.AddRange(GUILDS.Select(static (name, index) =>
            new PresonScoreData { guildName = name, nickname = playerAt(index), score = 640 - 50 * index }));
        EventModule.raise<FinishGetScoreEvent>(static e => e.rankType = (int)MyGuildBattleComponent.RankType.personRank);
    }
}

[SampleOf(UIPaths.GUILD_RAID_RANK)]
public sealed class GuildRaidRankSample : GuildSample
{
    protected override string path => UIPaths.GUILD_RAID_RANK;

    protected override void answerOpening()
    {
        loadOwnGuild();
        guild.copyGuildRaidRankInfo([.. GUILDS.Select(static (name, index) =>
            new RaidRankData { guildRealName = name, guildIcon = (byte)index, usedTime = 214 + 31 * index })]);
        EventModule.raise<FinishLoadGuildRaidRankEvent>();
    }
}

[SampleOf(UIPaths.GUILD + " level")]
public sealed class GuildLevelSample() : GuildSample("Tabs/Development", "Pages/Development/Entries/Level");
