namespace brav.vrk.common.etc;

public sealed class ResistanceReader : DataReader<ResistanceReader, ResistanceInfo>;

public sealed class DmgDescInfoReader : DataReader<DmgDescInfoReader, DmgDescInfo>;
