using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class ListTests : WidgetTest
{
    private readonly Dictionary<string, int> _shown = [];
    private readonly ScrollView _view;
    private readonly WrapGrid _grid;
    private int _fills;

    public ListTests()
    {
        var node = new Node("view", Root);
        var panel = node.Add<Panel>();
        panel.Clipping = Clipping.Soft;
        panel.ClipSize = new Vector2(200, 300);
        panel.ClipCenter = new Vector2(0, -150);
        _view = node.Add<ScrollView>();
        node.Add<TouchArea>();
        _grid = new Node("grid", node).Add<WrapGrid>();
        _grid.RowSize = 100;
        for (var i = 0; i < 5; i++)
            Make<Widget>(_grid.Node, width: 200, name: $"row ({i})").Pivot = Pivots.Top;
        _grid.Filled = (row, _, index) =>
        {
            _fills++;
            _shown[row.Name] = index;
        };
    }

    [Fact]
    public void Rows_are_filled_at_once_and_recycled_while_the_view_moves()
    {
        Root.Active = false;
        _grid.HighestRow = 99;
        _grid.Reset();
        Assert.Equal([0, 1, 2, 3, 4], _shown.Values.Order());

        for (var i = 0; i < 40; i++)
            _view.MoveBy(new Vector2(0, 100));
        Assert.Equal(5, _shown.Values.Distinct().Count());
        Assert.Superset(new HashSet<int> { 40, 41, 42 }, _shown.Values.ToHashSet());
        foreach (var row in _grid.Node.Children)
            Assert.Equal(-100 * _shown[row.Name], row.LocalPosition.Y);

        _fills = 0;
        _view.MoveBy(new Vector2(0, 1));
        Assert.True(_fills <= 1);
        _view.ScrollTo(0, 1);
        Assert.Equal([95, 96, 97, 98, 99], _shown.Values.Order());
        _view.ResetPosition();
        Assert.Equal(Vector2.Zero, _view.Panel!.ClipOffset);
    }

    [Fact]
    public void A_drag_moves_the_content_and_it_springs_back()
    {
        _grid.HighestRow = 9;
        _grid.Reset();
        Drag(1, new(0, -100), new(0, 0), new(0, 100));
        World.Step(0.02f);
        Assert.True(_view.Panel!.ClipOffset.Y < -150);
        Touches.Release(1);
        World.Step(0.02f);
        Assert.True(_view.Momentum.Y > 0);

        _view.ResetPosition();
        Drag(1, new(0, 0), new(0, -150));
        Touches.Release(1);
        Assert.True(_view.Panel.ClipOffset.Y > 50);
        for (var i = 0; i < 100; i++)
            World.Step(0.02f);
        Assert.Equal(0, _view.Panel.ClipOffset.Y, 0.01f);
    }
}
