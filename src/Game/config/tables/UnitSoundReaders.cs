/*
 * Declares two sound table readers that rely on DataReader's lookups.
 */
namespace brav.audio;

public sealed class UnitSFXInfoReader : DataReader<UnitSFXInfoReader, UnitSFXInfo>;

public sealed class EquipExtraSFXInfoReader : DataReader<EquipExtraSFXInfoReader, EquipExtraSFXInfo>;
