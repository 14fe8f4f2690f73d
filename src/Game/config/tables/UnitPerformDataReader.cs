/*
 * Scales table heights by 0.001, so 1800 gives 1.8.
 */
namespace brav.vrk.battle.perform.etc;

public sealed class UnitPerformDataReader : DataReader<UnitPerformDataReader, UnitPerformData>
{
    public float getPerformHeight(uint unitID) => (getItem(unitID)?.height ?? 0) * 0.001f;
}
