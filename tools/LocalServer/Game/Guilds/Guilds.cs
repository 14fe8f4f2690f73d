namespace LocalServer.Game;

/// <summary>Finds guilds and checks whether a user may join one.</summary>
public static class Guilds
{
    /// <summary>Best first.</summary>
    public static List<Guild> RankGuilds(this GameServer game) =>
        [.. NamesIn(game).Select(name => new Guild(game, name)).OrderByDescending(guild => (guild.Data.level, guild.Data.contribution))];

    public static Guild? FindGuild(this GameServer game, string name) =>
        NamesIn(game).Exists(known => known == name) ? new Guild(game, name) : null;

    public static Guild? FindGuild(this User user) =>
        user.Section<Membership>().guildName.ToString() is { Length: > 0 } name ? new Guild(user.Game, name) : null;

    /// <summary>Refuses the request of a player who is in no guild.</summary>
    public static Guild NeedGuild(this Player player) => player.User.FindGuild() ?? throw new Refusal();

    /// <summary>Refuses the request unless the player's position has the right.</summary>
    public static Guild NeedGuild(this Player player, AUTHORITY_TYPE right)
    {
        var guild = player.NeedGuild();
        Refusal.Unless(guild.Allows(player, right));
        return guild;
    }

    /// <summary>Refuses the request unless the player is a guild's president.</summary>
    public static Guild NeedOwnGuild(this Player player)
    {
        var guild = player.NeedGuild();
        Refusal.Unless(guild.PositionOf(player) == POSITION_TYPE.PT_PRESIDENT);
        return guild;
    }

    public static bool HasGuildLevel(this User user) => user.Characters.Any(player => player.Detail.level >= Settings.guild_system_level_condition);

    /// <summary>Whether the user has left a guild too recently to join another.</summary>
    public static bool MustWaitForGuild(this User user) =>
        user.Game.Clock.IsBefore(user.Section<Membership>().leftAt + Settings.leave_guild_cooldown_time, Settings.leave_guild_cooldown_time);

    /// <summary>False for a shop of the guild merchant that the user's guild hasn't unlocked.</summary>
    public static bool CanEnterShop(this User user, uint shopID) =>
        GuildBusinessReader.getInstance().getAllItem().Values.FirstOrDefault(row => row.shopID == shopID) is not { } row
        || user.FindGuild()?.LevelOf(DEVELOPMENT_TYPE.DET_BUSINESSMAN) >= row.id;

    public static GuidUserData ToGuildUser(this Player player) =>
        new() { userID = player.ID, nickname = player.Nickname, level = (ushort)player.Detail.level, remarks = "" };

    private static List<UTF8String> NamesIn(GameServer game)
    {
        var directory = game.Section<GuildDirectory>();
        if (!directory.hasSamples)
        {
            directory.hasSamples = true;
            SampleGuilds.Found(game);
        }
        return directory.names;
    }
}
