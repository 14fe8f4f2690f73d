/*
 * Checks the tree of nodes: finding by path, the order of component callbacks, inherited
 * placement, and tasks that live as long as their owner. Recorder notes each callback in Calls, so
 * tests compare whole sequences and catch calls that are missing, doubled or out of order. Time
 * passes only when a test calls World.Step or, for tasks that wait for a rendered frame,
 * Platform.RunFrame.
 */
using System.Numerics;

namespace Engine.Tests.Objects;

public sealed class NodeTests : WorldTest
{
    private sealed class Recorder : Component, IFrameStep, IFirstFrame
    {
        public readonly List<string> Calls = [];
        /// <summary>
        /// Lets a test act in the middle of a frame, for example by destroying the node whose
        /// callback is running.
        /// </summary>
        public System.Action? OnStep;

        protected override void OnCreated() => Calls.Add("created");
        protected override void OnEnabled() => Calls.Add("enabled");
        protected override void OnDisabled() => Calls.Add("disabled");
        protected override void OnDestroyed() => Calls.Add("destroyed");
        public void OnFirstFrame() => Calls.Add("first");

        public void OnFrame()
        {
            Calls.Add("frame");
            OnStep?.Invoke();
        }
    }

    [Fact]
    public void A_reparented_node_is_no_longer_found_at_its_old_path()
    {
        var root = new Node("root");
        var first = new Node("item", root);
        var second = new Node("item", root);
        var unused = new Node("unused", root);
        // Looking up before the move matters: a result remembered for this path must be given up
        // when the node leaves.
        Assert.Same(first, root.Find("item"));

        first.SetParent(unused);
        Assert.Same(second, root.Find("item"));
        second.SetParent(unused);
        Assert.Null(root.Find("item"));
        Assert.Same(first, root.Find("unused/item"));
    }

    [Fact]
    public void Callbacks_run_only_while_the_node_is_active_in_the_tree()
    {
        var parent = new Node("parent") { Active = false };
        var recorder = new Node("child", parent).Add<Recorder>();
        Assert.Empty(recorder.Calls);

        parent.Active = true;
        World.Step(0.1f);
        // Set after the first step, so the node destroys itself in its second frame. That frame is
        // still recorded, then come disabled and destroyed, and the third step adds nothing.
        recorder.OnStep = recorder.Node.Destroy;
        World.Step(0.1f);
        World.Step(0.1f);

        Assert.Equal(["created", "enabled", "first", "frame", "frame", "disabled", "destroyed"], recorder.Calls);
        Assert.False(recorder.IsAlive());
        Assert.Equal(0, parent.ChildCount);
    }

    /// <summary>
    /// Two children are called "a" and the first is empty, so the search must go on to the second.
    /// A name may itself contain a slash, as "x/y" does.
    /// </summary>
    [Theory]
    [InlineData("a/b c (1)", "wanted")]
    [InlineData("a/b c (1)/", "wanted")]
    [InlineData("x/y/z", "slashed")]
    [InlineData("a/none", null)]
    [InlineData("", null)]
    public void Finds_inactive_nodes_by_path(string path, string? tag)
    {
        var root = new Node("root") { Active = false };
        _ = new Node("a", root);
        _ = new Node("b c (1)", new Node("a", root)) { Tag = "wanted" };
        _ = new Node("z", new Node("x/y", root)) { Tag = "slashed" };

        Assert.Equal(tag, root.Find(path)?.Tag);
        // The second lookup must agree with the first, also when nothing was found.
        Assert.Equal(tag, root.Find(path)?.Tag);
    }

    [Fact]
    public void A_moved_parent_moves_its_children_at_once()
    {
        // The turn by 90 degrees takes +z to +x and the scale doubles it, so (0, 0, 1) ends up at
        // (2, 0, 0).
        var parent = new Node { LocalAngles = new Vector3(0, 90, 0), LocalScale = new Vector3(2) };
        var child = new Node("", parent) { LocalPosition = new Vector3(0, 0, 1) };
        VectorAssert.Near(new Vector3(2, 0, 0), child.WorldPosition);

        // The child's place has been read before, so this also shows that moving the parent renews
        // it.
        parent.LocalPosition = new Vector3(1, 1, 1);
        VectorAssert.Near(new Vector3(3, 1, 1), child.WorldPosition);

        // Without a parent, local values equal world values, so the child takes over the position,
        // scale and direction it had.
        child.SetParent(null, keepWorldPlace: true);
        VectorAssert.Near(new Vector3(3, 1, 1), child.LocalPosition);
        VectorAssert.Near(new Vector3(2), child.LocalScale);
        VectorAssert.Near(Vector3.UnitX, child.Forward);
    }

    [Fact]
    public void Tasks_start_at_once_wait_a_frame_and_end_with_their_owner()
    {
        var owner = new Node().Add<Recorder>();
        var steps = new List<string>();
        var stopped = owner.Run(Count("a"));
        // Declared first because StopSelf refers to it. It is still null while Run executes the
        // first part, so the task may use it only after its first wait.
        TaskRun? self = null;
        self = owner.Run(StopSelf());
        Assert.Equal(["a0", "b0"], steps);

        World.Step(0.1f);
        World.Step(0.1f);
        // Deactivating the owner's node ends the endless count; its finally block runs, and the
        // step after it adds no "a3".
        owner.Node.Active = false;
        World.Step(0.1f);

        Assert.Equal(["a0", "b0", "a1", "b end", "a2", "a end"], steps);
        Assert.True(stopped.IsDone);

        IEnumerator<Wait> Count(string name)
        {
            try
            {
                for (var i = 0; ; i++)
                {
                    steps.Add(name + i);
                    // Even a wait of zero seconds lasts until the next step, or this loop would
                    // never return.
                    yield return Wait.Seconds(0);
                }
            }
            finally
            {
                steps.Add(name + " end");
            }
        }

        IEnumerator<Wait> StopSelf()
        {
            try
            {
                steps.Add("b0");
                yield return Wait.NextFrame;
                self!.Stop();
                yield return Wait.NextFrame;
                steps.Add("never");
            }
            finally
            {
                steps.Add("b end");
            }
        }
    }

    [Fact]
    public void A_task_can_wait_for_the_rendered_frame_and_ends_on_quit()
    {
        var owner = new Node().Add<Recorder>();
        var shown = new List<long>();
        owner.Run(Watch());
        // A step without rendering counts as frame 1 but doesn't resume the task, so the frames it
        // notes are 2 and 3.
        World.Step(0.1f);
        Assert.Empty(shown);

        Platform.RunFrame(0.1f);
        Platform.RunFrame(0.1f);
        Assert.Equal([2L, 3L], shown);

        // Quitting destroys the owner too, although its task would loop forever.
        World.Quit();
        Assert.Equal(["disabled", "destroyed"], owner.Calls[^2..]);

        IEnumerator<Wait> Watch()
        {
            while (true)
            {
                yield return Wait.Shown;
                shown.Add(World.Frame);
            }
        }
    }
}
