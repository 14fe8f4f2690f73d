using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// Shows any number of rows by recycling the children of its node. While the scroll view above moves, row
/// objects that leave the viewport go to the other end and are filled again.
/// </summary>
public partial class WrapGrid : Component
{
    private readonly List<Node> _rows = [];
    private int[] _shown = [];

    /// <summary>From one row to the next, in whole units.</summary>
    [Stored] public int RowSize { get; set; } = 100;

    [Stored] public int LowestRow { get; set; }
    [Stored] public int HighestRow { get; set; } = int.MaxValue;

    /// <summary>Called with a row object, its index among them by name, and the row that it has to show.</summary>
    public Action<Node, int, int>? Filled { get; set; }

    /// <summary>The bounds of all rows in the scroll view's space, visible or not.</summary>
    internal Area Content
    {
        get
        {
            if (_rows.Count == 0 || HighestRow == int.MaxValue || Scroller is not { } view)
                return Area.Empty;
            var row = Bounds.Of(_rows[0]);
            var area = Moved(row, LowestRow).With(Moved(row, HighestRow));
            Matrix4x4.Invert(view.Node.WorldMatrix, out var toView);
            return area.Through(Node.WorldMatrix * toView);
        }
    }

    private ScrollView? Scroller => Node.GetAbove<ScrollView>();
    private bool IsSideways => Scroller is { Movement: Movement.Horizontal };

    /// <summary>Starts over: sorts the row objects by name, lays them out and fills each.</summary>
    public void Reset()
    {
        _rows.Clear();
        for (var i = 0; i < Node.ChildCount; i++)
            _rows.Add(Node.GetChild(i)!);
        _rows.Sort(NameOrder.Instance);
        if (_shown.Length < _rows.Count)
            _shown = new int[_rows.Count];
        Array.Fill(_shown, -1);
        Scroller?.ForgetBounds();
        Wrap();
    }

    /// <summary>Assigns the row objects to the rows that are in the viewport now.</summary>
    internal void Wrap()
    {
        if (_rows.Count == 0 || RowSize <= 0)
            return;
        var first = FirstRow();
        for (var i = 0; i < _rows.Count && _rows[i].IsAlive(); i++)
        {
            var row = first + PositiveModulo(i - (first - LowestRow), _rows.Count);
            if (_shown[i] == row)
                continue;
            _shown[i] = row;
            Show(i, row);
        }
    }

    private void Show(int index, int row)
    {
        var node = _rows[index];
        if (row > HighestRow)
        {
            node.Active = false;
            return;
        }
        var position = node.LocalPosition;
        if (IsSideways)
            position.X = row * RowSize;
        else
            position.Y = -row * RowSize;
        node.LocalPosition = position;
        Filled?.Invoke(node, index, row);
    }

    /// <summary>Returns the first row that needs a row object, with the spare ones split before and after the viewport.</summary>
    private int FirstRow()
    {
        if (Panel.Above(Node) is not { } panel)
            return LowestRow;
        Matrix4x4.Invert(Node.WorldMatrix, out var toRows);
        var window = panel.Region.Through(panel.Node.WorldMatrix * toRows);
        var row = Bounds.Of(_rows[0]);
        var start = IsSideways ? window.Min.X - row.Min.X : row.Max.Y - window.Max.Y;
        var length = IsSideways ? window.Width : window.Height;
        var spare = Math.Max(_rows.Count - (int)MathF.Ceiling(length / RowSize) - 1, 0);
        var first = (int)MathF.Floor(start / RowSize + 0.01f) - spare / 2;
        return Math.Max(Math.Min(first, HighestRow - _rows.Count + 1), LowestRow);
    }

    private Area Moved(Area row, int index)
    {
        var way = IsSideways ? new Vector2(index * RowSize, 0) : new Vector2(0, -index * RowSize);
        return new Area(row.Min + way, row.Max + way);
    }

    private static int PositiveModulo(int value, int divisor) => (value % divisor + divisor) % divisor;
}
