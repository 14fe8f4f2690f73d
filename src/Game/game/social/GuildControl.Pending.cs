namespace brav.vrk.guild;

/// <summary>The player's own guild.</summary>
[Pending]
public sealed class SelfGuildData
{
    public readonly GuildDetailData mainInfo = new();

    public void reset() { }
}
