/*
 * Fills a new world with guilds led by sample characters. Guilds.NamesIn calls Found once, on the
 * first lookup of guild names, after setting hasSamples so that lookups made while founding don't
 * start it again. Found deals characters from one queue into the templates, then sets the day's
 * donations and the developments. IsSample tells these members from users by their ID, and In and
 * DailyDonations rely on it.
 */
using brav;
using static ProtoC.POSITION_TYPE;

namespace LocalServer.Game;

/// <summary>Guilds of sample characters, so that one player alone has guilds to join, members to manage and rivals.</summary>
public static class SampleGuilds
{
    private const int ApplicantCount = 3;
    private const string Notice = "每天记得签到和捐献，周六一起上誓约战场。";

    private static readonly POSITION_TYPE[] Offices = [PT_PRESIDENT, PT_ACTING_PRESIDENT, PT_ADMIN, PT_ADMIN, PT_RECRUITER];

    /// <summary>
    /// The sizes add up to 81, and Found needs that many characters, or Dequeue throws. Applicants
    /// takes the last 3 of the same sequence, so they stay outside the guilds only if it has at
    /// least 84.
    /// </summary>
    private static readonly (string Name, string Declaration, ushort Level, int Size)[] Templates =
    [
        ("长夜守灯会", "灯在人在。每周六誓约战场见。", 4, 20),
        ("余烬兄弟团", "专攻沉没王庭，欢迎爱下副本的朋友。", 3, 16),
        ("白鸦旅团", "走到哪里，哪里就是营地。", 3, 13),
        ("霜语书院", "研究配装，互相解答，新人有人带。", 2, 11),
        ("铁砧与麦酒", "白天打铁，晚上喝酒。", 2, 9),
        ("月下拾荒者", "休闲养老，不强制捐献。", 1, 7),
        ("深渊观光队", "只看风景，偶尔打怪。", 1, 5),
    ];

    public static bool IsSample(this MemberData member) => member.data.userID < Census.FirstUserID;

    /// <summary>The guilds that sample characters lead. They admit every applicant at once.</summary>
    public static IEnumerable<Guild> In(GameServer game) => game.RankGuilds().Where(guild => guild.President.IsSample());

    /// <summary>Half of the sample members count as having donated when a day starts.</summary>
    public static int DailyDonations(List<MemberData> members) => members.Count(IsSample) / 2;

    /// <summary>Characters outside the sample guilds, who apply to each guild that a player founds.</summary>
    public static IEnumerable<GuidUserData> Applicants() => Characters().TakeLast(ApplicantCount);

    internal static void Found(GameServer game)
    {
        var characters = new Queue<GuidUserData>(Characters());
        foreach (var (icon, (name, declaration, level, size)) in Templates.Index())
        {
            var guild = Guild.Found(game, name, declaration, (byte)icon, funds: level * 8_000);
            (guild.Data.level, guild.Detail.notice) = (level, Notice);
            // Seniority falls from size to 1: in a guild of 20, the president gets 20 and the last
            // member 1.
            for (var seat = 0; seat < size; seat++)
                AddMember(guild, characters.Dequeue(), seat, seniority: size - seat);
            // Counts the enrolled members, so it must follow the loop; 13 sample members give 6.
            guild.Data.dayContribution = DailyDonations(guild.Members);
            Develop(guild, level);
        }
    }

    /// <summary>
    /// The level drops by one for every four IDs: ID 10 gives 40 - 2 = 38. An ID above 163 would go
    /// negative and wrap in the cast.
    /// </summary>
    private static IEnumerable<GuidUserData> Characters() => SampleContenders.All().Select(contender =>
        new GuidUserData { userID = contender.UserID, nickname = contender.Nickname, level = (ushort)(40 - contender.UserID / 4), remarks = "" });

    private static void AddMember(Guild guild, GuidUserData character, int seat, int seniority)
    {
        var member = guild.Enrol(character, seat < Offices.Length ? Offices[seat] : PT_ELITE);
        // Seniority 20 means having joined 60 days earlier and contributed 600.
        member.joinTime -= seniority * 3 * time.SECS_PER_DAY;
        member.contribution = (uint)(seniority * 30);
        guild.Data.contribution += (int)member.contribution;
    }

    private static void Develop(Guild guild, int level)
    {
        // Developments lag one level behind the guild but start at 1: a guild of level 4 gets 3,
        // one of level 1 gets 1.
        for (var type = 0; type < (int)DEVELOPMENT_TYPE.DET_COUNT; type++)
            guild.Detail.development.Add(new() { type = (byte)type, level = Math.Max(1, level - 1), upgradeTime = guild.Game.Clock.Now });
        foreach (var skill in GuildSkillDetailInfoReader.getInstance().getAllItem().Values.Take(level))
            guild.Detail.skills.Add(new() { skillIndex = (byte)skill.id, level = (byte)level });
    }
}
