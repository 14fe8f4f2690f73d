/*
 * Binds three row types of the mokuai namespace to DataReader, adding no lookups of their own.
 */
namespace brav.vrk.mokuai.etc;

public sealed class MokuaiReader : DataReader<MokuaiReader, MokuaiInfo>;

public sealed class MokuaiGenerateReader : DataReader<MokuaiGenerateReader, MokuaiGenerateInfo>;

public sealed class UnlockMopanCellReader : DataReader<UnlockMopanCellReader, UnlockMopanInfo>;
