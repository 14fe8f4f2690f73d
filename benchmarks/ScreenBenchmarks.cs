using BenchmarkDotNet.Attributes;
using brav.ui;
using Engine;
using game.ui.samples;

namespace Benchmarks;

/// <summary>Frames in which the framework of the screens is busy. Each should stay below 4 ms and allocate nothing.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "Gen0", "Gen1", "Gen2", "Median")]
public class ScreenBenchmarks
{
    private static readonly string[] s_toasts = ["金币不足！", "背包已满", "邀请已发出", "队友正在开启战场"];

    private int m_frame;

    [GlobalSetup]
    public void Setup()
    {
        ScreenSample.beginAnew();
        AssetStore.Clear();
        AssetStore.AddFolder(StageBenchmarks.ContentFolder());
        ToastModule.getInstance().start();
        OpenScreen();
        for (var i = 0; i < 600; i++)
            ToastStorm();
    }

    [Benchmark]
    public void OpenScreen()
    {
        UIModule.getInstance().open(UIPaths.COMMIT);
        Platform.RunFrame(1 / 60f);
        UIModule.getInstance().close(UIPaths.COMMIT);
    }

    /// <summary>Two toasts a frame are 120 a second.</summary>
    [Benchmark]
    public void ToastStorm()
    {
        m_frame++;
        ToastModule.getInstance().show(s_toasts[m_frame % 4], ToastLocation.Mid, ToastLength.Short);
        ToastModule.getInstance().show(s_toasts[(m_frame + 1) % 4], ToastLocation.High, ToastLength.Short);
        Platform.RunFrame(1 / 60f);
    }
}
