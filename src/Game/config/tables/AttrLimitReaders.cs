namespace brav.vrk.battle.logic.replaceEquip.etc;

public sealed class ReplaceEquipAttrLimitReader : DataReader<ReplaceEquipAttrLimitReader, EquipAttrLimitInfo>;

public sealed class ReplacePresetAttrLimitReader : DataReader<ReplacePresetAttrLimitReader, ReplacePresetAttrLimitInfo>;
