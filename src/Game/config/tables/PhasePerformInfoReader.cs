/*
 * Gives access to the phase perform rows through the lookups of DataReader.
 */
namespace brav.vrk.battle.logic.floor;

public sealed class PhasePerformInfoReader : DataReader<PhasePerformInfoReader, PhasePerformInfo>;
