namespace brav.vrk.battle.logic.room.etc;

public sealed class HuntingInfoReader : DataReader<HuntingInfoReader, HuntingInfo>;

public sealed class HuntingRandomInfoReader : DataReader<HuntingRandomInfoReader, HuntingRandomInfo>;
