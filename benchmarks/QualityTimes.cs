using System.Diagnostics;
using brav.setting;
using Engine.Desktop;

namespace Benchmarks;

/// <summary>Draws the crowded fight in a window at each quality setting, and prints what a frame takes with the driver.</summary>
internal static class QualityTimes
{
    private const int ROUNDS = 6;
    private const int WARM_UP_FRAMES = 20;
    private const int FRAMES = 40;

    private static readonly Setting[] SETTINGS =
    [
        new("low, no shadows", level: 0, shadows: false, glow: false),
        new("low", level: 0, shadows: true, glow: false),
        new("middle", level: 1, shadows: true, glow: false),
        new("high, no fog", level: 2, shadows: true, glow: false, fog: false),
        new("high", level: 2, shadows: true, glow: false),
        new("high, bloom and HDR", level: 2, shadows: true, glow: true),
    ];

    public static void Run()
    {
        using var window = new DesktopWindow("Benchmarks", "Quality settings", (1280, 720));
        SampleFight.StartGame();
        GameQualityUtils.setVsync(false);
        GameQualityUtils.setFrameRate(int.MaxValue);
        SampleFight.Begin();
        // The settings take turns, so that the fight and the machine's other load weigh on all of them alike.
        for (var round = 0; round <= ROUNDS; round++)
        {
            foreach (Setting setting in SETTINGS)
            {
                setting.apply();
                window.Run(WARM_UP_FRAMES);
                if (round > 0)
                    setting.measure(window);
            }
        }
        foreach (Setting setting in SETTINGS)
            Console.WriteLine(setting);
        SampleFight.EndGame();
    }

    private sealed class Setting(string name, int level, bool shadows, bool glow, bool fog = true)
    {
        private readonly List<double> m_frames = new(ROUNDS * FRAMES);
        private TimeSpan m_cpu;
        private long m_bytes;

        public void apply()
        {
            GameQualityUtils.setLevel(level);
            GameQualityUtils.setShadow(shadows);
            GameQualityUtils.setFog(fog);
            GameQualityUtils.setBloom(glow);
            GameQualityUtils.useHDR(glow);
        }

        public void measure(DesktopWindow window)
        {
            TimeSpan cpuBefore = Environment.CpuUsage.TotalTime;
            long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < FRAMES; frame++)
            {
                long start = Stopwatch.GetTimestamp();
                window.Run(frames: 1);
                m_frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            m_bytes += GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
            m_cpu += Environment.CpuUsage.TotalTime - cpuBefore;
        }

        public override string ToString()
        {
            m_frames.Sort();
            double cpu = m_cpu.TotalMilliseconds / m_frames.Count;
            return $"{name,-22}{m_frames[m_frames.Count / 2],6:F1} ms a frame,{cpu,6:F1} ms on all cores together,{m_bytes / m_frames.Count,6} bytes";
        }
    }
}
