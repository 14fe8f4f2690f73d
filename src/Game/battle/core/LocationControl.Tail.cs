public static partial class ProtoC
{
    // A unit that was pushed into a blocked cell still holds its old one, so its position doesn't tell its cell.
    public partial class LocationControl : ISaveTail
    {
        private const int NO_CELL = -1;

        /// <summary>Where the unit faced when it entered its cells. A rectangle that has turned since then still holds them.</summary>
        public VInt3 cellForward;

        /// <summary>The cell that a unit held when it was saved, until it returns to the map.</summary>
        private (int x, int y) m_savedCell = (NO_CELL, NO_CELL);

        public void dumpTail(Message message)
        {
            message.pack(m_cell?.getX() ?? NO_CELL);
            message.pack(m_cell?.getY() ?? NO_CELL);
            message.pack(cellForward);
        }

        public void loadTail(Message message)
        {
            message.unpack(ref m_savedCell.x);
            message.unpack(ref m_savedCell.y);
            message.unpack(ref cellForward);
        }
    }
}
