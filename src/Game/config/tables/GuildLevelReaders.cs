/*
 * Binds five guild row types to LevelReader and adds no members, so their lookups all come from
 * that base. GuildSkillInfo is also read by GuildSkillInfoReader, through DataReader.
 */
namespace brav.vrk.common.etc;

public sealed class GuildInfoReader : LevelReader<GuildInfoReader, GuildInfo>;

public sealed class GuildBlackSmithReader : LevelReader<GuildBlackSmithReader, GuildBlackSmithInfo>;

public sealed class GuildBusinessReader : LevelReader<GuildBusinessReader, GuildBusinessManInfo>;

public sealed class GuildHuntReader : LevelReader<GuildHuntReader, GuildHuntingInfo>;

public sealed class GuildSkillReader : LevelReader<GuildSkillReader, GuildSkillInfo>;
