using static ProtoC.DIRECTION;
using static ProtoC.MopanControl;

namespace brav.vrk.mokuai;

/// <summary>A position on or beside the block board. x runs to the right and y upwards.</summary>
public readonly record struct MopanPos(int x, int y)
{
    /// <summary>All cells in index order.</summary>
    public static IEnumerable<MopanPos> all => Enumerable.Range(0, MOPAN_SIZE_SQ).Select(fromIndex);

    /// <summary>Also the cell's bit in the mask of unlocked cells.</summary>
    public int index => x + (MOPAN_SIZE * y);

    public bool inBounds => x is >= 0 and < MOPAN_SIZE && y is >= 0 and < MOPAN_SIZE;

    public static MopanPos fromIndex(int index) => new(index % MOPAN_SIZE, index / MOPAN_SIZE);

    /// <summary>Returns this position itself for an unknown direction.</summary>
    public MopanPos getNeighbour(byte direction) => (DIRECTION)direction switch
    {
        DIR_RIGHT => new(x + 1, y),
        DIR_RIGHT_TOP => new(x + 1, y + 1),
        DIR_TOP => new(x, y + 1),
        DIR_LEFT_TOP => new(x - 1, y + 1),
        DIR_LEFT => new(x - 1, y),
        DIR_LEFT_BOTTOM => new(x - 1, y - 1),
        DIR_BOTTOM => new(x, y - 1),
        DIR_RIGHT_BOTTOM => new(x + 1, y - 1),
        _ => this,
    };

    /// <summary>Returns the cells that a shape centred here covers, the centre first. Some may lie outside the board.</summary>
    public List<MopanPos> cover(List<byte> shapeNodes) => [this, .. shapeNodes.ConvertAll(getNeighbour)];
}
