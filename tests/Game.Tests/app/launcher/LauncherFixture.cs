/*
 * Sets up an installed program, a local server and a simulated finger, then runs the launcher
 * against them. The constructor offers the version that is already installed, so a test that wants
 * an update calls offerVersion and offerArchive before it starts. start builds the scene, wait
 * steps until a dialog or the next scene appears, and pressButton answers a dialog. The outcome is
 * read from alertText, hasArrived and installed.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using brav.conf;
using brav.resource;
using Content;
using Engine;
using Engine.Input;
using Engine.Stage;
using Engine.Widgets;
using LocalServer;
using LocalServer.Web;

/// <summary>
/// The launcher of an installed program (version 1.0.0, resources version 1), and a local server whose answers each test
/// sets up.
/// </summary>
public abstract class LauncherFixture : AssetTest
{
    protected const string NEXT_SCENE = "Scenes/Launcher";

    private readonly SyntheticInput m_finger = new();
    protected readonly Server m_server = new();

    protected LauncherFixture()
    {
        Folders.Writable = Path.Combine(folder, "player", "data");
        Directory.CreateDirectory(Folders.Writable);
        // Sends the request for the configuration to the local server, where offerVersion answers
        // it.
        GMConfig.baseAddress = m_server.Address;
        // pressButton has an effect only while this device is the platform's input.
        Platform.Input = m_finger;
        // start loads UI/Launcher from the store, which needs the repository's source folder for
        // it.
        AssetStore.AddFolder(Path.Combine(Repository.Root, Repository.Source));

        writeFile("version", "1");
        writeFile("bundleversion", "1.0.0");
        writeFile("lang.json", File.ReadAllText(Path.Combine(Repository.Root, Repository.Source, "packaged/lang.json")));
        writeFile(FAssetBundleConstants.PLATFORM_HEAD + "data.zip", pack(("config/units.assetbundle", "wolf")));
        // The bundle for the next scene brings a node named Arrived, by which hasArrived knows
        // that the launcher has finished.
        writeBundle(NEXT_SCENE.ToLowerInvariant(), "Arrived");
        offerVersion(1);
    }

    public override void Dispose()
    {
        m_server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Looked up at each use, because start empties the world and builds a new canvas. It may be
    /// null before start or after the scene has changed.
    /// </summary>
    protected static Node alert => World.Find("Canvas/Alert")!;

    protected static string alertText => alert.Need<Label>("RawImage/Text").Text;

    protected static bool hasArrived => World.Find("Arrived") != null;

    /// <summary>Starts the launcher.</summary>
    protected void start()
    {
        // Installed files stay as they are while the world and the active bundles are emptied, so
        // a test can call this again to simulate a restart.
        World.Reset();
        AssetBundleUtils.g_activeAssetBundles.Clear();
        // The clone has to be named Canvas, since alert is found by the path Canvas/Alert.
        AssetStore.Load<Node>("UI/Launcher")!.Clone().Name = "Canvas";
        new Node("Audio Source").Add<AudioSource>();
        new Node("Launcher").Add<Update>();
    }

    /// <summary>Starts the launcher, and runs until it shows a dialog or has finished.</summary>
    protected void startAndWait()
    {
        start();
        wait();
    }

    /// <summary>
    /// IsAlive comes before Active because the alert may be missing or destroyed, for example while
    /// scenes change.
    /// </summary>
    protected static void wait() => stepUntil(() => hasArrived || (alert.IsAlive() && alert.Active));

    protected void pressButton()
    {
        var place = Screen.FromWorld(alert.Need<Widget>("Button").WorldCenter);
        m_finger.Point(place, isDown: true);
        // The press gets a frame of its own, so that the input is read with the finger down before
        // it is lifted.
        runFrame(0.02f);
        m_finger.Point(place, isDown: false);
        runFrame(0.02f);
    }

    /// <summary>Returns the content of an installed file, or null if it doesn't exist.</summary>
    protected static string? installed(string name)
    {
        var file = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + name;
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    protected void install(string name, string content) => writeFile(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + name, content);

    /// <summary>Sets the versions that the configuration names.</summary>
    protected void offerVersion(int resources, string application = "1.0.0") => m_server.Web.Handle("/patchconfig", request => request.SendJson(new
    {
        Android = new
        {
            @default = new
            {
                webconf_url = "",
                notice_url = "",
                banner_url = "",
                fword_url = "",
                channel = "0",
                show_gift = false,
                review = new { enable = false, url = new { } },
                patch = new
                {
                    min_app_version = application,
                    patch_version = resources.ToString(),
                    url = m_server.Address + "/patches",
                    app_url = new Dictionary<string, string> { [SarvidoSdk.Instance.GetProperties(PropEnum.channelType) ?? ""] = "http://store" },
                },
            },
        },
    }));

    /// <summary>
    /// The path matches the patch address that offerVersion puts into the configuration, with
    /// android and the archive's name added.
    /// </summary>
    protected void offerArchive(string name, byte[] archive) => m_server.Web.Handle($"/patches/android/{name}", request => request.SendBytes(archive));

    protected static byte[] pack(params ReadOnlySpan<(string name, string content)> files)
    {
        using var stream = new MemoryStream();
        // The archive must be disposed before the stream is read: ZipArchive writes its central
        // directory only then, and without it the bytes are no valid zip file.
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in files)
            {
                // In create mode only one entry can be open at a time, so each is closed at the
                // end of its pass. Without compression the archive's size follows the length of
                // the content.
                using var entry = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
                entry.Write(Encoding.UTF8.GetBytes(content));
            }
        }
        return stream.ToArray();
    }

    /// <summary>
    /// Lets a handler tell a request for the headers alone from one for the content.
    /// </summary>
    protected static bool isHead(HttpListenerContext request) => request.Request.HttpMethod == "HEAD";
}
