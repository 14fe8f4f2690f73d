using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class DragItemTests : WidgetTest
{
    private static readonly List<string> Log = [];

    public DragItemTests() => Log.Clear();

    [Fact]
    public void A_dragged_clone_is_destroyed_on_release()
    {
        var item = MakeItem(clones: true);
        MakeTarget(Log, "target", x: 300);
        Drag(1, Vector2.Zero, new(10, 0), new(300, 0));
        var copy = Touches.Find(1)!.Dragged!;
        Assert.Equal((300f, "Dragged"), (MathF.Round(Screen.FromWorld(copy.WorldPosition).X), copy.Parent!.Name));
        Touches.Release(1);
        Assert.Equal(["ready item", "cloned", "begin", "target over item", "released target", "target drop item"], Log);
        Assert.Equal((false, Vector3.Zero), (copy.IsAlive(), item.Node.LocalPosition));
    }

    [Fact]
    public void A_dragged_original_returns_to_its_position()
    {
        var item = MakeItem(clones: false);
        Drag(1, Vector2.Zero, new(10, 0), new(300, 0));
        Assert.NotSame(Root, item.Node.Parent);
        Touches.Release(1);
        Assert.Equal((Root, Vector3.Zero), (item.Node.Parent, item.Node.LocalPosition));
        Assert.Equal(["ready item", "begin", "released "], Log);
    }

    [Fact]
    public void A_drag_across_the_restriction_scrolls_the_list()
    {
        var view = new Node("view", Root);
        var panel = view.Add<Panel>();
        panel.Clipping = Clipping.Soft;
        panel.ClipSize = new Vector2(300, 300);
        view.Add<ScrollView>().RestsIfFits = false;
        var item = MakeItem(clones: true, view);
        item.Restriction = DragRestriction.Horizontal;
        Drag(1, Vector2.Zero, new(0, 10), new(0, 50));
        Assert.Empty(Log);
        Assert.True(panel.ClipOffset.Y < -20);
    }

    private Item MakeItem(bool clones, Node? parent = null)
    {
        var node = Make<Widget>(parent ?? Root, name: "item").Node;
        node.Add<TouchArea>();
        var item = node.Add<Item>();
        item.ClonesOnDrag = clones;
        return item;
    }

    internal sealed class Item : DragItem
    {
        protected override void OnReady() => Log.Add($"ready {Node.Name}");
        protected override void OnCloned(DragItem original) => Log.Add("cloned");
        protected override void OnDragBegin() => Log.Add("begin");

        protected override void OnReleased(Node? target)
        {
            Log.Add($"released {target?.Name}");
            base.OnReleased(target);
        }
    }
}
