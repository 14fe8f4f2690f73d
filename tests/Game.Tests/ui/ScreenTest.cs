using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Widgets;

/// <summary>The game's own content in an empty world, and a finger to touch its screens with.</summary>
public abstract class ScreenTest : GameFixture, IDisposable
{
    protected const float FRAME = 0.02f;

    protected readonly SyntheticInput m_device = new();
    private readonly DirectoryInfo m_samples = Directory.CreateTempSubdirectory();
    protected readonly List<string> errors = [];

    protected ScreenTest()
    {
        World.Reset();
        Log.Written += note;
        Platform.Input = m_device;
        AssetStore.AddFolder(contentFolder());
    }

    public virtual void Dispose()
    {
        World.Reset();
        AssetStore.Clear();
        Platform.Input = new SyntheticInput();
        Log.Written -= note;
        m_samples.Delete(recursive: true);
        Assert.Empty(errors);
    }

    protected void addTemplate(string path, string text)
    {
        var file = Path.Combine(m_samples.FullName, path + ".tree");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        AssetStore.AddFolder(m_samples.FullName);
    }

    protected static void step(int frames = 1)
    {
        for (; frames > 0; frames--)
            Platform.RunFrame(FRAME);
    }

    protected void tap(Node node)
    {
        var place = Screen.FromWorld(node.Get<Widget>()!.WorldCenter);
        m_device.Point(place, isDown: true);
        step();
        m_device.Point(place, isDown: false);
        step();
    }

    private void note(string text, string trace, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            errors.Add(text + trace);
    }

    private static string contentFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "UI")))
            folder = folder.Parent!;
        return Path.Combine(folder.FullName, "content");
    }
}
