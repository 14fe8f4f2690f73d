namespace game.ui.uidata.bag;

[Pending]
public sealed class ForgeEquipUIDetail(BagUIData uiData) : PendingDetail(uiData)
{
    public void showResult(bool isSuccess) { }
}

[Pending]
public sealed class ReplaceEquipUIDetail(BagUIData uiData) : PendingDetail(uiData)
{
    public void quickFillReplaceEquipSlot(Item item) { }
    public void showConfirmResult(bool isSuccess, int infoIndex, object? oldInfo, object? newInfo) { }
    public void showConfirmResult() { }
}

[Pending]
public sealed class IntensifyEquipUIDetail(BagUIData uiData) : PendingDetail(uiData), IEquipOperationDetail
{
    public void quickFillSlot(Item equipment) { }
    public void showResult(uint exp, byte bagType, int bagIndex, int pos) { }
}

[Pending]
public sealed class InheritEquipUIDetail(BagUIData uiData) : PendingDetail(uiData), IEquipOperationDetail
{
    public void quickFillSlot(Item equipment) { }
    public void showResult(int code) { }
}

[Pending]
public sealed class ImproveAttrUIDetail(BagUIData uiData) : PendingDetail(uiData), IEquipOperationDetail
{
    public void quickFillSlot(Item equipment) { }
    public void showResult(bool result, byte bagType, int bagIndex, int pos, ItemAttr? newAttr) { }
}

[Pending]
public sealed class PurifyEquipUIDetail(BagUIData uiData) : PendingDetail(uiData), IEquipOperationDetail
{
    public void quickFillSlot(Item equipment) { }
    public void showResult(int code, byte bagType, int bagIndex, int pos) { }
}

[Pending]
public sealed class ReEquipAffixUIDetail(BagUIData uiData) : PendingDetail(uiData), IEquipOperationDetail
{
    public void setData(Item stone) { }
    public void quickFillSlot(Item equipment) { }
    public void showDoubleCheckPanel(int affixID) { }
    public void finishAffixStone(int code, bool success, bool checkRandom) { }
}

[Pending]
public sealed class ReCurseUIDetail(BagUIData uiData) : PendingDetail(uiData), IEquipOperationDetail
{
    public void setData(Item stone) { }
    public void quickFillSlot(Item equipment) { }
    public void showDoubleCheckPanel(List<EquipEntry> attrList) { }
    public void finishCurseStone() { }
}
