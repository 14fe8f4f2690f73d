using System.Text;
using brav.vrk.battle.logic.skill.etc;
using static ProtoC.EQUIP_DETAIL_TYPE;

namespace game.ui.uidata.bag;

// Formats equipment entries, affixes and generation rows. A missing table row gives an empty string.
public static partial class BagUIUtils
{
    public static string getEquipEntryString(EquipEntry entry) => (EQUIP_DETAIL_TYPE)entry.detailType switch
    {
        EDT_ATTR => getItemAttrString(entry.body.attribute.attr),
        EDT_ABILITY => getAbilityDesc(entry.body.ability.abilityID),
        EDT_SKILL_STRENGTH when entry.body.skillStrength is var strength =>
            getSkillStrengthString(strength.skillID, strength.strengthType, strength.value),
        EDT_BUFF => getBuffDesc(entry.body.buff.buffID),
        _ => "",
    };

    /// <param name="additionValue">The bonus of the affix's level.</param>
    /// <param name="additionValue2">The bonus for the upper end of a range.</param>
    public static string getAffixString(EquipAffix affix, int additionValue, int additionValue2, int enhanceRate) =>
        (EQUIP_DETAIL_TYPE)affix.data.detailType switch
        {
            EDT_ATTR => getItemAttrString(
                affix.data.body.attribute.attr, additionValue: additionValue, additionValue2: additionValue2, enhanceRate: enhanceRate),
            EDT_ABILITY => getAbilityDesc(affix.data.body.ability.abilityID) + " "
                + getSumWithParts(additionValue, getExtraValue(additionValue, enhanceRate), static number => $"{number}"),
            EDT_BUFF => getBuffDesc(affix.data.body.buff.buffID),
            _ => "",
        };

    /// <summary>Formats a generation detail with its range of possible values.</summary>
    /// <param name="addResult1">With <paramref name="addResult2"/>, shown in place of the range unless both are 0.</param>
    public static string getRandomAttrString(ItemGenerateAttrDetail detail, int addResult1 = 0, int addResult2 = 0)
    {
        var hasResult = addResult1 != 0 || addResult2 != 0;
        return (EQUIP_DETAIL_TYPE)detail.detailType switch
        {
            EDT_ATTR when hasResult =>
                getAttrString(detail.body.attribute.infoList[0].type, addResult1, addResult2 != 0 ? addResult2 : addResult1),
            EDT_ATTR => getPossibleAttrString((ITEM_ATTR_TYPE)detail.body.attribute.itemAttrType, detail.body.attribute.infoList),
            EDT_ABILITY => getAbilityDesc(detail.body.ability.abilityID) + (hasResult ? $" {addResult1}" : ""),
            EDT_SKILL_STRENGTH when detail.body.skillStrength is var strength =>
                $"{getSkillName((uint)strength.skillID)}{getStrengthName(strength.strengthType)}{strength.minValue}→{strength.maxValue}",
            EDT_BUFF => getBuffDesc(detail.body.buff.buffID),
            _ => "",
        };
    }

    /// <summary>Replaces the builder's text with the details of a generation row. An unknown row leaves it unchanged.</summary>
    public static void getDescString(uint generateID, bool appendLine, StringBuilder builder)
    {
        if (ItemGenerateAttrReader.getInstance().getItem(generateID) is not { } row)
            return;
        builder.Clear();
        foreach (var detail in row.detailList)
            builder.Append(getFixedAttrString(detail)).Append(appendLine ? "\n" : "");
    }

    /// <summary>Returns the line of a detail whose values aren't rolled, such as those of talents and guild skills.</summary>
    public static string getFixedAttrString(ItemGenerateAttrDetail detail)
    {
        if (detail.detailType != (byte)EDT_ATTR)
            return getRandomAttrString(detail);
        var infos = detail.body.attribute.infoList;
        var value = scale(infos[0].valueType, infos[0].minValue);
        var max = infos.Count > 1 ? scale(infos[1].valueType, infos[1].minValue) : value;
        return getAttrDesc(infos[0].type, value, 0, max, 0, hasMax: value != max);
    }

    /// <summary>Returns null for a row that is unknown or empty.</summary>
    public static List<ItemGenerateAttrDetail>? getAttrDetailList(uint generateID) =>
        ItemGenerateAttrReader.getInstance().getItem(generateID)?.detailList is { Count: > 0 } details ? details : null;

    public static string getSkillString(SkillDetail skill, bool showLevel) =>
        findSkill(skill.skillID) is { } info ? info.name + (showLevel ? $"Lv{skill.skillLevel}" : "") : "";

    public static string getSkillStrengthString(int skillID, byte strengthType, int value) =>
        (EQUIP_SKILL_STRENGTH_TYPE)strengthType switch
        {
            EQUIP_SKILL_STRENGTH_TYPE.ESST_LEVEL =>
                TipsStringTable.BaseEquipTips_LevelUp.format(getSkillName((uint)skillID), value),
            EQUIP_SKILL_STRENGTH_TYPE.ESST_DAMAGE =>
                TipsStringTable.BaseEquipTips_DamageUp.format(getSkillName((uint)skillID), value),
            _ => "",
        };

    /// <summary>Replaces the builder's text with the equipment's name and level, prefixed with its affix if it has exactly one.</summary>
    public static void setAffixNameString(Item item, StringBuilder builder) =>
        builder.Clear().Append($"{ItemUIUtils.getNameWithSingleAffix(item)} Lv{item.body.equip.level}");

    public static SkillInfo? findSkill(uint skillID) => SkillReader.getInstance().getItem(skillID)?.getInfo();

    public static string getSkillName(uint skillID) => findSkill(skillID)?.name.getText() ?? $"{CommonStringTable.UnknownSkill}";

    public static string getAbilityDesc(int abilityID) =>
        AbilityReader.getInstance().getItem((uint)abilityID)?.desc.getText() ?? "";

    public static string getBuffDesc(int buffID) => BuffReader.getInstance().getItem((uint)buffID)?.desc.getText() ?? "";

    private static string? getStrengthName(byte strengthType) =>
        strengthType == (byte)EQUIP_SKILL_STRENGTH_TYPE.ESST_DAMAGE ? CommonStringTable.DmgUp : CommonStringTable.LevelUp;

    private static string getPossibleAttrString(ITEM_ATTR_TYPE kind, List<AttributeGenerateInfo> infos)
    {
        if (infos.Count is not (1 or 2))
            return "";
        var type = infos[0].type;
        var name = getAttributeName(infos[0].type);
        var min = scale(infos[0].valueType, infos[0].minValue);
        var max = scale(infos[0].valueType, infos[0].maxValue);
        debuger.assert(infos.Count == 1 || kind == ITEM_ATTR_TYPE.IAT_DAMAGE, $"这个属性不应该有第二条{name}");
        return kind switch
        {
            ITEM_ATTR_TYPE.IAT_ATTR => getAttrPrefix(type, "+") + getValueRange(type, min, max, "→"),
            ITEM_ATTR_TYPE.IAT_DAMAGE when infos is [_, var upper] =>
                $"{name} {range(min, max)} ~ {range(upper.minValue, upper.maxValue)}",
            ITEM_ATTR_TYPE.IAT_DAMAGE => $"{name} {range(min, max)}",
            _ => "",
        };

        static string range(int from, int to) => from == to ? $"{from}" : $"{from}→{to}";
    }
}
