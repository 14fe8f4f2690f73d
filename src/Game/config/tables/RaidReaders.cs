/*
 * Binds the raid rank and raid reset rows to their base readers.
 */
namespace brav.vrk.mpraid.etc;

public sealed class MPRaidRankInfoReader : DataReader_8<MPRaidRankInfoReader, MPRaidRankInfo>;

public sealed class MPRaidResetInfoReader : DataReader<MPRaidResetInfoReader, MPRaidResetInfo>;
