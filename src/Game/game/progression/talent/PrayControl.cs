using brav.vrk.account;

namespace brav.vrk.talent;

/// <summary>How often a character has prayed for each kind of item, and the talent points earned that way.</summary>
public sealed class PrayControl(Character character)
{
    public const int MAX_PRAY_CNT = 5;

    private readonly List<PrayData> m_datas = [];

    /// <summary>The points earned for each pool.</summary>
    public List<int> totalCountData = [];

    /// <summary>Returns the pool that the prayer with a given number feeds: the last one goes to the item's own tree.</summary>
    public static int getPool(uint itemID, int count) =>
        count == MAX_PRAY_CNT ? (int)getTalentTree(ItemReader.getInstance().getItem(itemID)) : TalentControl.COMMON_POOL;

    /// <summary>Returns 0 unless the item is equipment that belongs to a tree.</summary>
    public static uint getTalentTree(ItemInfo? item) => item is { type: (byte)ITEM_TYPE.IT_EQUIP } ? item.body.equip.talentTree : 0;

    /// <summary>Returns the kind of stone that can be spent in place of a piece of equipment.</summary>
    public static PRAY_ITEM_TYPE getStoneType(ItemInfo equipment) =>
        getTalentTree(equipment) == 0 ? PRAY_ITEM_TYPE.PIT_COMMON : PRAY_ITEM_TYPE.PIT_SPECIAL;

    public static bool isStone(Item item, PRAY_ITEM_TYPE type) => PrayItemInfoReader.getInstance().getItem(item.id)?.prayType == (byte)type;

    /// <summary>Whether the item's affix has grown too much for it to be given up.</summary>
    public static bool isTooGrown(Item item) => (item.getAffix()?.exp ?? 0) >= GlobalConfigReader.getInstance().inheritEquip_limit_Exp;

    /// <summary>Returns "3/5", or "max".</summary>
    public string getCountText(uint itemID) => getCountByID(itemID) is var count and < MAX_PRAY_CNT ? $"{count}/{MAX_PRAY_CNT}" : "max";

    public void reset() => m_datas.Clear();

    public void copyData(List<PrayData> datas) => m_datas.AddRange(datas.Select(static data => ProtoTypeClone(data)));

    /// <summary>Returns the item's entry, and adds one if there is none.</summary>
    public PrayData getDataByItemID(uint itemID)
    {
        if (m_datas.Find(entry => entry.itemID == itemID) is not { } data)
            m_datas.Add(data = new PrayData { itemID = itemID });
        return data;
    }

    public int getCountByID(uint itemID) => getDataByItemID(itemID).count;

    /// <summary>Records a successful prayer and its point.</summary>
    public void addCount(uint itemID)
    {
        int pool = getPool(itemID, ++getDataByItemID(itemID).count);
        TalentControl.changePoints(totalCountData, pool, 1);
        character.talentControl.addLeftPointByTreeID(pool);
    }

    public int getTotalCommonPoint() => getTotalPointByTreeID(TalentControl.COMMON_POOL);

    public int getTotalPointByTreeID(int index) => totalCountData.ElementAtOrDefault(index);
}
