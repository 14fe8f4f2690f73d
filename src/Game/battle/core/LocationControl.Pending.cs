using brav.vrk.battle.logic.location;

public static partial class ProtoC
{
    public partial class LocationControl
    {
        private Cell? m_cell;

        /// <summary>Puts the unit onto the map, at the position or near it.</summary>
        [Pending]
        public bool enterMap(VInt3 position, int minDistance, bool autoPadding) => false;

        [Pending]
        public Cell? getCell() => m_cell;

        [Pending]
        public LocationHandler getLocationHandler() => LocationHandler.locationOp_One;

        [Pending]
        public bool testEnterCell(Cell cell) => cell.testEnter(getOwner());
    }
}
