namespace Benchmarks;

/// <summary>Measures processor time and allocations. Unlike elapsed time, these hold on a busy machine.</summary>
internal static class ProcessorTime
{
    private const int ROUNDS = 5;

    /// <summary>Returns the cost of one call in the best round: the first ones include compilation and pools that still grow.</summary>
    public static (double ms, double bytes) Of(Action work, int calls)
    {
        var rounds = Enumerable.Range(0, ROUNDS).Select(_ => OfOneRound(work, calls)).ToList();
        return (rounds.Min(round => round.ms), rounds[^1].bytes);
    }

    public static (double ms, double bytes) OfOneRound(Action work, int calls)
    {
        TimeSpan timeBefore = Environment.CpuUsage.TotalTime;
        long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        for (var call = 0; call < calls; call++)
            work();
        double bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
        return ((Environment.CpuUsage.TotalTime - timeBefore).TotalMilliseconds / calls, bytes / calls);
    }
}
