using System.Text.Json;
using Engine;
using game;
using sdk;

/// <summary>The base of the tests of the application's services: empty folders, nobody signed in, on a desktop.</summary>
public abstract class AppFixture : GameFixture, IDisposable
{
    private readonly (string writable, string packaged) m_folders = (Folders.Writable, Folders.Packaged);
    protected readonly string folder = Directory.CreateTempSubdirectory().FullName;
    protected readonly List<string> log = [];

    protected AppFixture()
    {
        Folders.Writable = Path.Combine(folder, "writable");
        Folders.Packaged = Path.Combine(folder, "packaged");
        Directory.CreateDirectory(Folders.Packaged);
        writeServices([]);
        Log.Written += note;
        startOn(null);
    }

    public virtual void Dispose()
    {
        startOn(null);
        Log.Written -= note;
        (Folders.Writable, Folders.Packaged) = m_folders;
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>As if the program had just started on this phone, or on a desktop.</summary>
    protected static void startOn(IPhone? phone)
    {
        World.Reset();
        GameDataCenter.getInstance().clear();
        Phone.current = phone;
        SarvidoSdk.Instance = phone == null ? new SarvidoSdkDefault() : new SarvidoSdkAndroid();
        LebianSdk.Instance = phone == null ? new LebianSdkDefault() : new LebianSdkAndroid();
    }

    protected static void writeServices(Dictionary<string, string> settings) =>
        File.WriteAllText(Path.Combine(Folders.Packaged, "services.json"), JsonSerializer.Serialize(settings));

    private void note(string text, string stack, LogKind kind) => log.Add(text);
}
