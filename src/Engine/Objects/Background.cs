namespace Engine;

/// <summary>Counts the work on background threads that frames wait for, such as loading and downloading.</summary>
public static class Background
{
    private static int s_running;

    public static bool IsIdle => Volatile.Read(ref s_running) == 0;

    public static Task Run(System.Action work) => Track(Task.Run(work));

    public static T Track<T>(T task) where T : Task
    {
        Begin();
        task.ContinueWith(static _ => End(), TaskContinuationOptions.ExecuteSynchronously);
        return task;
    }

    /// <summary>For a thread that is busy only now and then. Every call needs one of <see cref="End"/>.</summary>
    public static void Begin() => Interlocked.Increment(ref s_running);

    public static void End() => Interlocked.Decrement(ref s_running);
}
