using System.Diagnostics;
using brav.setting;
using Engine.Desktop;

namespace Benchmarks;

/// <summary>Draws the crowded fight in a window at each quality setting, and prints what a frame takes with the driver.</summary>
internal static class QualityTimes
{
    private const int WARM_UP_FRAMES = 90;
    private const int FRAMES = 120;

    private static readonly (string name, int level, bool shadows, bool glow)[] SETTINGS =
    [
        ("low, no shadows", 0, false, false),
        ("low", 0, true, false),
        ("middle", 1, true, false),
        ("high", 2, true, false),
        ("high, bloom and HDR", 2, true, true),
    ];

    public static void Run()
    {
        using var window = new DesktopWindow("Quality settings", 1280, 720);
        SampleFight.StartGame();
        GameQualityUtils.setVsync(false);
        GameQualityUtils.setFrameRate(int.MaxValue);
        SampleFight.Begin();
        foreach ((string name, int level, bool shadows, bool glow) in SETTINGS)
        {
            GameQualityUtils.setLevel(level);
            GameQualityUtils.setShadow(shadows);
            GameQualityUtils.setBloom(glow);
            GameQualityUtils.useHDR(glow);
            window.Run(WARM_UP_FRAMES);
            measure(name, window);
        }
        SampleFight.EndGame();
    }

    private static void measure(string name, DesktopWindow window)
    {
        TimeSpan cpuBefore = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        window.Run(FRAMES);
        TimeSpan frame = Stopwatch.GetElapsedTime(start) / FRAMES;
        TimeSpan cpu = (Environment.CpuUsage.TotalTime - cpuBefore) / FRAMES;
        Console.WriteLine($"{name,-22}{frame.TotalMilliseconds,6:F1} ms a frame,{cpu.TotalMilliseconds,6:F1} ms on all cores together");
    }
}
