namespace game.ui.uidata.bag;

public enum Condition_TYPE
{
    CT_NULL,

    /// <summary>The pair qualifies, but the target reaches less than the material's level.</summary>
    CT_LIMIT,
    CT_LIMIT_EXP,
    CT_MATERIAL_LOW,
    CT_MATERIAL_EQUIP,
    CT_TARGET_EQUIP,
    CT_OK,
}

/// <summary>Whether one piece can inherit the affix level of another, and the highest level that it can reach.</summary>
public readonly record struct InheritConditionData(Condition_TYPE state, byte limitLevel = 0)
{
    public bool canCommit => state is Condition_TYPE.CT_OK or Condition_TYPE.CT_LIMIT;

    public static InheritConditionData checkValid(EquipAffix? material, EquipAffix? target)
    {
        if (material == null)
            return new(Condition_TYPE.CT_MATERIAL_EQUIP);
        if (target == null)
            return new(Condition_TYPE.CT_TARGET_EQUIP);

        var limit = (byte)(AffixInheritReader.getInstance().getItem(material.level)?.fullBackLevel ?? 0);
        if (target.exp >= GlobalConfigReader.getInstance().inheritEquip_limit_Exp)
            return new(Condition_TYPE.CT_LIMIT_EXP, limit);
        if (target.level >= Math.Min(material.level, limit))
            return new(Condition_TYPE.CT_MATERIAL_LOW, limit);
        return new(material.level <= limit ? Condition_TYPE.CT_OK : Condition_TYPE.CT_LIMIT, limit);
    }
}
