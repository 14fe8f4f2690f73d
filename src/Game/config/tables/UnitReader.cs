/*
 * Declares the UnitInfo table's reader, with only DataReader's inherited lookups.
 */
namespace brav.vrk.common.etc;

public sealed class UnitReader : DataReader<UnitReader, UnitInfo>;
