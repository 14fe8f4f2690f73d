using System.Diagnostics;

namespace Engine;

/// <summary>The stages of a frame to which systems can be added, in the order in which they run.</summary>
public enum FrameStage
{
    /// <summary>Touches and keys, before any game code.</summary>
    Input,
    /// <summary>Tweens and animators, after the frame steps and the tasks.</summary>
    Animate,
    /// <summary>Anchors and lists, after the late steps.</summary>
    Layout,
    Draw,
    /// <summary>The screens, on top of the world.</summary>
    DrawScreens,
}

/// <summary>The roots of the scene tree, its clock and its frame loop. Main thread only.</summary>
public static class World
{
    private static readonly List<System.Action>[] Systems = [[], [], [], [], []];
    private static readonly List<System.Action> Posted = [];
    private static readonly List<System.Action> AtFrameEnd = [];

    /// <summary>Battles keep the time as a float, which would be too coarse for seconds since the machine was started.</summary>
    private static readonly long Start = Stopwatch.GetTimestamp();

    private static long s_serial;

    internal static readonly List<Node> Roots = [];

    public static IReadOnlyList<Node> TopNodes => Roots;

    /// <summary>The number of the current frame.</summary>
    public static long Frame { get; private set; }

    /// <summary>Seconds since the previous frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>Seconds since the start, growing by each frame's <see cref="Delta"/>.</summary>
    public static double Now { get; private set; }

    /// <summary>Seconds of real time since the program was started; tests replace it.</summary>
    public static Func<double> RealTime { get; set; } = SystemTime;

    /// <summary>For choices that no other machine has to repeat, such as a sound or a tip. Repeatable runs seed it.</summary>
    public static Random Random { get; set; } = new();

    /// <summary>Adds work to a stage of every frame.</summary>
    public static void AddSystem(FrameStage stage, System.Action step) => Systems[(int)stage].Add(step);

    /// <summary>Runs something on the main thread at the start of the next frame; callable from any thread.</summary>
    public static void Post(System.Action work)
    {
        lock (Posted)
            Posted.Add(work);
    }

    /// <summary>Runs something after this frame's late steps, such as a change of scene.</summary>
    public static void RunAtFrameEnd(System.Action work) => AtFrameEnd.Add(work);

    public static void Step(float delta)
    {
        Frame++;
        Delta = delta;
        Now += delta;
        RunPosted();
        RunStage(FrameStage.Input);
        Frames.RunSteps();
        Tasks.StepAll();
        RunStage(FrameStage.Animate);
        Frames.RunLateSteps();
        RunFrameEnd();
        RunStage(FrameStage.Layout);
        RunStage(FrameStage.Draw);
        RunStage(FrameStage.DrawScreens);
    }

    /// <summary>Returns the first node at an absolute path, including inactive ones, or null.</summary>
    public static Node? Find(string path) => Node.Search(Roots, path.AsSpan().TrimEnd('/'));

    public static Node? FindTagged(string tag)
    {
        return Search(Roots);

        Node? Search(IReadOnlyList<Node> nodes)
        {
            foreach (var node in nodes)
            {
                if (node.ActiveInTree && node.Tag == tag)
                    return node;
                if (Search(node.Children) is { } match)
                    return match;
            }
            return null;
        }
    }

    /// <summary>Destroys all nodes that aren't persistent; persistent descendants of destroyed nodes become roots.</summary>
    public static void ClearScene()
    {
        foreach (var root in Roots.ToArray())
        {
            if (root.Persistent)
                continue;
            RescuePersistent(root);
            root.Destroy();
        }
    }

    /// <summary>Notifies every component that the program ends, then destroys them all.</summary>
    public static void Quit()
    {
        var all = new List<Component>();
        foreach (var root in Roots)
            root.GetAllBelow(all);
        foreach (var component in all)
            component.TellQuit();
        DestroyAll();
    }

    /// <summary>Resets to an empty world at time zero; the systems and the source of real time stay.</summary>
    public static void Reset()
    {
        DestroyAll();
        Tasks.Clear();
        Frames.Clear();
        AtFrameEnd.Clear();
        lock (Posted)
            Posted.Clear();
        Frame = 0;
        Now = 0;
        Delta = 0;
    }

    internal static long NextSerial() => ++s_serial;

    private static void DestroyAll()
    {
        while (Roots.Count > 0)
            Roots[^1].Destroy();
    }

    private static double SystemTime() => Stopwatch.GetElapsedTime(Start).TotalSeconds;

    private static void RunStage(FrameStage stage)
    {
        foreach (var system in Systems[(int)stage])
            Guard.Call(system, static s => s());
    }

    private static void RunPosted()
    {
        System.Action[] work;
        lock (Posted)
        {
            if (Posted.Count == 0)
                return;
            work = Posted.ToArray();
            Posted.Clear();
        }
        foreach (var item in work)
            Guard.Call(item, static w => w());
    }

    private static void RunFrameEnd()
    {
        for (var i = 0; i < AtFrameEnd.Count; i++)
            Guard.Call(AtFrameEnd[i], static w => w());
        AtFrameEnd.Clear();
    }

    private static void RescuePersistent(Node node)
    {
        foreach (var child in node.Children.ToArray())
        {
            if (child.Persistent)
                child.SetParent(null, keepWorldPlace: true);
            else
                RescuePersistent(child);
        }
    }
}
