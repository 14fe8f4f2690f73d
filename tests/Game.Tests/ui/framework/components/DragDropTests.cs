/*
 * Simulates drags between two slots and checks the callbacks, the dragged copy and its removal. A
 * press makes a copy of the slot's item, a move starts the drag, and the release notifies the
 * source before the container. Callbacks of the source and both containers write into one shared
 * list, so their relative order can be compared. The positions are screen points that must match
 * the places in the constructor's template.
 */
using System.Numerics;
using Engine;
using Engine.Widgets;

namespace Game.Tests.ui.framework.components;

/// <summary>Two slots with draggable items, left and right, and a wall that accepts no drops.</summary>
public sealed class DragDropTests : ComponentTest
{
    private static readonly Vector2 A = new(-300, 0);
    private static readonly Vector2 B = new(300, 0);
    private static readonly Vector2 NOWHERE = new(0, 300);
    private static readonly Vector2 WALL = new(0, -300);

    private readonly Node slots;
    private readonly VRKUIDragDropItem2 source;
    private readonly List<string> events = [];

    public DragDropTests()
    {
        slots = make("""
            A: at=-300,0 @DragSlot
            B: at=300,0 @DragSlot
            Wall: at=0,-300 widget toucharea
            """);
        source = slots.Need<VRKUIDragDropItem2>("A");
        var item = source.dragDropItem;
        item.setData("sword");
        item.onDragDropStartDel = () => events.Add("start");
        // The callback gets a world position; turned into a screen X it shows where the drag
        // ended, 300 for B.
        item.onDragDropEndDel = place => events.Add($"end {Screen.FromWorld(place).X:0}");
        item.onDropOnEmpty = () => events.Add("empty");
        foreach (var name in (string[])["A", "B"])
        {
            var container = slots.Need<VRKUIDragDropContainer>(name);
            container.onDragHoverItem = (at, _, isHover) => events.Add($"{at.Node.Name} {(isHover ? "over" : "out")}");
            container.onDragDropItem = (at, dropped) => events.Add($"{at.Node.Name} gets {dropped.getData()}");
        }
    }

    /// <summary>
    /// A started drag puts its copy under a node named "Dragged", which may be a top node or a
    /// child of the screen.
    /// </summary>
    private Node? copy => World.TopNodes.Concat(screen.Children).FirstOrDefault(node => node.Name == "Dragged")?.GetChild(0);

    /// <summary>
    /// Counts the items below all top nodes, without the two that belong to the slots. A test that
    /// adds another item must subtract it too.
    /// </summary>
    private static int copies() => World.TopNodes.Sum(root => root.allBelow<VRKUIDragDropItem>().Count) - 2;

    [Fact]
    public void A_drop_notifies_the_source_and_the_containers_in_order()
    {
        source.dragDropItem.Node.Need<Sprite>().SpriteName = "item/broadsword";
        source.onBeforeClone = () => events.Add("press");
        point(A);
        // The press alone makes the copy, but the drag begins only with the move below.
        Assert.Equal((1, false), (copies(), source.isDragStart));
        point(A + new Vector2(20, 0));
        Assert.True(source.isDragStart);
        var sprite = copy!.Need<Sprite>();
        Assert.Equal(("item/broadsword", 0.85f, new Vector2(92, 92), 56), (sprite.SpriteName, sprite.Alpha, sprite.Size, sprite.Depth));
        point(A);
        point(B);
        // The copy is centred on the finger.
        Assert.Equal(B, placeOf(copy!));
        point(B + new Vector2(5, 0));
        point(NOWHERE);
        point(NOWHERE + new Vector2(5, 0));
        point(B);
        point(B, isDown: false);

        // Hover calls repeat with each move: two moves over B give "B over" twice, and two over
        // empty space give "B out" twice. Handlers must therefore bear repeated calls.
        Assert.Equal(["press", "start", "A over", "A out", "B over", "B over", "B out", "B out", "B over", "end 300", "B gets sword"], events);
        Assert.Equal((0, false), (copies(), source.isDragStart));
    }

    [Theory]
    [InlineData("wall", "end 0")]
    [InlineData("nowhere", "end 0", "empty")]
    [InlineData("another program", "end 0")]
    public void A_drop_elsewhere_changes_nothing(string where, params string[] expected)
    {
        point(A);
        point(A + new Vector2(20, 0));
        point(where == "wall" ? WALL : NOWHERE);
        // Drops what the press and the moves have recorded, so only the release is compared.
        events.Clear();
        m_device.HasFocus = where != "another program";
        point(where == "wall" ? WALL : NOWHERE, isDown: false);
        // The wall catches the touch without being a container, so it does not count as empty.
        // Without focus the drag ends, but no drop is reported. All these points have X = 0, hence
        // "end 0".
        Assert.Equal(expected, events);
        Assert.Equal(0, copies());
    }

