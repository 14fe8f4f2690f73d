/*
 * Finds the first pray type whose list contains an equipment type; 0 without one.
 */
namespace brav.vrk.common.etc;

public sealed class PrayTypeReader : DataReader<PrayTypeReader, PrayTypeInfo>
{
    public uint getTypeByEquipType(uint equipType) =>
        findFirst(equipType, static (row, equipType) => row.equipTypes.Contains(equipType))?.type ?? 0;
}
