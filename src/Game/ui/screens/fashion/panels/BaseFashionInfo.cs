using brav.vrk.battle.logic.fashion;
using Engine;

namespace game.ui.uidata.fashion;

/// <summary>A panel that offers the fashions of one slot at a time. Its selection is the slot's try-on entry.</summary>
internal abstract class BaseFashionInfo(Node go, Action<UIFashionData?> onSelectFashionHandle)
{
    protected readonly Node m_go = go;
    protected BattleUnit m_hero;
    protected FASHION_SLOT_TYPE m_slotType = FASHION_SLOT_TYPE.FST_COUNT;

    protected static FashionUIControl tryOn => FashionUIControl.getInstance();

    protected UIFashionData? selectedData => tryOn.getTryEquipData(m_slotType);

    /// <summary>Fills the panel and reports its selection.</summary>
    public void show(FASHION_TYPE type, BattleUnit hero)
    {
        m_hero = hero;
        m_go.Active = true;
        changeSlotTpye(showImp(type));
    }

    public void hide() => m_go.Active = false;

    /// <summary>Hides the panel and forgets its slot.</summary>
    public void resetLocalVars()
    {
        hide();
        m_slotType = FASHION_SLOT_TYPE.FST_COUNT;
    }

    protected static List<UIFashionData> getDataList(FASHION_SLOT_TYPE slot) =>
        FashionInfoControl.getInstance().getDataList(slot);

    /// <summary>Prepares the panel for a type and returns the slot to show.</summary>
    protected abstract FASHION_SLOT_TYPE showImp(FASHION_TYPE type);

    /// <summary>Lists the entries of the current slot.</summary>
    protected abstract void refreshComponents();

    /// <summary>Redraws the marks without scrolling.</summary>
    protected abstract void refreshImp();

    protected virtual bool checkValid(UIFashionData entry) => true;

    protected void changeSlotTpye(FASHION_SLOT_TYPE slot)
    {
        m_slotType = slot;
        refreshComponents();
        onSelectFashion(selectedData);
    }

    /// <summary>Tries an entry on, or takes it off if it is the one being tried on.</summary>
    protected void choose(UIFashionData entry)
    {
        if (entry.id == selectedData?.id)
            onSelectFashion(null);
        else if (checkValid(entry))
            onSelectFashion(entry);
        else
            Toast.low(FashionStringTable.CurrentWeaponTypesCannotWearThisFashion);
    }

    protected void onSelectFashion(UIFashionData? entry)
    {
        tryOn.onClickData(entry, m_slotType);
        refreshImp();
        onSelectFashionHandle(entry);
    }

    protected void mark(FashionCell cell)
    {
        if (cell.data is not { } entry)
            return;
        var isWorn = m_hero.fashionControl.getFashionBySlotType(m_slotType).fashionID == entry.id;
        cell.setMarks(isWorn, isSelected: entry.id == selectedData?.id, checkValid(entry));
    }
}
