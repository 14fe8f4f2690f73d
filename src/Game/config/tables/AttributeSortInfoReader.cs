namespace brav.vrk.battle.logic.attribute;

public sealed class AttributeSortInfoReader : DataReader<AttributeSortInfoReader, AttributeSortInfo>
{
    public AttributeSortInfo? getAttributInfo(BATTLE_ATTRIBUTE_TYPE type) =>
        findFirst((byte)type, static (row, type) => row.attributeName == type);
}
