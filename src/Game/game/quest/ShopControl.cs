/*
 * Keeps the owning account and answers with constants whatever the shop: no commodity found, none
 * free, not full, and one refresh.
 */
using brav.vrk.account;
using brav.vrk.shop;

namespace brav.vrk.battle.logic.shop;

/// <summary>The shops of the camp.</summary>
[Pending]
public sealed class ShopControl(Account owner)
{
    public Account owner { get; } = owner;

    public CommodityInfo? findCommodityInfo(uint shopID, uint goodsID) => null;

    public bool hasFreeCommodity(uint shopID) => false;

    public bool checkShopFull(uint shopID) => false;

    public int getRefreshedTimes(uint shopID) => 1;
}
