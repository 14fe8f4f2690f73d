using System.Numerics;
using System.Text;
using brav;
using brav.debug;
using brav.ui;
using Content;
using Engine;
using Engine.Graphics;
using Engine.Input;
using Engine.Widgets;
using game.ui.samples;
using lumo.pyxo;

/// <summary>The game's own content in an empty world, and a finger to touch its screens with.</summary>
public abstract class ScreenTest : GameFixture, IDisposable
{
    protected const float FRAME = 0.02f;

    private static readonly Lazy<string> s_content = new(static () =>
    {
        ContentTool.Build(Repository.Root);
        return Path.Combine(Repository.Root, Repository.Output, "resources");
    });

    protected readonly SyntheticInput m_device = new();
    private readonly DirectoryInfo m_samples = Directory.CreateTempSubdirectory();
    protected readonly List<string> errors = [];

    /// <summary>What was passed to <see cref="debuger.error(string)"/>.</summary>
    protected readonly List<string> reportedErrors = [];

    protected ScreenTest()
    {
        ScreenSample.beginAnew();
        Log.Written += note;
        debuger.problemReported += noteReported;
        Platform.Input = m_device;
        AssetStore.AddFolder(s_content.Value);
        Atlas.Common = null!; // an earlier test may have loaded it without the areas' sprites
    }

    public virtual void Dispose()
    {
        World.Reset();
        AssetStore.Clear();
        Platform.Input = new SyntheticInput();
        Log.Written -= note;
        debuger.problemReported -= noteReported;
        m_samples.Delete(recursive: true);
        Assert.True(errors.Count == 0, string.Join('\n', errors.Distinct()));
    }

    protected void addTemplate(string path, string text) => addFile(path + ".tree", Encoding.UTF8.GetBytes(text));

    /// <summary>Puts a configuration table in place of the game's own.</summary>
    protected void addTable<T>(params ReadOnlySpan<T> rows) where T : Packable =>
        addFile($"Data/config/{typeof(T).Name}.bytes", TableFixture.Content(rows));

    private void addFile(string path, byte[] content)
    {
        var file = Path.Combine(m_samples.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
        AssetStore.AddFolder(m_samples.FullName);
    }

    protected static void step(int frames = 1)
    {
        for (; frames > 0; frames--)
            Platform.RunFrame(FRAME);
    }

    /// <summary>A node by its path below the screens' root, such as "VRK/CommitUI/Tip/Button/Commit".</summary>
    protected static Node node(string path)
    {
        var windows = UIRootManager.getInstance().getUIRoot().Node.Children;
        var window = windows.FirstOrDefault(window => path.StartsWith(window.Name + "/"));
        return window?.Find(path[(window.Name.Length + 1)..]) ?? throw new InvalidOperationException($"There is no node \"{path}\".");
    }

    protected static string text(string path) => node(path).GetBelow<Label>()!.Text;

    protected void tap(string path) => tap(node(path));

    protected void tap(Node node) => touch(Screen.FromWorld(node.Get<Widget>()!.WorldCenter));

    /// <summary>Touches a point of the screen for a moment.</summary>
    protected void touch(Vector2 place)
    {
        point(place);
        point(place, isDown: false);
    }

    /// <summary>Moves a finger there, down or not, and runs a frame.</summary>
    protected void point(Vector2 place, bool isDown = true, int finger = 0)
    {
        m_device.Point(place, isDown, finger);
        step();
    }

    protected void drag(Vector2 from, Vector2 way)
    {
        const int STEPS = 10;
        for (var i = 0; i <= STEPS; i++)
            point(from + way * i / STEPS);
        point(from + way, isDown: false);
    }

    private void noteReported(string message, LOG_TYPE type)
    {
        if (type == LOG_TYPE.LT_ERROR)
            reportedErrors.Add(message);
    }

    private void note(string text, string trace, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            errors.Add(text + trace);
    }
}
