using Engine;
using game.ui.common;

namespace Game.Tests.ui.framework.components;

public sealed class ListViewTests : ComponentTest
{
    private static readonly List<string> g_calls = [];

    private sealed class Row : UIListItem<string>
    {
        protected override void onSetData(string? data) => g_calls.Add($"{getData()}>{data}");
        protected override void onReset() => g_calls.Add("reset");
    }

    private sealed class Cell : GridViewItem<string>
    {
        private string m_name = "";

        public void initialize(Node trans) => m_name = trans.Name;
        public void setData(string? data) => g_calls.Add($"{m_name}={data}");
    }

    public ListViewTests() => g_calls.Clear();

    [Fact]
    public void A_list_reuses_its_rows()
    {
        var node = make("""
            grid: grid cell=100,50 perline=1
              item: widget at=7,7
            unused:
            """);
        var grid = node.Need("grid");
        var list = new UIList<Row, string>(node);
        Assert.Equal((0, false, -1), (list.Count, grid.Need("item").Active, list.find(_ => true)));

        list.add("a");
        var b = list.add("b").getTransform();
        list.reposition();
        Assert.Equal((2, 1, -50f), (list.Count, list.find(data => data == "b"), b.LocalPosition.Y));

        list.rmv(0);
        Assert.Equal((1, "b", 1), (list.Count, list[0].getData(), node.Need("unused").ChildCount));
        list.clear();
        g_calls.Clear();
        Assert.Same(b, list.add("c").getTransform());
        Assert.Equal(["reset", "b>c"], g_calls);
        Assert.Equal((grid, true, 2), (b.Parent, b.ActiveInTree, grid.ChildCount));
    }

    [Fact]
    public void Rows_are_copied_where_the_template_has_too_few()
    {
        var node = make("Row ({0}) x2: widget");
        var rows = new GrowingRows<string>(node, static (row, index) => $"{row.Name}#{index}");
        rows.show(["a", "b", "c", "d"], static (row, entry) => g_calls.Add($"{row}={entry}"));
        rows.show(["e"], static (row, entry) => g_calls.Add($"{row}={entry}"));
        Assert.Equal(["Row (0)#0=a", "Row (1)#1=b", "Row (2)#2=c", "Row (3)#3=d", "Row (0)#0=e"], g_calls);
        Assert.Equal([true, false, false, false], node.Children.Select(static row => row.Active));
    }

    [Fact]
    public void A_grid_fills_only_its_existing_cells()
    {
        var grid = new GridView<Cell, string>(make("{0} x3: widget"));
        grid.setData(["a"]);
        grid.setData(["a", "b", "c", "d"]);
        Assert.Equal(["0=a", "1=", "2=", "0=a", "1=b", "2=c"], g_calls);
    }
}
