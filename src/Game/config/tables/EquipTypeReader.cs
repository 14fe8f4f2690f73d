namespace brav.vrk.battle.logic.equip.etc;

public sealed class EquipTypeReader : DataReader<EquipTypeReader, EquipTypeName>
{
    public string getNameByEquipType(EQUIP_TYPE type) => getItem((uint)type + 1)?.equipTypeName.getText() ?? "";
}
