namespace brav.vrk.battle.logic.map;

public partial class Cell
{
    /// <summary>Spare unit lists, so that a bullet flying over new cells allocates nothing.</summary>
    private static readonly Stack<List<Handle>> g_spareLists = [];

    private BattleUnit? m_unit;

    /// <summary>The units that stand here without blocking the cell, in the order in which they came.</summary>
    private List<Handle>? m_noCollideUnits;

    /// <summary>The areas that watch this cell.</summary>
    private List<TriggerArea>? m_triggerAreas;

    /// <summary>The unit that blocks the cell; walls count as units.</summary>
    public BattleUnit? getCellUnit() => m_unit;

    public bool testEnter(BattleUnit unit) => m_unit == null || m_unit == unit;

    /// <summary>Blocks the cell; false when another unit does.</summary>
    public bool enter(BattleUnit unit)
    {
        if (!testEnter(unit))
            return false;

        m_unit = unit;
        tell(unit, enter: true);
        return true;
    }

    public void leave()
    {
        tell(m_unit, enter: false);
        if (m_unit is Wall or LowWall)
            m_map!.openedWalls.Add(this);
        m_unit = null;
    }

    /// <summary>Frees the cell without raising an event.</summary>
    public void reset() => m_unit = null;

    /// <summary>Blocks the cell, or frees it, as it was in a save.</summary>
    public void restoreBlocker(BattleUnit? unit) => m_unit = unit;

    public int getNoCollideCount() => m_noCollideUnits?.Count ?? 0;

    public List<Handle>? getNoCollideList() => m_noCollideUnits;

    public bool enterNoCollide(BattleUnit unit)
    {
        (m_noCollideUnits ??= g_spareLists.TryPop(out List<Handle>? spare) ? spare : []).Add(unit.handle);
        tell(unit, enter: true);
        return true;
    }

    public void leaveNoCollide(BattleUnit unit)
    {
        int index = m_noCollideUnits?.IndexOf(unit.handle) ?? -1;
        if (index < 0)
            return;

        tell(unit, enter: false);
        m_noCollideUnits!.RemoveAt(index);
        if (m_noCollideUnits.Count > 0)
            return;
        g_spareLists.Push(m_noCollideUnits);
        m_noCollideUnits = null;
    }

    public void linkArea(TriggerArea area) => (m_triggerAreas ??= []).Add(area);

    public void unlinkArea(TriggerArea area) => m_triggerAreas?.Remove(area);

    private void tell(BattleUnit? unit, bool enter)
    {
        CellEvent.Instance.setData(this, unit, enter);
        EventModule.getInstance().dispatchEvent(CellEvent.Instance);
    }
}
