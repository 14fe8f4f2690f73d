/*
 * Gives three details the inherited view of bag and worn equipment, while their own methods for
 * results, item shifts, taking off and locking have empty bodies.
 */
namespace game.ui.uidata.bag;

[Pending]
public sealed class ShopUIDetail(BagUIData uiData) : PendingDetail(uiData), IGoodsDetail
{
    public void showResult(int code) { }
}

[Pending]
public sealed class TreasureMapUIDetail(BagUIData uiData) : PendingDetail(uiData), IGoodsDetail
{
    public void showResult(int code) { }
}

[Pending]
public sealed class RecoveryShopUIDetail(BagUIData uiData) : PendingDetail(uiData)
{
    public void shiftSourceItem(Item item) { }
    public void autoTakeOffEquip(int slot) { }
    public void onLockEquip(string uuid) { }
}
