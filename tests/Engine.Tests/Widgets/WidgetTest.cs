/*
 * Clears the simulated touches around each test and builds the root on the empty world that the
 * base constructor leaves. Make creates a node with a sized widget, and MakeTarget adds a touch
 * area and a listener to one. Tests then send touches with Tap or Drag and compare the lines that
 * the listener wrote to the log.
 */
using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

/// <summary>The base of widget tests: a screen with one panel, and simulated touches.</summary>
public abstract class WidgetTest : WorldTest
{
    protected readonly Node Root;

    protected WidgetTest()
    {
        Touches.Reset();
        Root = Screen.CreateRoot("UI");
        Root.Add<Panel>();
    }

    public override void Dispose()
    {
        // The base throws here if errors were logged. The reset in the constructor makes the next
        // test independent of whether the line below ran.
        base.Dispose();
        Touches.Reset();
        GC.SuppressFinalize(this);
    }

    protected static T Make<T>(Node parent, float x = 0, float y = 0, float width = 100, float height = 100, string name = "") where T : Widget, new()
    {
        var node = new Node(name, parent) { LocalPosition = new Vector3(x, y, 0) };
        var widget = node.Add<T>();
        widget.Size = new Vector2(width, height);
        return widget;
    }

    /// <summary>Creates a touchable widget that logs its events.</summary>
    protected Node MakeTarget(List<string> log, string name, float x = 0, float y = 0, int depth = 0, Node? parent = null)
    {
        // Without a parent the target hangs directly under Root.
        var node = Make<Widget>(parent ?? Root, x, y, name: name).Node;
        node.Get<Widget>()!.Depth = depth;
        node.Add<TouchArea>();
        var listener = Listener.Of(node);
        // Each event becomes one line that starts with the node's name, so a press and release on
        // a node named a gives "a down" and "a up" in the order of the calls.
        listener.Pressed = (n, down) => log.Add($"{n.Name} {(down ? "down" : "up")}");
        listener.Clicked = n => log.Add($"{n.Name} click");
        listener.DoubleClicked = n => log.Add($"{n.Name} double");
        listener.DragStarted = n => log.Add($"{n.Name} start");
        listener.Dragged = (n, way) => log.Add($"{n.Name} drag {way.X},{way.Y}");
        listener.DragEnded = n => log.Add($"{n.Name} end");
        listener.DragOver = (n, dragged) => log.Add($"{n.Name} over {dragged.Name}");
        listener.DragOut = (n, dragged) => log.Add($"{n.Name} out {dragged.Name}");
        listener.Dropped = (n, dragged) => log.Add($"{n.Name} drop {dragged.Name}");
        return node;
    }

    protected static void Tap(float x, float y, int finger = 1)
    {
        Touches.Press(finger, new Vector2(x, y));
        Touches.Release(finger);
    }

    /// <summary>
    /// The first point is the press, so at least one is needed. The finger stays down afterwards; a
    /// test that wants the drag to end has to release it.
    /// </summary>
    protected static void Drag(int finger, params Vector2[] way)
    {
        Touches.Press(finger, way[0]);
        foreach (var point in way.AsSpan(1))
            Touches.Move(finger, point);
    }
}
