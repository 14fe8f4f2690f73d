namespace Engine;

/// <summary>A running coroutine: a handle to stop it, which other tasks can wait for.</summary>
public sealed class TaskRun : IPending
{
    private readonly Component _owner;
    private readonly IEnumerator<Wait> _steps;
    private Wait _wait;
    private double _resumeAt;
    private long _lastFrame;
    private bool _stepping;

    internal TaskRun(Component owner, IEnumerator<Wait> steps)
    {
        _owner = owner;
        _steps = steps;
    }

    /// <summary>True when the task ran to its end, failed or was stopped.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Stops the task. One that stops itself is cleaned up after its current step.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        _owner.Forget(this);
        if (!_stepping)
            Guard.Call(_steps, static s => s.Dispose());
    }

    internal bool WaitsForPicture => _wait.UntilShown;

    internal bool IsDue =>
        World.Frame > _lastFrame && World.Now >= _resumeAt && (_wait.Pending?.IsDone ?? true);

    internal void Step()
    {
        _stepping = true;
        var goesOn = false;
        try
        {
            goesOn = _steps.MoveNext();
            if (goesOn)
                _wait = _steps.Current;
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        _stepping = false;
        _lastFrame = World.Frame;
        _resumeAt = _wait.Delay > 0 ? World.Now + _wait.Delay : 0;
        if (IsDone)
            Guard.Call(_steps, static s => s.Dispose());
        else if (!goesOn)
            Stop();
    }
}

/// <summary>All running tasks, stepped once a frame in the order of their start.</summary>
internal static class Tasks
{
    private static readonly List<TaskRun> Running = [];

    public static void Start(TaskRun run)
    {
        run.Step();
        if (!run.IsDone)
            Running.Add(run);
    }

    public static void StepAll()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            var run = Running[i];
            if (!run.IsDone && !run.WaitsForPicture && run.IsDue)
                run.Step();
        }
        Running.RemoveAll(static run => run.IsDone);
    }

    /// <summary>Steps the tasks that wait for the frame to be rendered.</summary>
    public static void StepShown()
    {
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            var run = Running[i];
            if (!run.IsDone && run.WaitsForPicture)
                run.Step();
        }
    }

    public static void Clear() => Running.Clear();
}
