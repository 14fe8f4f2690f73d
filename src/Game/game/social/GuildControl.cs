using brav.vrk.account;

namespace brav.vrk.guild;

/// <summary>What the account knows of guilds.</summary>
[Pending]
public sealed class GuildControl(Account owner)
{
    public Account owner { get; } = owner;

    public int guildCash;

    public int getPosition() => 0;
}
