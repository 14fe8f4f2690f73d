using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Stage;

namespace Benchmarks;

/// <summary>One frame with 300 moving figures; a screen of 500 widgets; finding a node by its path.</summary>
[InProcess]
[MemoryDiagnoser]
[HideColumns("Error", "StdDev", "Gen0", "Gen1", "Gen2", "Median")]
public class StageBenchmarks
{
    private const int Figures = 300;
    private const string HandPath = "Bip001/Bip001 Pelvis/Bip001 Spine/Bip001 Spine1/Bip001 Neck/Bip001 R Clavicle/Bip001 R UpperArm/Bip001 R Forearm/Bip001 R Hand";

    private Node _figure;
    private Node _screen;

    [GlobalSetup]
    public void Setup()
    {
        World.Reset();
        AssetStore.Clear();
        AssetStore.AddFolder(ContentFolder());
        _ = new Node("camera") { LocalPosition = new Vector3(0, 20, -20) }.Add<Camera>();
        for (var i = 0; i < Figures; i++)
        {
            _figure = AssetStore.Load<Node>("Prefab/Monster/imp")!.Clone();
            _figure.LocalPosition = new Vector3(i % 20, 0, i / 20);
            _figure.Get<Animator>()!.Play(i % 2 == 0 ? "Run" : "Spell01", offset: i * 0.01f);
        }
        _screen = Node.NewTemplate("screen");
        for (var i = 0; i < 70; i++)
            AssetStore.Load<Node>("UI/Parts/ItemSlot")?.Clone(_screen);
    }

    /// <summary>Moves all figures and gathers what cameras show; nothing draws it.</summary>
    [Benchmark]
    public void FrameOf300Figures() => Platform.RunFrame(1 / 60f);

    [Benchmark]
    public void OpenScreen() => _screen.Clone().Destroy();

    [Benchmark]
    public Node FindAgain() => _figure.Find(HandPath)!;

    internal static string ContentFolder()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content")))
            folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content");
    }
}
