/*
 * Measures opening the bag overlay and running a frame with it on screen. The setup fills the
 * sample player's bag and opens the overlay once, so both benchmarks start from a screen that is
 * already loaded and shown.
 */
using BenchmarkDotNet.Attributes;
using brav.ui;
using brav.vrk.item;
using Engine;
using game.ui.samples;
using game.ui.uidata.bag;

namespace Benchmarks;

/// <summary>The bag screen with every slot filled. Opening it should stay below 8 ms.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "Gen0", "Gen1", "Gen2", "Median")]
public class BagBenchmarks
{
    private const int BIGGEST_BAG = 2003;
    private const int SWORD = 1001;

    [GlobalSetup]
    public void Setup()
    {
        ScreenSample.beginAnew();
        AssetStore.Clear();
        AssetStore.AddFolder(Path.Combine(Content.Repository.Root, Content.Repository.Output, "resources"));
        var sample = SamplePlayer.onFloor(2);
        var (bags, random) = (sample.hero.asHero().bag, sample.battle.randomGenerator);
        bags.getBagByIndex(0)!.setBag(0, ItemManager.createItem(BIGGEST_BAG, random)!);
        // The free count is read once, after the bigger bag is in place, and sets the number of
        // puts.
        for (var free = bags.getFreeCount(); free > 0; free--)
            bags.putItem(ItemManager.createItem(SWORD, random)!, 0);
        UIModule.getInstance().preload(UIPaths.BAG);
        Open();
    }

    [Benchmark]
    public void Open()
    {
        // Closing first makes each call open the overlay anew. The time also contains that of one
        // Frame.
        UIModule.getInstance().close(UIPaths.BAG);
        UIModule.getInstance().openOverlay(UIPaths.BAG, new BagUIData.BagUIDataParams(BagUIData.DetailType.Normal));
        Frame();
    }

    [Benchmark]
    public void Frame() => Platform.RunFrame(1 / 60f);
}
