using BenchmarkDotNet.Attributes;
using Engine;
using game;

/// <summary>A frame in which nothing happens: the game core with all its modules and standing screens, without drawing.</summary>
[MemoryDiagnoser]
public class FrameLoopBenchmarks
{
    private const float DELTA = 1 / 60f;

    [GlobalSetup]
    public void SetUp()
    {
        Folders.Writable = Directory.CreateTempSubdirectory().FullName;
        AssetStore.AddFolder(Path.Combine(Content.Repository.Root, Content.Repository.Output, "resources"));
        GameCore.getInstance();
        for (var i = 0; i < 100; i++)
            Frame();
    }

    [Benchmark]
    public void Frame() => Platform.RunFrame(DELTA);

    [GlobalCleanup]
    public void CleanUp()
    {
        World.Quit();
        Directory.Delete(Folders.Writable, recursive: true);
    }
}
