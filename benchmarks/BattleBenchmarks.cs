using BenchmarkDotNet.Attributes;
using Engine;

namespace Benchmarks;

/// <summary>A rendered frame of 4 heroes and 60 monsters, with its share of the logic but without the driver; a change of floor.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "Gen0", "Gen1", "Gen2", "Median")]
public class BattleBenchmarks
{
    private const float DELTA = 1 / 60f;

    [GlobalSetup]
    public void SetUp()
    {
        SampleFight.StartGame();
        SampleFight.Begin();
    }

    [Benchmark]
    public void FrameOfAFight() => Platform.RunFrame(DELTA);

    [Benchmark]
    public void ChangeFloor() => SampleFight.Enter(floor: 2);

    [GlobalCleanup]
    public void CleanUp() => SampleFight.EndGame();
}
