namespace brav.vrk.battle.logic.map;

/// <summary>
/// A square of a battle's map, one unit wide. One unit at most blocks it, any number of others may stand in it.
/// </summary>
[Record]
public partial class Cell
{
    public const int VINT_DECIMAL_BITS = VInt.FRACTIONAL_PLACES;
    public const int CELL_BITS = VINT_DECIMAL_BITS;
    public const int CELL_HALF_BITS = CELL_BITS - 1;
    public const int CELL_SIZE_BITS_ONE = CELL_BITS;
    public const int CELL_SIZE_BITS_TWO = CELL_BITS + 1;
    public const int CELL_SIZE_BITS_HALF = CELL_BITS - 1;
    public const long CELL_SIZE = 1L << CELL_BITS;
    public const long CELL_SIZE_HALF = 1L << CELL_HALF_BITS;

    private int m_x;
    private int m_y;
    [NotOnWire] private Map? m_map;

    public Cell() { }

    public Cell(Map map, int x, int y)
    {
        m_map = map;
        m_x = x;
        m_y = y;
    }

    public static VInt CELL_SIZE_VINT => VInt.FromRaw(CELL_SIZE);
    public static VInt CELL_SIZE_HALF_VINT => VInt.FromRaw(CELL_SIZE_HALF);

    /// <summary>The cell's lower corner.</summary>
    public static VInt3 toPos3(int x, int y) => new(x, 0, y);

    public static VInt3 toCenterPos(int x, int y) => new(x + CELL_SIZE_HALF_VINT, 0, y + CELL_SIZE_HALF_VINT);

    public static int SqDistance(Cell a, Cell b)
    {
        int dx = a.m_x - b.m_x;
        int dy = a.m_y - b.m_y;
        return dx * dx + dy * dy;
    }

    public int getX() => m_x;

    public int getY() => m_y;

    public Map? getMap() => m_map;

    public void setMap(Map map) => m_map = map;

    public VInt3 toPos3() => toPos3(m_x, m_y);

    public VInt3 getCenterPos3() => toCenterPos(m_x, m_y);

    public bool isInCell(VInt3 position) => position.x.AsInt() == m_x && position.z.AsInt() == m_y;

    /// <summary>Whether a place lies in the cell or next to it, on the map or beyond its edge.</summary>
    public bool isInNeighbourRange(VInt3 position) =>
        isNext(position.x.AsLong() - m_x) && isNext(position.z.AsLong() - m_y);

    public override string ToString() => $"[{m_x},{m_y}]";

    private static bool isNext(long difference) => difference is >= -1 and <= 1;
}
