using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class TouchTests : WidgetTest
{
    private readonly List<string> _log = [];

    [Fact]
    public void Taps_click_and_two_quick_ones_double_click()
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
    public void The_topmost_node_takes_the_touch()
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
        Tap(0, 0);      // a fully transparent widget still receives touches
        Root.Get<Panel>()!.Depth = 1;
        Tap(0, 0);
        Assert.Equal(["row", "high", "high", "row", "high"], _log.Where(line => line.EndsWith("click")).Select(line => line.Split(' ')[0]));
    }

    [Fact]
    public void A_listener_disabled_during_a_press_still_gets_the_release()
    {
        var node = MakeTarget(_log, "a");
        Touches.Press(1, Vector2.Zero);
        Listener.Of(node).Enabled = false;
        Touches.Release(1);
        Tap(0, 0);
        Assert.Equal(["a down", "a up"], _log);
    }

    [Fact]
    public void A_drag_starts_past_the_threshold_and_notifies_the_nodes_it_passes()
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
    public void The_release_reaches_the_pressed_node_even_if_it_was_deactivated()
    {
        var node = MakeTarget(_log, "a");
        Touches.Press(1, Vector2.Zero);
        node.Get<TouchArea>()!.Enabled = false;
        node.Active = false;
        Touches.Release(1);
        Assert.Equal(["a down", "a up"], _log);
    }

    [Fact]
    public void A_touch_area_reaches_over_its_caption_while_that_is_shown()
    {
        var icon = MakeTarget(_log, "icon");
        icon.LocalScale = new(2);
        var caption = new Node("caption", icon) { LocalPosition = new(0, -60, 0) }.Add(new Sprite { Size = new(120, 20) });
        icon.Get<TouchArea>()!.Caption = caption;
        Tap(110, -130);
        caption.Node.Active = false;
        Tap(110, -130);
        Assert.Equal(["icon down", "icon up", "icon click"], _log);
    }

    [Theory]
    [InlineData(HandOverAs.Click, "b up, b click")]
    [InlineData(HandOverAs.Held, "a up, b down, b start, b drag 10,0, b drag 20,0, b end, b up")]
    public void A_touch_can_be_handed_over(HandOverAs how, string expected)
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
    public void Two_fingers_are_independent_unless_switched_off()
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
    public void Handlers_may_destroy_their_node_or_replace_themselves()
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
