using System.Text;

namespace brav.vrk.battle.logic.attribute;

/// <summary>An item attribute as a contribution.</summary>
public sealed class UpdaterDataAttr
{
    public ITEM_ATTR_TYPE equipBaseType;
    public UpdaterDataAttrAttr? attrAttr;
    public UpdaterDataAttrTurn? attrTurn;
    public UpdaterDataAttrValue? attrValue;
    public UpdaterDataBuff? attrTurnBuff;

    /// <summary>Copies the attribute. The meaning of its sub-attributes depends on its type.</summary>
    public void setup(ItemAttr itemAttr)
    {
        equipBaseType = (ITEM_ATTR_TYPE)itemAttr.type;
        PyxoArray<SubItemAttr> parts = itemAttr.subItemAttr;
        switch (equipBaseType)
        {
            case ITEM_ATTR_TYPE.IAT_ATTR or ITEM_ATTR_TYPE.IAT_DAMAGE:
                (attrAttr ??= new()).setup(parts);
                break;
            case ITEM_ATTR_TYPE.IAT_ATTR_TURN or ITEM_ATTR_TYPE.IAT_ATTR_SHIFT:
                debuger.assert(parts.Count == 4, "itemAttr.subItemAttr count error");
                (attrTurn ??= new()).setup(parts[0], parts[1], limit: parts[2], priority: parts[3]);
                break;
            case ITEM_ATTR_TYPE.IAT_ATTR_DEMAND or ITEM_ATTR_TYPE.IAT_SUIT_DEMAND or ITEM_ATTR_TYPE.IAT_AFFIX_ADD:
                debuger.assert(parts.Count == 1, "itemAttr.subItemAttr count error");
                attrValue ??= new();
                attrValue.valueType = (VALUE_TYPE)parts[0].valueType;
                attrValue.value = parts[0].value;
                break;
            case ITEM_ATTR_TYPE.IAT_BUFF_TURN:
                (attrTurnBuff ??= new()).setup(parts[0].value, 1, (byte)parts[1].value);
                break;
            default:
                debuger.assert(false);
                break;
        }
    }

    public int calPriority()
    {
        switch (equipBaseType)
        {
            case ITEM_ATTR_TYPE.IAT_ATTR_DEMAND or ITEM_ATTR_TYPE.IAT_SUIT_DEMAND or ITEM_ATTR_TYPE.IAT_AFFIX_ADD:
                return 4;
            case ITEM_ATTR_TYPE.IAT_ATTR or ITEM_ATTR_TYPE.IAT_DAMAGE or ITEM_ATTR_TYPE.IAT_BUFF_TURN:
                return 8;
            case ITEM_ATTR_TYPE.IAT_ATTR_TURN or ITEM_ATTR_TYPE.IAT_ATTR_SHIFT:
                return (BATTLE_ATTRIBUTE_TYPE)attrTurn!.toAttr.type <= BATTLE_ATTRIBUTE_TYPE.PHYSIQUE ? 16 : 32;
            default:
                debuger.assert(false, $"error equipBaseType {equipBaseType}");
                return 0;
        }
    }

    public void release() => attrAttr?.release();

    public void appendTo(StringBuilder text)
    {
        switch (equipBaseType)
        {
            case ITEM_ATTR_TYPE.IAT_ATTR or ITEM_ATTR_TYPE.IAT_DAMAGE:
                text.Append(equipBaseType == ITEM_ATTR_TYPE.IAT_ATTR ? "战斗属性" : "伤害");
                foreach (SubItemAttr part in attrAttr!.attrs)
                    text.Append('\n').Append(part);
                break;
            case ITEM_ATTR_TYPE.IAT_ATTR_TURN:
                attrTurn!.appendTo(text, "属性转换: ", "转换为: ");
                break;
            case ITEM_ATTR_TYPE.IAT_ATTR_SHIFT:
                attrTurn!.appendTo(text, "转移属性: ", "转移到: ");
                break;
            case ITEM_ATTR_TYPE.IAT_ATTR_DEMAND:
                text.Append("穿戴需求减少: ").Append(attrValue!.value);
                break;
            case ITEM_ATTR_TYPE.IAT_SUIT_DEMAND:
                text.Append("套装数量需求减少: ").Append(attrValue!.value);
                break;
            case ITEM_ATTR_TYPE.IAT_AFFIX_ADD:
                text.Append("词缀效果增加: ").Append(attrValue!.value);
                break;
        }
    }
}

public sealed class UpdaterDataAttrAttr
{
    public readonly List<SubItemAttr> attrs = [];

    public void setup(PyxoArray<SubItemAttr> parts)
    {
        release();
        foreach (SubItemAttr part in parts)
        {
            SubItemAttr copy = ClassObjectPool<SubItemAttr>.getInstance().get();
            copy.copyfrom(part);
            attrs.Add(copy);
        }
    }

    public void release()
    {
        foreach (SubItemAttr part in attrs)
            ClassObjectPool<SubItemAttr>.getInstance().release(part);
        attrs.Clear();
    }
}

/// <summary>A conversion from one attribute into another.</summary>
public sealed class UpdaterDataAttrTurn
{
    public readonly SubItemAttr fromAttr = new();
    public readonly SubItemAttr toAttr = new();
    public byte maxValueType; // VALUE_TYPE
    public int maxValue;
    public byte priority;

    public void setup(SubItemAttr from, SubItemAttr to, SubItemAttr limit, SubItemAttr priority)
    {
        fromAttr.copyfrom(from);
        toAttr.copyfrom(to);
        maxValueType = limit.valueType;
        maxValue = limit.value;
        this.priority = (byte)priority.value;
    }

    public void appendTo(StringBuilder text, string from, string to) =>
        text.Append($"{from}\n{fromAttr}{to}{toAttr}上限: {maxValue}优先级: {priority}");
}

public sealed class UpdaterDataAttrValue
{
    public VALUE_TYPE valueType;
    public int value;
}

public sealed class UpdaterDataAbility
{
    public int abilityID;
    public byte abilityLevel;
    public int abilityAdditionValue;
}

public sealed class UpdaterDataBuff
{
    public int buffID;
    public byte buffLevel;
    public byte buffLayerCount;

    public void setup(int id, byte level, byte layerCount)
    {
        buffID = id;
        buffLevel = level;
        buffLayerCount = layerCount;
    }
}

public sealed class UpdaterDataSkillStrength
{
    public int skillID;
    public byte strengthType; // EQUIP_SKILL_STRENGTH_TYPE
    public int value;
}
