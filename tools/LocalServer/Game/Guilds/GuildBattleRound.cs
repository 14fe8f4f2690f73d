using brav;
using brav.vrk.guild;

namespace LocalServer.Game;

/// <summary>One week's guild battle, from one refresh of the rankings to the next.</summary>
public sealed partial class GuildBattleRound(GameServer game, int startedAt)
{
    private const int MaxRanked = 100;

    public static GuildBattleSchedule Schedule => GuildBattleSchedule.find() ?? throw new Refusal();

    public int StartedAt => startedAt;

    /// <summary>When the rankings are final.</summary>
    public int SettledAt => startedAt - Schedule.refreshTime + Schedule.settleTime;

    public GuildBattleRound Previous => new(game, startedAt - time.SECS_PER_WEEK);

    public GuildBattleRound Next => new(game, startedAt + time.SECS_PER_WEEK);

    private Stored Record => game.Store.Get<Stored>($"guild-battle/{startedAt}");

    public static GuildBattleRound Current(GameServer game)
    {
        var refresh = game.Clock.StartOfWeek + Schedule.refreshTime;
        return new(game, refresh <= game.Clock.Now ? refresh : refresh - time.SECS_PER_WEEK);
    }

    /// <summary>The round that a champion has entered.</summary>
    public static GuildBattleRound Of(Player champion) =>
        champion.User.Section<GuildBattleEntry>().round is not 0 and var round ? new(champion.Game, round) : Current(champion.Game);

    public List<PresonScoreData> RankPlayers() => [.. AllScores().OrderByDescending(entry => entry.score).Take(MaxRanked)];

    /// <summary>A guild's score is the sum of the scores earned under its name.</summary>
    public List<GuildScoreData> RankGuilds() =>
    [
        .. AllScores().GroupBy(entry => entry.guildName.ToString())
            .Select(team => new GuildScoreData
            {
                guildName = team.Key,
                icon = game.FindGuild(team.Key)?.Data.icon ?? 0,
                score = team.Sum(entry => entry.score),
            })
            .OrderByDescending(entry => entry.score).Take(MaxRanked),
    ];

    public int ScoreOf(User user) => Record.scores.Find(entry => entry.userID == user.ID)?.score ?? 0;

    public int ScoreOf(Guild? guild) => AllScores().Where(entry => entry.guildName == guild?.Name).Sum(entry => entry.score);

    public void AddScore(int userID, string nickname, string guildName, int score)
    {
        var entry = Record.scores.FindOrAdd(known => known.userID == userID, () => new() { userID = userID });
        (entry.nickname, entry.guildName, entry.score) = (nickname, guildName, entry.score + score);
    }

    /// <summary>
    /// Whether a member had joined the guild by the settlement, and so shares its reward. One who seems to join later than now
    /// did so while the machine's date was wrong.
    /// </summary>
    public bool Shares(MemberData member) =>
        member.joinTime < SettledAt || member.joinTime > game.Clock.Now;

    /// <param name="type">The kind of reward, as the request names it.</param>
    public bool HasClaimed(User user, byte type) => Record.claims.Exists(claim => claim.userID == user.ID && claim.type == type);

    public void NoteClaim(User user, byte type) => Record.claims.Add(new() { userID = user.ID, type = type });

    private IEnumerable<PresonScoreData> AllScores() => Record.scores.Concat(SampleScores());

    /// <summary>The officers of the sample guilds score differently in each round.</summary>
    private IEnumerable<PresonScoreData> SampleScores()
    {
        var random = new Random(startedAt);
        return SampleGuilds.In(game).OrderBy(guild => guild.Name, StringComparer.Ordinal).SelectMany(guild => guild.Members
            .Where(member => member.IsSample() && member.position < (byte)POSITION_TYPE.PT_ELITE)
            .Select(member => new PresonScoreData
            {
                userID = member.data.userID,
                nickname = member.data.nickname,
                guildName = guild.Name,
                score = 10 * guild.Data.level * random.Next(2, 9),
            }));
    }

    [Record]
    internal sealed partial class Stored
    {
        public List<PresonScoreData> scores = [];
        public List<Claim> claims = [];
    }

    [Record]
    internal sealed partial class Claim
    {
        public int userID;
        public byte type;
    }
}
