/*
 * Binds four guild reward row types to DataReader, one reader for each table; they add no lookups,
 * so callers use those of the base.
 */
namespace brav.vrk.common.etc;

public sealed class GuildFirstRankRewardReader : DataReader<GuildFirstRankRewardReader, GuildFirstRankRewardInfo>;

public sealed class GuildSpeedRankRewardReader : DataReader<GuildSpeedRankRewardReader, GuildSpeedRankRewardInfo>;

public sealed class GuildBattleGuildRewardInfoReader : DataReader<GuildBattleGuildRewardInfoReader, GuildBattleGuildRewardInfo>;

public sealed class GuildBattlePresonRewardInfoReader : DataReader<GuildBattlePresonRewardInfoReader, GuildBattlePresonRewardInfo>;
