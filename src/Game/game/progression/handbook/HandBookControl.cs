using brav.vrk.account;
using static game.ui.uidata.handbook.HandBookUIData;

namespace brav.vrk.handbook;

/// <summary>The account's collection of equipment and fashions: which entries are unlocked, and the experience they gave.</summary>
public sealed class HandBookControl(Account account)
{
    private const int BITS_PER_WORD = 64;

    /// <summary>One bit for each entry, starting with entry 1.</summary>
    private List<long> m_datas = [];

    private uint m_exp;

    /// <summary>The levels whose rewards the server counts as taken.</summary>
    public List<byte> levels { get; private set; } = [];

    public static int getWordIndex(uint id) => (int)((id - 1) / BITS_PER_WORD);

    public static long getBit(uint id) => 1L << (int)((id - 1) % BITS_PER_WORD);

    public static bool isUnlocked(List<long> words, uint id) => (words.ElementAtOrDefault(getWordIndex(id)) & getBit(id)) != 0;

    /// <summary>Counts the unlocked entries among a talent tree's equipment.</summary>
    public static int countUnlocked(List<long> words, uint treeID) =>
        HandBookInfoReader.getInstance().getUnlockTreeItemList(treeID)?.Count(itemID => isItemUnlocked(words, itemID)) ?? 0;

    public static bool isItemUnlocked(List<long> words, uint itemID) =>
        HandBookInfoReader.getInstance().getHandBookInfoByItemID(itemID) is { } entry && isUnlocked(words, entry.id);

    /// <summary>Sets a word, and grows the list if it ends before it.</summary>
    public static void setWord(List<long> words, int index, long word)
    {
        words.AddRange(new long[Math.Max(index + 1 - words.Count, 0)]);
        words[index] = word;
    }

    /// <summary>Whether the item is equipment above rare quality. Only such items can be prayed with.</summary>
    public static bool filterItem(Item? item) =>
        item?.isType(ITEM_TYPE.IT_EQUIP) == true && item.getQuality() > (byte)ITEM_QUALITY_TYPE.RARE;

    public void reset() => m_datas = [.. new long[m_datas.Count]];

    public void loadData(List<long> datas, List<byte> takenLevels, uint exp) => (m_datas, levels, m_exp) = (datas, takenLevels, exp);

    public void setData(int dataIndex, long data, uint exp)
    {
        setWord(m_datas, dataIndex, data);
        m_exp = exp;
    }

    public uint getCurExp() => m_exp;

    public bool checkIsUnlock(uint id) => isUnlocked(m_datas, id);

    public bool checkIsUnlockByItemID(uint itemID) => isItemUnlocked(m_datas, itemID);

    public int getUnlockCountByTreeID(uint treeID) => countUnlocked(m_datas, treeID);

    public int getTotalUnlockCount() => HandBookInfoReader.getInstance().getAllItem().Keys.Count(checkIsUnlock);

    /// <summary>Whether enough is collected for talents to open.</summary>
    public bool isValid() =>
        GlobalConfigReader.getInstance() is { talent_on_off: not 0 } config && getTotalUnlockCount() >= config.talent_condition_handbook_count;

    /// <summary>Whether a hero owns a fashion permanently, or has equipment worn, in its bags or in the warehouse.</summary>
    public bool checkHaveItem(BattleUnit unit, uint id, HANDLEBOOK_TAB_TYPE type)
    {
        if (type == HANDLEBOOK_TAB_TYPE.HTT_FASHION)
            return unit.fashionControl.hasFashionForever(id);
        return ItemReader.getInstance().getItem(id)?.type == (byte)ITEM_TYPE.IT_EQUIP
            && (unit.equip.findItemByItemID(id) != null
                || unit.asHero().bag.getItemSum(id) > 0
                || account.warehouseControl.getItemSum(id) > 0);
    }

    public ItemState getItemState(HandBookInfo info)
    {
        if (!account.accountConditionCheckControl.checkCondition(info.conditions))
            return ItemState.LIMIT;
        if (checkIsUnlock(info.id))
            return ItemState.UNLOCK;
        uint id = HandBookInfoReader.getInstance().getID(info);
        return LocalPlayer.hero is { } hero && checkHaveItem(hero, id, (HANDLEBOOK_TAB_TYPE)info.type) ? ItemState.NEEDLOCK : ItemState.LOCK;
    }

    /// <summary>Whether any entry can be unlocked now. The battle screen polls this, so it doesn't allocate.</summary>
    public bool checkHaveNeedUnlockItem()
    {
        foreach (HandBookInfo entry in HandBookInfoReader.getInstance().getAllItem().Values)
            if (getItemState(entry) == ItemState.NEEDLOCK)
                return true;
        return false;
    }
}
