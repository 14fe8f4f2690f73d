namespace brav.vrk.battle.logic.replaceEquip.etc;

public sealed class ReplaceEquipAttrLimitReader : LevelReader<ReplaceEquipAttrLimitReader, EquipAttrLimitInfo>;

public sealed class ReplacePresetAttrLimitReader : LevelReader<ReplacePresetAttrLimitReader, ReplacePresetAttrLimitInfo>;
