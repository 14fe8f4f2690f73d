using Engine.Input;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Engine.Tests;

/// <summary>Starts each test with an empty world, and fails it if errors are left in <see cref="Errors"/>.</summary>
public abstract class WorldTest : IDisposable
{
    protected readonly List<string> Errors = [];
    protected readonly SyntheticInput Device = new();

    /// <summary>A temporary folder.</summary>
    protected readonly string Folder = Directory.CreateTempSubdirectory("engine").FullName;

    protected WorldTest()
    {
        World.Reset();
        Platform.Input = Device;
        Log.Written += Note;
    }

    public virtual void Dispose()
    {
        World.Reset();
        AssetStore.Clear();
        Log.Written -= Note;
        Directory.Delete(Folder, recursive: true);
        Assert.Empty(Errors);
    }

    protected static void Step() => Platform.RunFrame(0.02f);

    /// <param name="path">Relative to <see cref="Folder"/>.</param>
    protected void Write(string path, string text)
    {
        var file = Path.Combine(Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            Errors.Add(text + "\n" + stack);
    }
}
