using System.Numerics;

namespace Engine.Widgets;

public enum Direction { Horizontal, Vertical }

/// <summary>Puts its children into cells of one size.</summary>
public partial class Grid : Arrangement
{
    /// <summary>Where the next child goes: to the right, or down.</summary>
    [Stored] public Direction Direction { get; set; }

    [Stored("cell")] public Vector2 CellSize { get; set; } = new(100, 100);

    /// <summary>The number of children per line; 0 for all.</summary>
    [Stored] public int PerLine { get; set; }

    /// <summary>
    /// The point of the grid that lies on the node. At the default top left it is the first cell's centre, so that a list
    /// grows from its position.
    /// </summary>
    [Stored] public Vector2 Pivot { get; set; } = Pivots.TopLeft;

    protected override void Arrange(List<Node> children)
    {
        var perLine = PerLine > 0 ? Math.Min(PerLine, children.Count) : children.Count;
        if (perLine == 0)
            return;
        var last = new Vector2(perLine - 1, (children.Count - 1) / perLine);
        if (Direction == Direction.Vertical)
            last = new Vector2(last.Y, last.X);
        var first = last * CellSize * new Vector2(-Pivot.X, 1 - Pivot.Y);
        for (var i = 0; i < children.Count; i++)
        {
            var (line, place) = Math.DivRem(i, perLine);
            var (x, y) = Direction == Direction.Horizontal ? (place, line) : (line, place);
            var child = children[i];
            child.LocalPosition = new Vector3(first.X + x * CellSize.X, first.Y - y * CellSize.Y, child.LocalPosition.Z);
        }
    }
}
