using brav.vrk.account;

namespace brav.vrk.guild;

/// <summary>What the account knows of guilds.</summary>
[Pending]
public sealed class GuildControl(Account owner)
{
    public Account owner { get; } = owner;

    public int guildCash;

    public GuildDevelopmentData getDevelopment(DEVELOPMENT_TYPE type) => new() { type = (byte)type, level = 1 };

    public int getDevelopmentLevel(GuildDevelopmentData data) => data.level;

    public int getPosition() => 0;
}
