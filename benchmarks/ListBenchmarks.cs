using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using game.ui.samples;

namespace Benchmarks;

/// <summary>A frame of the sample scene of the components, in which a list of 10,000 entries moves on by a row and more.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "Gen0", "Gen1", "Gen2", "Median")]
public class ListBenchmarks
{
    private static readonly Vector2 Step = new(0, 97);

    private VRKUIWrapScrollList _list;

    [GlobalSetup]
    public void Setup()
    {
        World.Reset();
        AssetStore.Clear();
        AssetStore.AddFolder(StageBenchmarks.ContentFolder());
        _ = new ComponentGallery(); // makes the game's components known
        Scenes.Load("Scenes/Components");
        Platform.RunFrame(1 / 60f);
        Platform.RunFrame(1 / 60f);
        _list = World.Find("Components/Window/List")!.Get<VRKUIWrapScrollList>()!;
    }

    [Benchmark]
    public void ScrollTenThousand()
    {
        if (_list.scrollView.Panel!.ClipOffset.Y < -800_000)
            _list.resetSize(10_000);
        _list.scrollView.MoveBy(Step);
        Platform.RunFrame(1 / 60f);
    }
}
