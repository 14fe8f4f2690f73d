using Engine;
using LocalServer;
using lumo.pyxo;

namespace Client;

/// <summary>Makes a run the same on every machine and under any load.</summary>
internal static class Repeatable
{
    /// <summary>
    /// Replaces the random numbers by a seeded series, and the time by a clock that advances with the frames. Each frame
    /// then waits for the other threads.
    /// </summary>
    /// <param name="afterClock">Runs in every frame once the clock has advanced.</param>
    public static SteppedTime Begin(int seed, System.Action? afterClock = null)
    {
        var time = new SteppedTime();
        Clock.source = time;
        World.Random = new Random(seed);
        World.RealTime = () => time.Elapsed.TotalSeconds;
        World.AddSystem(FrameStage.Input, () =>
        {
            time.Elapsed += TimeSpan.FromMilliseconds(MathF.Round(World.Delta * 1000));
            afterClock?.Invoke();
            ClientThreads.Await();
        });
        return time;
    }
}
