using Engine;

namespace Benchmarks;

/// <summary>Runs the crowded fight without a window, and prints for each minute what a frame takes and all that was allocated.</summary>
internal static class FightMinutes
{
    private const int MINUTES = 15;
    private const int FRAMES_PER_SECOND = 60;
    private const int FRAMES = 60 * FRAMES_PER_SECOND;

    public static void Run()
    {
        SampleFight.StartGame();
        SampleFight.Begin();
        for (var minute = 1; minute <= MINUTES; minute++)
        {
            (double ms, double bytes) = ProcessorTime.OfOneRound(static () => Platform.RunFrame(1f / FRAMES_PER_SECOND), FRAMES);
            Console.WriteLine($"minute {minute,2}:{ms,6:F2} ms a frame,{bytes * FRAMES,8:F0} bytes in {FRAMES} frames");
        }
        SampleFight.EndGame();
    }
}
