namespace brav.vrk.battle.logic.map;

/// <summary>A unit has entered or left a cell. One shared instance is refilled for every step.</summary>
public sealed class CellEvent : EventBase
{
    public static readonly CellEvent Instance = new();

    public Cell cell;
    public BattleUnit? unit;
    public bool enter;

    private CellEvent() { }

    public void setData(Cell cell, BattleUnit? unit, bool enter)
    {
        this.cell = cell;
        this.unit = unit;
        this.enter = enter;
    }
}
