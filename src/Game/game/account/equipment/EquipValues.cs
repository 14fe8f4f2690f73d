namespace brav.vrk.battle.logic.equip;

/// <summary>An item with its owner and the text that its tip shows.</summary>
public readonly struct EquipOrigin(BattleUnit? owner, Item item, string tipDesc)
{
    public readonly BattleUnit? m_owner = owner;
    public readonly Item m_item = item;
    public readonly string tipDesc = tipDesc;
}

public readonly record struct EquipAttrAddition(int ratio, int fixedvalue, int fixedthousandvalue)
{
    public static readonly EquipAttrAddition Zero = default;

    public override string ToString() => $"ratio {ratio} fixedvalue {fixedvalue}";
}
