using brav.resource;
using brav.utils;
using Engine;
using lumo.pyxo;

/// <summary>The base of the tests that read tables: each begins without any, and writes those it needs.</summary>
public abstract class TableFixture : GameFixture, IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly string packaged = Folders.Packaged;

    protected TableFixture()
    {
        ResourceBankConfig.isLoadFromResources = true;
        Folders.Packaged = folder;
        AssetStore.Clear();
    }

    public void Dispose()
    {
        ResourceBankConfig.isLoadFromResources = true;
        Folders.Packaged = packaged;
        AssetStore.Clear();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    internal static byte[] Content<T>(params ReadOnlySpan<T> rows) where T : Packable
    {
        var message = new StreamMessage(1);
        message.pack(0u);
        foreach (var row in rows)
            message.pack(row);
        return message.copyData();
    }

    /// <summary>Puts a table among the built-in resources.</summary>
    protected void Put<T>(params ReadOnlySpan<T> rows) where T : Packable => PutContent(typeof(T).Name, Content(rows));

    protected void PutContent(string table, byte[] content) => PutResource($"Data/config/{table}", content);

    /// <summary>Puts a data file, named without extension, among the built-in resources.</summary>
    protected void PutResource(string path, byte[] content)
    {
        string name = path.Replace('/', '_');
        Write($"resources/{name}/{path}.bytes", content);
        AssetStore.AddFolder(Path.Combine(folder, "resources", name));
    }

    /// <summary>Puts a data file into the package, and has tables read from data files.</summary>
    protected void PutDataFile(string table, byte[] file)
    {
        ResourceBankConfig.isLoadFromResources = false;
        Write(FAssetBundleConstants.PLATFORM_HEAD + DataFileOf(table), file);
    }

    protected static string DataFileOf(string table) => $"data/config/{table.ToLowerInvariant()}.assetbundle";

    protected static byte[] Encipher(byte[] content) => XXTEA.encrypt(content, DataResLoader.XXTEA_KEY);

    protected void Write(string path, byte[] bytes)
    {
        path = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
    }
}
