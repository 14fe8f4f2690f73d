using System.Numerics;

namespace Engine.Widgets;

public enum Direction { Horizontal, Vertical }

/// <summary>Puts its children into cells of one size.</summary>
public partial class Grid : Arrangement
{
    /// <summary>Where the next child goes: to the right, or down.</summary>
    [Stored] public Direction Direction { get; set; }

    [Stored("cell")] public Vector2 CellSize { get; set; } = new(100, 100);

    /// <summary>How many children stand in a line before the next line begins; 0 for all.</summary>
    [Stored] public int PerLine { get; set; }

    /// <summary>
    /// Which point of the whole lies on the node. At the usual top left the first cell's centre does, so that a list
    /// grows from where it stands.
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
