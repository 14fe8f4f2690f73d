/*
 * Binds guild creation, donation reward, skill and broadcast rows to DataReader without adding
 * members, so a change to that base reaches each of these readers.
 */
namespace brav.vrk.common.etc;

public sealed class GuildCreateInfoReader : DataReader<GuildCreateInfoReader, GuildCreateInfo>;

public sealed class GuildDonateRewardReader : DataReader<GuildDonateRewardReader, DonateRewardInfo>;

public sealed class GuildSkillInfoReader : DataReader<GuildSkillInfoReader, GuildSkillInfo>;

public sealed class GuildSkillDetailInfoReader : DataReader<GuildSkillDetailInfoReader, GuildSkillDetailInfo>;

public sealed class GuildMpRaidBroadCastReader : DataReader<GuildMpRaidBroadCastReader, BroadcastInfo>;
