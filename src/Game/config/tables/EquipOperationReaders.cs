namespace brav.vrk.common.etc;

public sealed class PurifyEquipCostInfoReader : LevelReader<PurifyEquipCostInfoReader, PurificationCostInfo>;

public sealed class ReplaceAttrCostInfoReader : LevelReader<ReplaceAttrCostInfoReader, ReplaceAttrCostInfo>;

public sealed class ReplaceSkillCostInfoReader : LevelReader<ReplaceSkillCostInfoReader, ReplaceSkillCostInfo>;

public sealed class ReplacePresetAttrCostInfoReader : LevelReader<ReplacePresetAttrCostInfoReader, ReplacePresetAttrCostInfo>;

public sealed class ReplaceRateInfoReader : DataReader<ReplaceRateInfoReader, ReplaceRateInfo>;
