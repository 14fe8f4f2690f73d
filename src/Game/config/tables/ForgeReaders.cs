namespace brav.vrk.battle.logic.equip.etc;

public sealed class DrawingInfoReader : DataReader<DrawingInfoReader, DrawingInfo>;

public sealed class ConditionTextInfoReader : DataReader_8<ConditionTextInfoReader, ConditionTextInfo>;

public sealed class DifficultFilterInfoReader : DataReader<DifficultFilterInfoReader, DifficultFilterInfo>;
