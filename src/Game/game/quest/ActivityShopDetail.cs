using brav.vrk.shop;

namespace brav.vrk.battle.logic.activity;

/// <summary>The shop of an activity.</summary>
[Pending]
public sealed class ActivityShopDetail
{
    public ShopDetail shopDetail;
}
