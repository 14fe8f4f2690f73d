using brav.vrk.account;

namespace brav.vrk.battle.logic.shop;

/// <summary>The shops of the camp.</summary>
[Pending]
public sealed class ShopControl(Account owner)
{
    public Account owner { get; } = owner;

    public bool hasFreeCommodity(uint shopID) => false;
}
