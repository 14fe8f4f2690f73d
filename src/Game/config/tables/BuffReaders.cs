namespace brav.vrk.common.etc;

public sealed class BuffReader : DataReader<BuffReader, BuffInfo>;

public sealed class CurseBuffReader : DataReader<CurseBuffReader, CurseBuffInfo>;

public sealed class ComboAbilityInfoReader : DataReader<ComboAbilityInfoReader, ComboAbilityInfo>;

public sealed class CurseAltarOptionInfoReader : DataReader_8<CurseAltarOptionInfoReader, CurseAltarOptionInfo>;

public sealed class WarningConditionInfoReader : DataReader<WarningConditionInfoReader, WarningConditionInfo>;
