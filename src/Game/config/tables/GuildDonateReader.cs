namespace brav.vrk.common.etc;

public sealed class GuildDonateReader : DataReader<GuildDonateReader, GuildDonateInfo>
{
    /// <summary>The donations that a player can make in a day.</summary>
    public int getMaxCount() => getLargestKey() + 1;
}
