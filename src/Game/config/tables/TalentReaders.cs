/*
 * Declares two table readers that add nothing to DataReader's lookups.
 */
namespace brav.vrk.common.etc;

public sealed class TalentResetReader : DataReader<TalentResetReader, TalentResetInfo>;

public sealed class PrayItemInfoReader : DataReader<PrayItemInfoReader, PrayItemInfo>;
