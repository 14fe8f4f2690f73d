namespace brav.vrk.battle.logic.bopi.net;

public sealed class BoPiReader : DataReader<BoPiReader, BopiInfo>;
