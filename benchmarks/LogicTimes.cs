/*
 * Runs the brawl with 30 and then 300 monsters, and prints the time of a logic frame beside that
 * of the idle diagnostics.
 */
namespace Benchmarks;

/// <summary>Prints the processor time and the allocations of a logic frame.</summary>
internal static class LogicTimes
{
    /// <summary>
    /// Divided by the measured time it gives the speed: 0.5 ms a frame is 132 times real time.
    /// </summary>
    private const double FRAME_MS = 66;
    /// <summary>
    /// Shared out among the monsters: 10,000 frames for 30 and 1,000 for 300.
    /// </summary>
    private const int MONSTER_FRAMES = 300_000;

    public static void Run()
    {
        SampleFight.StartGame();
        foreach (int monsters in (int[])[30, 300])
        {
            using var brawl = new Brawl(monsters);
            (double ms, double bytes) = ProcessorTime.Of(brawl.RunFrame, MONSTER_FRAMES / monsters);
            Console.WriteLine($"{monsters,4} monsters:{ms,7:F3} ms a frame,{FRAME_MS / ms,6:F0} times real time,{bytes,7:F1} bytes a frame");
            (double idleMs, _) = ProcessorTime.Of(brawl.CreateDiagnostics().RunFrame, MONSTER_FRAMES);
            Console.WriteLine($"     diagnostics that are switched off: {idleMs * 1000:F2} µs, {idleMs / ms:P2} of the frame");
        }
        SampleFight.EndGame();
    }
}
