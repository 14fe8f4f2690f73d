/*
 * Gives access to the landform rows through the lookups of DataReader.
 */
namespace brav.vrk.battle.logic.map.etc;

public sealed class LandformInfoReader : DataReader<LandformInfoReader, LandformInfo>;
