/*
 * Declares three separate readers for weight change tables, so each table is loaded and looked up
 * through its own type.
 */
namespace brav.vrk.battle.logic.randomEvent;

public sealed class NewbieWeightChangeInfoReader : DataReader<NewbieWeightChangeInfoReader, NewbieWeightChangeInfo>;

public sealed class OpeningWeightChangeInfoReader : DataReader<OpeningWeightChangeInfoReader, OpeningWeightChangeInfo>;

public sealed class GlobalWeightChangeInfoReader : DataReader<GlobalWeightChangeInfoReader, GlobalWeightChangeInfo>;
