/*
 * Merges the conversion into the unit's attributes once, on entry. Leaving the skill doesn't
 * revert it, as there is no exit step here.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Converts one attribute into another permanently.</summary>
[Record]
public partial class AddAttributeTurnLogic : SkillTemplateLogic
{
    public bool isShift; // the first attribute loses what is converted
    public byte priority;
    public BATTLE_ATTRIBUTE_TYPE fromAttrType;
    public VALUE_TYPE fromValueType;
    public int fromValue;
    public BATTLE_ATTRIBUTE_TYPE toAttrType;
    public VALUE_TYPE toValueType;
    public int toValue;
    public VALUE_TYPE maxValueType;
    public int maxValue;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // One permillage type among the three rejects the whole conversion, and the unit stays as
        // it was.
        if (VALUE_TYPE.VT_PERMILLAGE == fromValueType || VALUE_TYPE.VT_PERMILLAGE == toValueType || VALUE_TYPE.VT_PERMILLAGE == maxValueType)
            debuger.error("尚不支持");
        else
            unit.attribute.mergeAttrTurn(
                fromAttrType, toThousandths(fromValueType, fromValue),
                toAttrType, toThousandths(toValueType, toValue),
                toThousandths(maxValueType, maxValue), priority, isShift);
    }

    /// <summary>
    /// A VT_FIX value of 5 becomes 5000, and other types pass through unchanged. Fixed values must
    /// stay within 2147483 either way to fit an int.
    /// </summary>
    private static int toThousandths(VALUE_TYPE type, int value) => type == VALUE_TYPE.VT_FIX ? value * 1000 : value;
}
