namespace Benchmarks;

/// <summary>Prints the processor time and the allocations of a logic frame. Unlike elapsed time, these hold on a busy machine.</summary>
internal static class LogicTimes
{
    private const double FRAME_MS = 66;
    private const int MONSTER_FRAMES = 300_000;
    private const int ROUNDS = 5;

    public static void Run()
    {
        SampleFight.StartGame();
        foreach (int monsters in (int[])[30, 300])
        {
            using var brawl = new Brawl(monsters);
            // The best round, because the first ones include the compiler's work and pools that still grow.
            var rounds = Enumerable.Range(0, ROUNDS).Select(_ => measure(brawl, MONSTER_FRAMES / monsters)).ToList();
            (double ms, double bytes) = (rounds.Min(round => round.ms), rounds[^1].bytes);
            Console.WriteLine($"{monsters,4} monsters:{ms,7:F3} ms a frame,{FRAME_MS / ms,6:F0} times real time,{bytes,7:F1} bytes a frame");
        }
        SampleFight.EndGame();
    }

    private static (double ms, double bytes) measure(Brawl brawl, int frames)
    {
        TimeSpan timeBefore = Environment.CpuUsage.TotalTime;
        long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < frames; frame++)
            brawl.RunFrame();
        double bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
        return ((Environment.CpuUsage.TotalTime - timeBefore).TotalMilliseconds / frames, bytes / frames);
    }
}
