using brav.vrk.battle.logic.fashion;

namespace game.ui.uidata.fashion;

/// <summary>Holds the worn fashion and the try-on fashion of each slot.</summary>
public sealed class FashionUIControl : Module<FashionUIControl>
{
    private const int SLOT_COUNT = (int)FASHION_SLOT_TYPE.FST_COUNT;

    private readonly FashionSlot[] m_equipedFashionSlots = new FashionSlot[SLOT_COUNT];
    private readonly FashionSlot[] m_tryEquipFashionSlots = new FashionSlot[SLOT_COUNT];

    private static IEnumerable<FASHION_SLOT_TYPE> slotTypes => Enum.GetValues<FASHION_SLOT_TYPE>().Take(SLOT_COUNT);

    /// <summary>Reads the hero's worn fashions and resets the try-on slots to them.</summary>
    public void refreshEquipedFashion(BattleUnit hero)
    {
        foreach (var slot in slotTypes)
        {
            var worn = hero.fashionControl.getFashionBySlotType(slot);
            var entry = worn.fashionID == EquipFashionData.NONE
                ? null
                : FashionInfoControl.getInstance().findDataByFashionID((uint)worn.fashionID);
            m_tryEquipFashionSlots[(int)slot] = m_equipedFashionSlots[(int)slot] = new(entry, worn.invisible);
        }
    }

    public UIFashionData? getTryEquipData(FASHION_SLOT_TYPE slot) => m_tryEquipFashionSlots[(int)slot].data;

    /// <summary>Tries an entry on, owned or not; null takes the slot's fashion off.</summary>
    public void onClickData(UIFashionData? data, FASHION_SLOT_TYPE slot) => m_tryEquipFashionSlots[(int)slot].data = data;

    public bool isInvisible(FASHION_SLOT_TYPE slot) => m_tryEquipFashionSlots[(int)slot].invisible;

    public void setupInvisible(FASHION_SLOT_TYPE slot, bool invisible) => m_tryEquipFashionSlots[(int)slot].invisible = invisible;

    /// <summary>Returns the set that the preview shows.</summary>
    public List<EquipFashionData> getTryEquipFashionDatas() => buildSet(static _ => true);

    /// <summary>Returns the set to save, in which a slot with a fashion that isn't owned is empty.</summary>
    public List<EquipFashionData> getNewEquipFashionDatas() => buildSet(static entry => entry.owned);

    public List<FASHION_SLOT_TYPE> filterUnOwnedSlotInTryEquip() =>
        [.. slotTypes.Where(slot => getTryEquipData(slot) is { owned: false })];

    /// <summary>Restores the worn entries of the slots, and keeps their hidden flags.</summary>
    public void resetUnOwnedFashionSlots(List<FASHION_SLOT_TYPE> slots)
    {
        foreach (var slot in slots)
            onClickData(m_equipedFashionSlots[(int)slot].data, slot);
    }

    private List<EquipFashionData> buildSet(Func<UIFashionData, bool> isIncluded) =>
    [
        .. slotTypes.Select(slot => new EquipFashionData(slot)
        {
            fashionID = getTryEquipData(slot) is { } entry && isIncluded(entry) ? (int)entry.id : EquipFashionData.NONE,
            display = isInvisible(slot) ? 0 : 1,
        }),
    ];

    private record struct FashionSlot(UIFashionData? data, bool invisible);
}
