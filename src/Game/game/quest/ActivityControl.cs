using brav.vrk.battle.logic.activity;

namespace brav.vrk.account;

/// <summary>The activities that run for the account's world.</summary>
[Pending]
public sealed partial class ActivityControl
{
    /// <param name="classify">The kind; 0 for all.</param>
    public int getCount(byte classify = 0) => 0;

    /// <summary>Whether the player can claim something.</summary>
    public bool hasNew(byte classify) => false;

    public List<ActivityData> getSignActivityData() => [];

    public ActivityShopDetail? findShopByActivityID(ushort activityID) => null;

    public void updateBuyRecord(ushort activityID, List<ShopGoodDetail> records) { }

    public void addBuyRecord(ushort activityID, uint goodsID, uint count) { }

    public List<ActivityData>? getActiveShoppingMallShopList() => null;

    public ActivityData? getFirstPayData() => null;

    public bool checkSignActivityTimeOut() => true;

    public bool checkAllSign() => false;
}
