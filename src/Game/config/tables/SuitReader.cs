/*
 * Finds the suit of an item through a map built from all suits' equipList once the table is
 * loaded.
 */
namespace brav.vrk.battle.logic.equip.etc;

public sealed class SuitReader : DataReader<SuitReader, SuitInfo>
{
    private readonly Dictionary<uint, SuitInfo> m_itemMap = [];

    /// <summary>The suit that an item is a piece of.</summary>
    public SuitInfo? findSuit(uint itemID) => m_itemMap.GetValueOrDefault(itemID);

    protected override void onLoaded()
    {
        // TryAdd keeps the first suit for an item listed in several.
        foreach (var suit in getAllItem().Values)
            foreach (var itemID in suit.equipList)
                m_itemMap.TryAdd(itemID, suit);
    }
}
