using brav.resource;
using brav.utils;
using Engine;
using lumo.pyxo;

/// <summary>The base of tests that read tables. Each test starts without tables and writes those it needs.</summary>
public abstract class TableFixture : GameFixture
{
    internal static byte[] Content<T>(params ReadOnlySpan<T> rows) where T : Packable
    {
        var message = new StreamMessage(1);
        message.pack(0u);
        foreach (var row in rows)
            message.pack(row);
        return message.copyData();
    }

    /// <summary>Writes a table as a built-in resource.</summary>
    protected void Put<T>(params ReadOnlySpan<T> rows) where T : Packable => PutContent(typeof(T).Name, Content(rows));

    protected void PutContent(string table, byte[] content) => PutResource($"Data/config/{table}", content);

    /// <summary>Writes a built-in resource; the path has no extension.</summary>
    protected void PutResource(string path, byte[] content)
    {
        string name = path.Replace('/', '_');
        writeFile($"resources/{name}/{path}.bytes", content);
        AssetStore.AddFolder(Path.Combine(folder, "resources", name));
    }

    /// <summary>Writes a packaged data file, and switches the readers to data files.</summary>
    protected void PutDataFile(string table, byte[] file)
    {
        ResourceBankConfig.isLoadFromResources = false;
        writeFile(FAssetBundleConstants.PLATFORM_HEAD + DataFileOf(table), file);
    }

    protected static string DataFileOf(string table) => $"data/config/{table.ToLowerInvariant()}.assetbundle";

    protected static byte[] Encipher(byte[] content) => XXTEA.encrypt(content, DataResLoader.XXTEA_KEY);
}
