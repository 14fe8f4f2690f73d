public static partial class ProtoC
{
    /// <summary>The neighbours of a cell.</summary>
    public enum DIRECTION : byte
    {
        /// <summary>
        /// Counter-clockwise from the right, in the order of the first eight OFFSETS in Cell, which
        /// are indexed by these values.
        /// </summary>
        DIR_RIGHT,
        DIR_RIGHT_TOP,
        DIR_TOP,
        DIR_LEFT_TOP,
        DIR_LEFT,
        DIR_LEFT_BOTTOM,
        DIR_BOTTOM,
        DIR_RIGHT_BOTTOM,
        /// <summary>
        /// Equals 8: the length of a cell's neighbour buffer, and getDirection's result for a cell
        /// and itself.
        /// </summary>
        DIR_COUNT,
    }
}
