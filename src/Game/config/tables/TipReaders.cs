/*
 * Declares three table readers, for loading tips, death tips and difficulty limit errors, using
 * only DataReader's lookups.
 */
namespace brav.vrk.common.etc;

public sealed class LoadingTipInfoReader : DataReader<LoadingTipInfoReader, LoadingTipInfo>;

public sealed class DeathTipInfoReader : DataReader<DeathTipInfoReader, DeathTipInfo>;

public sealed class DifficultLimitErrInfoReader : DataReader<DifficultLimitErrInfoReader, DifficultLimitErrInfo>;
