namespace brav.vrk.common.etc;

// One row for each level.

public sealed class GuildInfoReader : DataReader<GuildInfoReader, GuildInfo>
{
    public int getMaxLevel() => getLargestKey();
}

public sealed class GuildBlackSmithReader : DataReader<GuildBlackSmithReader, GuildBlackSmithInfo>
{
    public int getMaxLevel() => getLargestKey();
}

public sealed class GuildBusinessReader : DataReader<GuildBusinessReader, GuildBusinessManInfo>
{
    public int getMaxLevel() => getLargestKey();
}

public sealed class GuildHuntReader : DataReader<GuildHuntReader, GuildHuntingInfo>
{
    public int getMaxLevel() => getLargestKey();
}

public sealed class GuildSkillReader : DataReader<GuildSkillReader, GuildSkillInfo>
{
    public int getMaxLevel() => getLargestKey();
}
