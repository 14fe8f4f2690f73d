/*
 * Picks the items that matter to the handbook, and answers its other queries with false.
 */
using brav.vrk.account;

namespace brav.vrk.handbook;

/// <summary>The collection handbook.</summary>
[Pending]
public sealed class HandBookControl(Account owner)
{
    public Account owner { get; } = owner;

    public bool checkHaveNeedUnlockItem() => false;

    public bool isValid() => false;

    public bool checkIsUnlockByItemID(uint itemID) => false;

    /// <summary>
    /// Null gives false, and so does equipment of exactly RARE quality, as the comparison is
    /// strict.
    /// </summary>
    public static bool filterItem(Item? item) => item?.isType(ITEM_TYPE.IT_EQUIP) == true && item.getQuality() > (byte)ITEM_QUALITY_TYPE.RARE;
}
