namespace brav.vrk.common.etc;

public sealed class RecoverShopReader : DataReader<RecoverShopReader, EquipRecoverInfo>
{
    public EquipRecoverDetail? getDetail(uint itemID, int level) =>
        getItem(itemID)?.levelList.findLevel(level, static detail => detail.level);
}

public sealed class RecoverCurseEquipReader : DataReader<RecoverCurseEquipReader, EquipCurseRecoverInfo>
{
    public EquipRecoverDetail? getDetail(uint itemID, int level) =>
        getItem(itemID)?.levelList.findLevel(level, static detail => detail.level);
}
