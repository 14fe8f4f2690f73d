/// <summary>Measures the bytes that a call allocates after warming up.</summary>
internal static class Allocation
{
    /// <summary>Returns the minimum of several runs, because the runtime allocates now and then when it recompiles a method.</summary>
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
