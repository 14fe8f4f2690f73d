using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class LayoutTests : WidgetTest
{
    [Fact]
    public void Anchored_widgets_are_up_to_date_when_they_are_read()
    {
        var text = Make<Label>(Root, 100, 50);
        text.Pivot = Pivots.TopLeft;
        var back = Make<Widget>(Root);
        back.Node.Add<Anchors>().Fill(text.Node, -10);
        var mark = Make<Widget>(back.Node, width: 20, height: 20);
        mark.Node.Add(new Anchors { Target = back.Node, Right = new Edge(1), Top = new Edge(1, 5) });

        text.Text = "一二三";
        Assert.Equal(text.Width + 20, back.Width, 0.01f);
        Assert.Equal(100 + text.Width / 2, back.Node.LocalPosition.X, 0.01f);
        var width = text.Width;
        text.Text = "一二三四五六";
        Assert.Equal(2 * width, text.Width, 1f);
        Assert.Equal(100 + text.Width + 10, Screen.FromWorld(mark.Node.ToWorld(new Vector3(mark.Area.Max, 0))).X, 0.05f);
        text.Node.LocalPosition = new Vector3(0, 0, 0);
        Assert.Equal(text.Width + 10, Screen.FromWorld(mark.Node.ToWorld(new Vector3(mark.Area.Max, 0))).X, 0.05f);
    }

    [Fact]
    public void Grids_skip_hidden_children_and_start_at_the_first_cell()
    {
        var grid = new Node("grid", Root).Add<Grid>();
        (grid.CellSize, grid.PerLine) = (new Vector2(10, 20), 2);
        for (var i = 0; i < 5; i++)
            Make<Widget>(grid.Node).Node.Active = i != 1;
        grid.Reposition();
        Assert.Equal([(0f, 0f), (0f, 0f), (10f, 0f), (0f, -20f), (10f, -20f)], Places(grid.Node));

        grid.Pivot = Pivots.Center;
        grid.Reposition();
        Assert.Equal((-5f, 10f), Places(grid.Node)[0]);
    }

    [Fact]
    public void Tables_follow_the_size_of_their_children()
    {
        var table = new Node("table", Root).Add<Table>();
        table.Padding = new Vector2(0, 5);
        foreach (var height in (int[])[20, 40, 10])
            Make<Widget>(table.Node, height: height).Pivot = Pivots.TopLeft;
        table.Node.GetChild(1)!.Active = false;
        table.Reposition();
        Assert.Equal([-5f, 0f, -35f], Places(table.Node).Select(place => place.Y));
        Assert.Equal(50, table.Size.Y);
    }

    [Theory]
    [InlineData("row (2)", "row (10)", -1)]
    [InlineData("a", "b", -1)]
    [InlineData("row", "row (1)", -1)]
    public void Numbers_in_names_sort_by_value(string a, string b, int order) =>
        Assert.Equal(order, Math.Sign(NameOrder.Compare(a, b)));

    private static (float X, float Y)[] Places(Node node) =>
        [.. node.Children.Select(child => (child.LocalPosition.X, child.LocalPosition.Y))];
}
