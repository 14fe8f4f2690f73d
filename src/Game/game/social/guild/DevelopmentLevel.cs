using static ProtoC.DEVELOPMENT_TYPE;

namespace brav.vrk.guild;

/// <summary>The fields that the tables of the four guild buildings share.</summary>
/// <param name="upgradeTime">The seconds that the upgrade to the next level takes.</param>
/// <param name="checkItem">The requirements of that upgrade.</param>
public sealed record DevelopmentLevel(LangText explain, int upgradeTime, GuildDevelopmentCheckItem checkItem)
{
    public static DevelopmentLevel? find(DEVELOPMENT_TYPE type, int level) => type switch
    {
        DET_BLACKSMITH when GuildBlackSmithReader.getInstance().getItem((uint)level) is { } row => new(row.explain, row.upgradeTime, row.checkItem),
        DET_BUSINESSMAN when GuildBusinessReader.getInstance().getItem((uint)level) is { } row => new(row.explain, row.upgradeTime, row.checkItem),
        DET_HUNTING when GuildHuntReader.getInstance().getItem((uint)level) is { } row => new(row.explain, row.upgradeTime, row.checkItem),
        DET_SKILL when GuildSkillReader.getInstance().getItem((uint)level) is { } row => new(row.explain, row.upgradeTime, row.checkItem),
        _ => null,
    };

    public static int getMaxLevel(DEVELOPMENT_TYPE type) => type switch
    {
        DET_BLACKSMITH => GuildBlackSmithReader.getInstance().getMaxLevel(),
        DET_BUSINESSMAN => GuildBusinessReader.getInstance().getMaxLevel(),
        DET_HUNTING => GuildHuntReader.getInstance().getMaxLevel(),
        DET_SKILL => GuildSkillReader.getInstance().getMaxLevel(),
        _ => 0,
    };
}
