namespace LocalServer.Game;

/// <summary>Each guild's first and fastest pass of one raid floor.</summary>
public sealed partial class GuildRaidResults(GameServer game, int floor)
{
    private const int MaxRanked = 100;
    private const int FirstSamplePassAt = 1_767_225_600; // 2026-01-01
    private const int SampleTeamSize = 5;

    private Stored Record => game.Store.Get<Stored>($"guild-raid/{floor}");

    public List<RaidRankData> ByDate() => [.. Record.first.Concat(SamplePasses()).OrderBy(pass => pass.sendTime).Take(MaxRanked)];

    public List<RaidRankData> BySpeed() => [.. Record.fastest.Concat(SamplePasses()).OrderBy(pass => pass.usedTime).Take(MaxRanked)];

    /// <summary>Returns whether it is the guild's first pass.</summary>
    public bool Add(RaidRankData pass)
    {
        bool IsSameGuild(RaidRankData other) => other.guildRealName.ToString() == pass.guildRealName;

        if (!Record.fastest.Exists(best => IsSameGuild(best) && best.usedTime <= pass.usedTime))
        {
            Record.fastest.RemoveAll(IsSameGuild);
            Record.fastest.Add(pass);
        }
        if (Record.first.Exists(IsSameGuild))
            return false;
        Record.first.Add(pass);
        return true;
    }

    private IEnumerable<RaidRankData> SamplePasses() => SampleGuilds.In(game)
        .Where(guild => guild.Data.level > 1 && !Record.first.Exists(pass => pass.guildRealName == guild.Name))
        .Select((guild, place) => new RaidRankData
        {
            raidID = floor,
            usedTime = 240 + (37 * ((place + floor) % 5)) + place,
            sendTime = FirstSamplePassAt + (floor + 2 * place) * 93_817,
            userList = guild.Members.Take(SampleTeamSize)
                .Select(member => new InstanceUserData { userID = member.data.userID, nickname = member.data.nickname }).ToList(),
            guildName = guild.Name,
            guildRealName = guild.Name,
            world = GameServer.WorldID,
            guildIcon = guild.Data.icon,
        });

    [Record]
    internal sealed partial class Stored
    {
        public List<RaidRankData> first = [];
        public List<RaidRankData> fastest = [];
    }
}
