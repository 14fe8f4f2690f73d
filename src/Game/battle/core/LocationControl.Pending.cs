using brav.vrk.battle.logic.location;

public static partial class ProtoC
{
    public partial class LocationControl
    {
        private Cell? m_cell;

        [Pending]
        public Cell? getCell() => m_cell;

        [Pending]
        public LocationHandler getLocationHandler() => LocationHandler.locationOp_One;

        [Pending]
        public bool testEnterCell(Cell cell) => cell.testEnter(getOwner());
    }
}
