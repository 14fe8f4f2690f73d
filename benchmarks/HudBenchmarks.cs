using BenchmarkDotNet.Attributes;
using brav.vrk.battle.logic.attribute.e;
using Engine;
using game.ui.samples;
using game.ui.uidata.battle;

namespace Benchmarks;

/// <summary>The battle screen in a fight with 60 wounded monsters. A frame should stay below 1 ms and allocate nothing.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "Gen0", "Gen1", "Gen2", "Median")]
public class HudBenchmarks
{
    private const uint Wolf = 1001;

    private SampleBattle m_sample = null!;
    private BattleUIdata m_screen = null!;

    public static void PrintProcessorTimes()
    {
        var hud = new HudBenchmarks();
        hud.Setup();
        foreach (var frame in (Action[])[hud.Refresh, hud.WholeFrame])
        {
            (double ms, double bytes) = ProcessorTime.Of(frame, calls: 3000);
            Console.WriteLine($"{frame.Method.Name,10}:{ms,7:F3} ms,{bytes,7:F1} bytes");
        }
    }

    [GlobalSetup]
    public void Setup()
    {
        ScreenSample.beginAnew();
        AssetStore.Clear();
        AssetStore.AddFolder(Path.Combine(Content.Repository.Root, Content.Repository.Output, "resources"));
        m_sample = SampleBattle.onFloor(2);
        FightSample.arrange(m_sample);
        for (var i = 0; i < 60; i++)
            m_sample.addUnit(Wolf, i % 10 - 5, i / 10 + 2).attribute.hp /= 2;
        m_screen = SampleBattle.openScreen();
        for (var i = 0; i < 120; i++)
            WholeFrame();
    }

    /// <summary>The panels, the floating HUDs and the skill buttons.</summary>
    [Benchmark]
    public void Refresh()
    {
        m_screen.refresh();
        m_sample.battle.skillPrepare.routinePerform(16);
    }

    /// <summary>Also the floating numbers, the units' presentation, and the draw lists of the world and the screen.</summary>
    [Benchmark]
    public void WholeFrame()
    {
        BattleInfoEvent.dispatch(m_sample.hero, BattleInfoType.Normal, 123);
        Platform.RunFrame(1 / 60f);
    }
}
