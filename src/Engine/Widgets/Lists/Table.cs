using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// Lays out its children by the bounds of their widgets. A table inside a table has to be arranged
/// before the outer one.
/// </summary>
public partial class Table : Arrangement
{
    private float[] _widths = [];

    /// <summary>The number of columns; 0 for a single row.</summary>
    [Stored] public int Columns { get; set; } = 1;

    /// <summary>The padding around each child.</summary>
    [Stored] public Vector2 Padding { get; set; }

    /// <summary>Rows follow each other upwards instead of down.</summary>
    [Stored] public bool GrowsUp { get; set; }

    /// <summary>The point of the table that lies on the node.</summary>
    [Stored] public Vector2 Pivot { get; set; } = Pivots.TopLeft;

    /// <summary>The size of the whole, as it was arranged last.</summary>
    public Vector2 Size { get; private set; }

    protected override void Arrange(List<Node> children)
    {
        var columns = Columns > 0 ? Columns : Math.Max(children.Count, 1);
        MeasureColumns(children, columns);
        var height = 0f;
        for (var first = 0; first < children.Count; first += columns)
            height += RowHeight(children, first, columns);
        Size = new Vector2(Sum(columns), height);

        var top = GrowsUp ? -Size.Y * Pivot.Y : Size.Y * (1 - Pivot.Y);
        for (var first = 0; first < children.Count; first += columns)
        {
            var rowHeight = RowHeight(children, first, columns);
            if (GrowsUp)
                top += rowHeight;
            var left = -Size.X * Pivot.X;
            for (var i = first; i < Math.Min(first + columns, children.Count); i++)
            {
                Put(children[i], new Vector2(left, top));
                left += _widths[i - first];
            }
            if (!GrowsUp)
                top -= rowHeight;
        }
    }

    private void MeasureColumns(List<Node> children, int columns)
    {
        if (_widths.Length < columns)
            _widths = new float[columns];
        Array.Clear(_widths);
        for (var i = 0; i < children.Count; i++)
            _widths[i % columns] = Math.Max(_widths[i % columns], Measure(children[i]).Width + 2 * Padding.X);
    }

    private float RowHeight(List<Node> children, int first, int columns)
    {
        var height = 0f;
        for (var i = first; i < Math.Min(first + columns, children.Count); i++)
            height = Math.Max(height, Measure(children[i]).Height + 2 * Padding.Y);
        return height;
    }

    private float Sum(int columns)
    {
        var sum = 0f;
        for (var i = 0; i < columns; i++)
            sum += _widths[i];
        return sum;
    }

    private void Put(Node child, Vector2 corner)
    {
        var area = Measure(child);
        var position = child.LocalPosition;
        position.X = corner.X + Padding.X - area.Min.X;
        position.Y = corner.Y - Padding.Y - area.Max.Y;
        if (area.IsEmpty)
            (position.X, position.Y) = (corner.X, corner.Y);
        child.LocalPosition = position;
    }

    /// <summary>Returns the bounds of a child's widgets around its own position, in the table's scale.</summary>
    private static Area Measure(Node child)
    {
        var area = Bounds.Of(child, withInactive: false);
        var scale = new Vector2(child.LocalScale.X, child.LocalScale.Y);
        return area.IsEmpty ? area : new Area(area.Min * scale, area.Max * scale);
    }
}
