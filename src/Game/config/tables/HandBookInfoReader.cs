/*
 * Indexes the handbook by entry type, by item id and by the talent tree that an item unlocks.
 * onLoaded fills the three maps in one pass, and the getters only read them, returning null for an
 * unknown key. Fashion entries appear only in the type map.
 */
namespace brav.vrk.common.etc;

public sealed class HandBookInfoReader : DataReader<HandBookInfoReader, HandBookInfo>
{
    private readonly Dictionary<byte, List<HandBookInfo>> m_typeMap = [];
    private readonly Dictionary<uint, List<uint>> m_unlockTreeItemMap = [];
    private readonly Dictionary<uint, HandBookInfo> m_itemMap = [];

    public List<HandBookInfo>? getDataByType(byte type) => m_typeMap.GetValueOrDefault(type);

    /// <summary>The equipment that unlocks a talent tree.</summary>
    public List<uint>? getUnlockTreeItemList(uint treeID) => m_unlockTreeItemMap.GetValueOrDefault(treeID);

    public HandBookInfo? getHandBookInfoByItemID(uint itemID) => m_itemMap.GetValueOrDefault(itemID);

    /// <summary>Returns the entry's item id, or its fashion id.</summary>
    public uint getID(HandBookInfo info) => info.isItem() ? info.getItemID() : info.getFashionID();

    protected override void onLoaded()
    {
        // findTalentTree asks ItemReader for each item, so the item table must be available while
        // this one loads.
        foreach (var row in getAllItem().Values)
        {
            addTo(m_typeMap, row.type, row);
            if (!row.isItem())
                continue;

            var itemID = row.getItemID();
            // The first entry of an item wins; later ones still go into the type map.
            m_itemMap.TryAdd(itemID, row);
            // A tree id of 0 means no tree and is skipped. Without a list for the tree, Contains
            // yields null, which differs from true, so the first item is added; a repeated item is
            // not.
            if (findTalentTree(itemID) is var treeID and not 0 && m_unlockTreeItemMap.GetValueOrDefault(treeID)?.Contains(itemID) != true)
                addTo(m_unlockTreeItemMap, treeID, itemID);
        }
    }

    /// <summary>
    /// Gives 0 for id 0, an unknown item or one that isn't equipment, so the equip part is read
    /// only for equipment.
    /// </summary>
    private static uint findTalentTree(uint itemID) =>
        itemID != 0 && ItemReader.getInstance().getItem(itemID) is { type: (byte)ITEM_TYPE.IT_EQUIP } item
            ? item.body.equip.talentTree
            : 0;

    private static void addTo<K, V>(Dictionary<K, List<V>> lists, K key, V value) where K : notnull
    {
        if (!lists.TryGetValue(key, out var list))
            lists[key] = list = [];
        list.Add(value);
    }
}
