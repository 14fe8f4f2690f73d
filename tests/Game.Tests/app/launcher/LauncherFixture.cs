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
using sdk;

/// <summary>
/// An installed program of version 1.0.0 with resources of version 1, its launcher, and the local server, whose answers each test
/// decides.
/// </summary>
public abstract class LauncherFixture : AssetTest
{
    protected const string NEXT_SCENE = "Scenes/Launcher";

    private readonly string m_writable = Folders.Writable;
    private readonly TimeSpan m_patience = Engine.WebRequest.Patience;
    private readonly SyntheticInput m_finger = new();
    protected readonly Server m_server = new();

    protected LauncherFixture()
    {
        Folders.Writable = Path.Combine(folder.FullName, "player", "data");
        Directory.CreateDirectory(Folders.Writable);
        SDKInterface.g_dataPath = "";
        GMConfig.baseAddress = m_server.Address;
        Platform.Input = m_finger;
        AssetStore.AddFolder(Path.Combine(Repository.Root, Repository.Source));

        write("version", "1");
        write("bundleversion", "1.0.0");
        write("lang.json", File.ReadAllText(Path.Combine(Repository.Root, Repository.Source, "packaged/lang.json")));
        write(FAssetBundleConstants.PLATFORM_HEAD + "data.zip", pack(("config/units.assetbundle", "wolf")));
        writeBundle(NEXT_SCENE.ToLowerInvariant(), "Arrived");
        offerVersion(1);
    }

    public override void Dispose()
    {
        m_server.Dispose();
        GMConfig.baseAddress = null;
        SDKInterface.g_dataPath = "";
        Folders.Writable = m_writable;
        Engine.WebRequest.Patience = m_patience;
        Platform.Input = new SyntheticInput();
        Platform.IsQuitting = false;
        base.Dispose();
    }

    protected static Node alert => World.Find("Canvas/Alert")!;

    protected static string alertText => alert.Need<Label>("RawImage/Text").Text;

    protected static bool hasArrived => World.Find("Arrived") != null;

    /// <summary>As if the player started the program.</summary>
    protected void start()
    {
        World.Reset();
        AssetBundleUtils.g_activeAssetBundles.Clear();
        AssetStore.Load<Node>("UI/Launcher")!.Clone().Name = "Canvas";
        new Node("Audio Source").Add<AudioSource>();
        new Node("Launcher").Add<Update>();
    }

    /// <summary>Starts, and runs until the launcher asks something or is done.</summary>
    protected void startAndWait()
    {
        start();
        wait();
    }

    protected static void wait() => stepUntil(() => hasArrived || (alert.IsAlive() && alert.Active));

    protected void pressButton()
    {
        var place = Screen.FromWorld(alert.Need<Widget>("Button").WorldCenter);
        m_finger.Point(place, isDown: true);
        Platform.RunFrame(0.02f);
        m_finger.Point(place, isDown: false);
        Platform.RunFrame(0.02f);
    }

    /// <summary>The file of the package.</summary>
    protected void write(string name, string content) => write(name, Encoding.UTF8.GetBytes(content));

    protected void write(string name, byte[] content)
    {
        var file = Path.Combine(folder.FullName, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, content);
    }

    /// <summary>An installed file; none when it isn't there.</summary>
    protected static string? installed(string name)
    {
        var file = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + name;
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    protected static void install(string name, string content)
    {
        var file = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + name;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, content);
    }

    /// <summary>What the configuration says about versions.</summary>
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

    protected void offerArchive(string name, byte[] archive) => m_server.Web.Handle($"/patches/android/{name}", request => request.SendBytes(archive));

    protected static byte[] pack(params ReadOnlySpan<(string name, string content)> files)
    {
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in files)
            {
                using var entry = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
                entry.Write(Encoding.UTF8.GetBytes(content));
            }
        }
        return stream.ToArray();
    }

    protected static bool isHead(HttpListenerContext request) => request.Request.HttpMethod == "HEAD";
}