    [Fact]
    public void A_slot_no_longer_lights_up_when_another_program_ends_the_drag()
    {
        point(A);
        point(A + new Vector2(20, 0));
        point(B);
        m_device.HasFocus = false;
        point(B);
        // The container hears "out" although no finger was lifted.
        Assert.Equal(["B over", "B out"], events.Where(each => each.StartsWith('B')));
    }

    [Fact]
    public void Holding_shows_the_copy_after_the_delay()
    {
        var held = slots.Need("A/drag").Parent!;
        source.setDelayTime(1);
        point(A);
        // The waiting copy is the last child of the item's parent, and it is inactive until the
        // delay of one second has passed.
        var hidden = held.Children[^1];
        Assert.False(hidden.Active);
        step((int)(1.1f / FRAME));
        // Holding only reveals the copy; without a move no drag starts.
        Assert.Equal((true, false), (hidden.Active, source.isDragStart));
        point(A, isDown: false);
        Assert.Equal((0, false), (copies(), hidden.IsAlive()));

        source.setDelayTime(0);
        point(A);
        step((int)(1.1f / FRAME));
        // A delay of 0 means that holding does not reveal the copy at all, not that it appears at
        // once.
        Assert.False(held.Children[^1].Active);
        point(A, isDown: false);
        Assert.Empty(events);
    }

    [Fact]
    public void A_disabled_slot_leaves_no_clone_behind()
    {
        point(A);
        source.Enabled = false;
        // Before the drag starts, disabling the source removes the copy.
        Assert.Equal(0, copies());
        source.Enabled = true;
        point(A, isDown: false);

        point(A);
        point(A + new Vector2(20, 0));
        source.Enabled = false; // the drag has already started
        // A running drag outlives the disabling of its source, but not the deactivation of the
        // slot's nodes below.
        Assert.Equal(1, copies());
        source.Enabled = true;
        slots.Active = false;
        Assert.Equal(0, copies());
        point(A, isDown: false);
        // A drag that is broken off this way reports no end.
        Assert.Equal(["start"], events);
    }

    [Theory]
    [InlineData(DragRestriction.Horizontal, 30, 10, true)]
    [InlineData(DragRestriction.Horizontal, 10, 30, false)]
    [InlineData(DragRestriction.Vertical, 10, 30, true)]
    [InlineData(DragRestriction.Vertical, 30, 10, false)]
    [InlineData(DragRestriction.None, 30, 10, true)]
    public void A_drag_starts_only_in_the_allowed_direction(DragRestriction restriction, int x, int y, bool starts)
    {
        source.dragDropItem.Restriction = restriction;
        point(A);
        point(A + new Vector2(x, y));
        // The larger part of the movement decides: (30, 10) counts as horizontal despite its 10
        // upwards.
        Assert.Equal(starts, source.isDragStart);
        point(A, isDown: false);
        Assert.Equal(0, copies());
    }

    [Fact]
    public void A_list_stops_scrolling_when_an_item_is_dragged_out_of_it()
    {
        var view = make("""
            .: panel clipping=soft clipsize=400,400 scrollview
            Row: widget size=400,100 toucharea scrollforward vrkuidragdropitem2 dragdropitem=./Drag
              Drag: off sprite toucharea vrkuidragdropitem
            """).Need<ScrollView>();
        point(Vector2.Zero);
        Assert.True(view.IsPressed);
        point(new Vector2(30, 0));
        // The drag takes the press away from the list. The row's own item is not among the two
        // slots, so one more is subtracted.
        Assert.Equal((false, 1), (view.IsPressed, copies() - 1));
        point(new Vector2(30, 0), isDown: false);
    }

    [Fact]
    public void An_item_without_a_slot_drags_a_copy_of_itself()
    {
        var node = make(".: at=0,300 sprite toucharea vrkuidragdropitem");
        var item = node.Need<VRKUIDragDropItem>();
        item.setData("ring");
        item.onReadyForDraggingDel = () => events.Add("ready");
        item.onDragDropStartDel = () => events.Add("start");
        drag(NOWHERE, B - NOWHERE);
        // Hover events in between are left out. The container reads "ring" from the copy, so the
        // data must have been passed on to it.
        Assert.Equal(["ready", "start", "B gets ring"], [.. events[..2], events[^1]]);
        // The original stays visible in its place.
        Assert.Equal((true, NOWHERE), (node.ActiveInTree, placeOf(node)));
    }
}
