namespace brav.vrk.guild;

/// <summary>What the account knows of guilds.</summary>
[Pending]
public sealed class GuildControl
{
    public int getPosition() => 0;
}
