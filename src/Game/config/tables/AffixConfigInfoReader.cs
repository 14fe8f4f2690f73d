namespace brav.vrk.common;

public sealed class AffixConfigInfoReader : DataReader<AffixConfigInfoReader, AffixConfigInfo>;
