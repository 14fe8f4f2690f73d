using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class TouchTests : WidgetTest
{
    private readonly List<string> _log = [];

    [Fact]
    public void TapsClickAndTwoQuickOnesDoubleClick()
    {
        MakeTarget(_log, "a");
        Tap(0, 0);
        World.Step(0.1f);
        Tap(5, 5);
        World.Step(1);
        Tap(0, 0);
        Tap(300, 0);
        Assert.Equal(["a down", "a up", "a click", "a down", "a up", "a click", "a double", "a down", "a up", "a click"], _log);
    }

    [Fact]
    public void TheTopmostNodeTakesTheTouch()
    {
        MakeTarget(_log, "low", depth: 1);
        MakeTarget(_log, "high", depth: 5);
        MakeTarget(_log, "late");
        var list = new Node("list", Root);
        var panel = list.Add<Panel>();
        var inList = MakeTarget(_log, "row", parent: list);
        panel.Clipping = Clipping.Soft;
        panel.ClipSize = new Vector2(50, 50);

        Tap(0, 0);      // a panel placed later lies on top
        Tap(40, 0);     // outside its clip region
        panel.Alpha = 0;
        Tap(0, 0);
        panel.Alpha = 1;
        inList.Get<Widget>()!.Alpha = 0;
        Tap(0, 0);      // a widget of its own alpha 0 is still touched
        Root.Get<Panel>()!.Depth = 1;
        Tap(0, 0);
        Assert.Equal(["row", "high", "high", "row", "high"], _log.Where(line => line.EndsWith("click")).Select(line => line.Split(' ')[0]));
    }

    [Fact]
    public void WhoeverHeardOfThePressHearsOfTheReleaseAlsoWhenSwitchedOffMeanwhile()
    {
        var node = MakeTarget(_log, "a");
        Touches.Press(1, Vector2.Zero);
        Listener.Of(node).Enabled = false;
        Touches.Release(1);
        Tap(0, 0);
        Assert.Equal(["a down", "a up"], _log);
    }

    [Fact]
    public void ADragStartsBehindTheThresholdAndPassesOverOthers()
    {
        MakeTarget(_log, "a");
        MakeTarget(_log, "b", x: 200);
        Drag(1, Vector2.Zero, new(3, 0), new(10, 0), new(200, 0), new(400, 0));
        Touches.Release(1);
        Assert.Equal(["a down", "a start", "a drag 7,0", "a out a", "b over a", "a drag 190,0", "b out a", "a drag 200,0", "a end", "a up"], _log);

        _log.Clear();
        Drag(1, Vector2.Zero, new(200, 0));
        Touches.Release(1);
        Assert.Equal(["a down", "a start", "a drag 200,0", "a end", "b drop a", "a up"], _log);
    }

    [Fact]
    public void TheReleaseReachesWhatWasPressedWhateverHappened()
    {
        var node = MakeTarget(_log, "a");
        Touches.Press(1, Vector2.Zero);
        node.Get<TouchArea>()!.Enabled = false;
        node.Active = false;
        Touches.Release(1);
        Assert.Equal(["a down", "a up"], _log);
    }

    [Theory]
    [InlineData(HandOverAs.Click, "b up, b click")]
    [InlineData(HandOverAs.Press, "a up, b down, b start, b drag 20,0, b end, b up")]
    [InlineData(HandOverAs.Held, "a up, b down, b start, b drag 10,0, b drag 20,0, b end, b up")]
    public void ATouchCanBeHandedOver(HandOverAs how, string expected)
    {
        var a = MakeTarget(_log, "a");
        var b = MakeTarget(_log, "b", x: 500);
        Listener.Of(a).DragStarted = _ => Touches.Current!.HandOver(b, how);
        Drag(1, Vector2.Zero, new(10, 0), new(30, 0));
        Touches.Release(1);
        var own = _log.Where(line => !line.Contains("over") && !line.Contains("out") && !line.Contains("drop"));
        Assert.Equal("a down, " + expected, string.Join(", ", own));
    }

    [Fact]
    public void TwoFingersAreIndependentUnlessSwitchedOff()
    {
        MakeTarget(_log, "a");
        MakeTarget(_log, "b", x: 200);
        Touches.Press(1, Vector2.Zero);
        Touches.Press(2, new(200, 0));
        Touches.Release(1);
        Touches.Release(2);
        Assert.Equal(["a down", "b down", "a up", "a click", "b up", "b click"], _log);

        _log.Clear();
        Touches.Several = false;
        Touches.Press(1, Vector2.Zero);
        Touches.Press(2, new(200, 0));
        Touches.Release(2);
        Touches.Release(1);
        Assert.Equal(["a down", "a up", "a click"], _log);
    }

    [Fact]
    public void HandlersMayDestroyAndReplace()
    {
        var node = MakeTarget(_log, "a");
        var other = MakeTarget(_log, "b", x: 200);
        Listener.Of(node).Pressed = (n, _) => n.Destroy();
        Listener.Of(other).Clicked = n => Listener.Of(n).Clicked = null;
        Tap(0, 0);
        Tap(200, 0);
        Tap(200, 0);
        Assert.Equal(["b down", "b up", "b down", "b up", "b double"], _log);
    }
}
