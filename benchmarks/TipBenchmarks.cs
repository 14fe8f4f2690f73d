using BenchmarkDotNet.Attributes;
using Engine;
using game.ui.samples;
using game.ui.uidata.bag;

namespace Benchmarks;

/// <summary>A frame in which the longest equipment tip appears. It should stay below 8 ms.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "Gen0", "Gen1", "Gen2", "Median")]
public class TipBenchmarks
{
    private ProtoC.BattleUnit m_hero;
    private ProtoC.Item[] m_pieces;
    private int m_frame;

    [GlobalSetup]
    public void Setup()
    {
        ScreenSample.beginAnew();
        AssetStore.Clear();
        AssetStore.AddFolder(Path.Combine(Content.Repository.Root, Content.Repository.Output, "resources"));
        m_hero = TipSample.openScreen();
        // Two pieces take turns, because a label that keeps its text does no work.
        m_pieces = [TipSample.addLongPiece(m_hero), m_hero.equip.getEquip(ProtoC.EQUIP_SLOT_TYPE.EST_CLOTHES)!];
    }

    [Benchmark]
    public void ShowEquipmentTip()
    {
        BagUIUtils.showItemTip(m_pieces[m_frame++ % 2], TipSample.position, m_hero, TipsStringTable.Tip_Wear);
        Platform.RunFrame(1 / 60f);
    }
}
