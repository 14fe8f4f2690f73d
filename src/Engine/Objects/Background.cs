namespace Engine;

/// <summary>Counts the work on background threads that frames wait for, such as loading and downloading.</summary>
public static class Background
{
    private static int s_running;

    public static bool IsIdle => Volatile.Read(ref s_running) == 0;

    public static Task Run(System.Action work) => Track(Task.Run(work));

    public static T Track<T>(T task) where T : Task
    {
        Interlocked.Increment(ref s_running);
        task.ContinueWith(static _ => Interlocked.Decrement(ref s_running), TaskContinuationOptions.ExecuteSynchronously);
        return task;
    }
}
