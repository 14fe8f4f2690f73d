public static partial class ProtoC
{
    // Moves that go from cell to cell.
    public partial class LocationControl
    {
        /// <summary>Advances cell by cell as far as possible. Returns whether it got all the way or up to a border.</summary>
        public bool setPosition(VInt3 from, VInt3 destination)
        {
            while ((destination - from).magnitude > Cell.CELL_SIZE_VINT)
            {
                VInt3 next = from + (destination - from).normalized * Cell.CELL_SIZE_VINT;
                if (!mayStandAt(next))
                    return tryAdjustPosition(next);
                doSetPosition(next);
                from = next;
            }
            return setPosition(destination);
        }

        /// <summary>Moves the unit even to a blocked position; it then keeps its old cell.</summary>
        public void doSetPosition(VInt3 destination)
        {
            setCell(m_map?.getCell(destination));
            position = destination;
        }

        /// <summary>Whether the unit fits, with a margin in the direction of the move.</summary>
        public bool testMove(VInt3 destination)
        {
            if (m_cell == null)
                return true;

            VInt padding = getOwner().isHero() ? Cell.CELL_SIZE_HALF_VINT : VInt.Zero;
            VInt x = destination.x + (destination.x > position.x ? padding : -padding);
            VInt z = destination.z + (destination.z > position.z ? padding : -padding);
            return mayStandAt(destination)
                && mayStandAt(new VInt3(x, destination.y, destination.z))
                && mayStandAt(new VInt3(destination.x, destination.y, z))
                && mayStandAt(new VInt3(x, destination.y, z));
        }

        /// <summary>A hero who is blocked slides along the centre line of its cell.</summary>
        public bool tryAdjustPosition(VInt3 destination)
        {
            if (!getOwner().isHero() || m_cell == null)
                return false;

            VInt3 corner = m_cell.toPos3();
            VInt dx = destination.x - position.x;
            VInt dz = destination.z - position.z;
            Cell? nextX = m_cell.getNeighbor(dx > VInt.Zero ? DIRECTION.DIR_RIGHT : DIRECTION.DIR_LEFT);
            Cell? nextZ = m_cell.getNeighbor(dz > VInt.Zero ? DIRECTION.DIR_TOP : DIRECTION.DIR_BOTTOM);
            if (dx >= dz)
            {
                if (mayStandIn(nextX) || !adjustBorderInCell(ref destination.x, corner.x, dx) || !mayStandIn(nextZ))
                    adjustBorderInCell(ref destination.z, corner.z, dz);
            }
            else if (mayStandIn(nextZ) || !adjustBorderInCell(ref destination.z, corner.z, dz) || !mayStandIn(nextX))
                adjustBorderInCell(ref destination.x, corner.x, dx);

            if (!mayStandAt(destination))
                return false;
            doSetPosition(destination);
            return true;
        }

        /// <summary>Keeps a coordinate from crossing the centre of its cell, unless it was past the centre already.</summary>
        /// <returns>Whether the coordinate was clamped.</returns>
        public static bool adjustBorderInCell(ref VInt coordinate, VInt border, VInt delta)
        {
            VInt before = coordinate - delta;
            VInt center = border + Cell.CELL_SIZE_HALF_VINT;
            bool rises = delta > VInt.Zero;
            if (rises ? before >= center : before <= center)
                coordinate = before;
            else if (rises ? coordinate < center : coordinate >= center)
                return false;
            else
                coordinate = center;
            return true;
        }

        private bool mayStandAt(VInt3 destination) => mayStandIn(m_map?.getCell(destination));

        private bool mayStandIn(Cell? cell) => cell != null && testEnterCell(cell);
    }
}
