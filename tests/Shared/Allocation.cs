/// <summary>What a call allocates once it is warm.</summary>
internal static class Allocation
{
    /// <summary>The least of some runs, since the runtime itself allocates now and then while it compiles a method anew.</summary>
    public static long Of(System.Action action)
    {
        action();
        var least = long.MaxValue;
        for (var run = 0; run < 5 && least > 0; run++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
