using System.Numerics;
using Engine;
using Engine.Widgets;

namespace Game.Tests.ui.framework.components;

public sealed class WrapScrollListTests : ComponentTest
{
    private const int ROW = 100;

    private readonly VRKUIWrapScrollList list;
    private readonly List<(int Wrap, int Real)> filled = [];

    public WrapScrollListTests()
    {
        var node = make("""
            .: vrkuiwrapscrolllist scrollview=View grid=View/Rows wrapcontent=View/Rows
            View: panel clipping=soft clipsize=400,400 clipcenter=0,-200 scrollview toucharea
              Rows: at=0,-50 grid cell=400,100 perline=1 wrapgrid rowsize=100
                Row ({0}) x6: widget size=400,100
            """);
        list = node.Need<VRKUIWrapScrollList>();
        list.onWrapItemInitialize = (wrapIndex, realIndex) => filled.Add((wrapIndex, realIndex));
    }

    private IReadOnlyList<Node> rows => list.wrapContent.Node.Children;
    private Vector2 offset => list.scrollView.Panel!.ClipOffset;

    /// <summary>The rows that lie in the window, from its top.</summary>
    private IEnumerable<int> visible()
    {
        var shown = filled.GroupBy(call => call.Wrap).ToDictionary(calls => calls.Key, calls => calls.Last().Real);
        return rows
            .Select((row, i) => (Row: row, Y: centreOf(row).Y, Real: shown.GetValueOrDefault(i, -1)))
            .Where(row => row.Row.Active && row.Y is > -400 and < 0)
            .OrderByDescending(row => row.Y)
            .Select(row => row.Real);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(6, 6)]
    [InlineData(7, 6)]
    [InlineData(10_000, 6)]
    public void Only_the_row_objects_are_filled(int size, int shown)
    {
        list.resetSize(10_000);
        list.Move(new Vector2(0, 5 * ROW));
        filled.Clear();

        list.resetSize(size);

        Assert.Equal(Enumerable.Range(0, shown).Select(i => (i, i)), filled);
        Assert.Equal(shown, rows.Count(row => row.Active));
        Assert.Equal(Enumerable.Range(0, Math.Min(shown, 4)), visible());
        Assert.Equal((Vector2.Zero, Vector3.Zero), (offset, list.scrollView.Node.LocalPosition));
    }

    [Fact]
    public void Rows_are_recycled_wherever_the_list_is_moved()
    {
        list.resetSize(10_000);
        drag(new Vector2(0, -300), new Vector2(0, 250));
        step(200);
        Assert.True(offset.Y < -250, $"{offset}");
        Assert.Equal(4, visible().Intersect(Enumerable.Range((int)-offset.Y / ROW, 5)).Count());

        list.resetSize(10_000);
        list.Move(new Vector2(0, 9_996 * ROW));
        Assert.Equal([9_996, 9_997, 9_998, 9_999], visible());
        list.Move(2);
        Assert.Equal([9_994, 9_995, 9_996, 9_997], visible());
        list.Move(-1);
        Assert.Equal(9_995, visible().First());

        list.scrollView.Movement = Movement.None;
        var before = offset;
        list.Move(new Vector2(0, -500));
        list.Move(3);
        Assert.Equal(before, offset);
    }

    [Fact]
    public void Resizing_can_keep_the_scroll_position()
    {
        list.resetSize(50);
        list.Move(new Vector2(0, 20 * ROW));
        list.resetSizeStayPosition(40);
        Assert.Equal([20, 21, 22, 23], visible());
        // The visible rows no longer exist, so the list shows its end.
        list.resetSizeStayPosition(10);
        Assert.Equal([6, 7, 8, 9], visible());
        list.resetSizeStayPosition(2);
        Assert.Equal([0, 1], visible());
    }

    [Fact]
    public void A_hidden_list_is_filled_before_it_is_shown()
    {
        var page = new Node("Page", screen) { Active = false };
        var hidden = list.Node.Clone(page).Need<VRKUIWrapScrollList>();
        var count = 0;
        hidden.onWrapItemInitialize = (_, _) => count++;
        hidden.resetSize(30);
        Assert.Equal(6, count);
        hidden.resetSize(3);
        Assert.Equal(9, count);
        page.Active = true;
        step();
        Assert.Equal([0, -ROW, -2 * ROW], hidden.wrapContent.Node.Children.Where(row => row.Active).Select(row => (int)row.LocalPosition.Y));
    }

    [Fact]
    public void Scrolling_allocates_nothing()
    {
        var sum = 0;
        list.onWrapItemInitialize = (wrapIndex, realIndex) => sum += realIndex;
        list.resetSize(10_000);
        Assert.Equal(0, Allocation.Of(scroll));
        Assert.True(sum > 0);

        void scroll()
        {
            for (var i = 0; i < 1_000; i++)
                list.scrollView.MoveBy(new Vector2(0, 37));
        }
    }
}
