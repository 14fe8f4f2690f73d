namespace brav.vrk.common.etc;

public sealed class PurifyEquipCostInfoReader : DataReader<PurifyEquipCostInfoReader, PurificationCostInfo>;

public sealed class ReplaceAttrCostInfoReader : DataReader<ReplaceAttrCostInfoReader, ReplaceAttrCostInfo>;

public sealed class ReplaceSkillCostInfoReader : DataReader<ReplaceSkillCostInfoReader, ReplaceSkillCostInfo>;

public sealed class ReplacePresetAttrCostInfoReader : DataReader<ReplacePresetAttrCostInfoReader, ReplacePresetAttrCostInfo>;

public sealed class ReplaceRateInfoReader : DataReader<ReplaceRateInfoReader, ReplaceRateInfo>;
