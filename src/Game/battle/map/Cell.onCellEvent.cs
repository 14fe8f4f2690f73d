/*
 * Passes a cell's enter and leave events on to the trigger areas linked to that cell. Each
 * CellEvent carries the cell, the unit and the direction of the step; onEvent drops the units that
 * do not count, then calls enter or leave on each area in the cell's list. Areas receive the
 * unit's handle, not the unit itself.
 */
namespace brav.vrk.battle.logic.map;

public partial class Cell
{
    /// <summary>Tells a cell's trigger areas which units enter and leave. Walls and tamed monsters are ignored.</summary>
    [RegisterEvent(typeof(CellEvent))]
    public sealed class onCellEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            // The event instance is shared and refilled for every step, so the unit and the cell
            // are taken from it before any area runs. The unit is null when leave is called on a
            // cell that nobody blocks.
            var moved = (CellEvent)e;
            if (moved.unit is not { } unit || unit.handle == Handle.INVALID || !TriggerArea.validUnit(unit))
                return;
            if (moved.enter)
                enterArea(unit, moved.cell);
            else
                leaveArea(unit, moved.cell);
        }

        private static void enterArea(BattleUnit unit, Cell cell)
        {
            // Read once before the loop, so an area linked while the loop runs is not entered for
            // this step. A cell without areas has no list and counts as 0.
            int count = cell.m_triggerAreas?.Count ?? 0;
            for (int i = 0; i < count; i++)
                cell.m_triggerAreas![i].enter(unit.handle);
        }

        private static void leaveArea(BattleUnit unit, Cell cell)
        {
            int count = cell.m_triggerAreas?.Count ?? 0;
            for (int i = 0; i < count; i++)
                cell.m_triggerAreas![i].leave(unit.handle);
        }
    }
}
