using System.Security.Cryptography;
using brav.resource;
using brav.utils;
using Content.Tables;

namespace Content.Steps;

/// <summary>
/// Makes the data files of all configuration tables: plain ones among the built-in resources, enciphered ones in the
/// package. Whatever a row names in another table must exist there.
/// </summary>
internal sealed class TableStep : IContentStep
{
    private const string Folder = "tables/";
    private const string PlainFolder = Layout.Resources + "Data/config/";
    private const string EncipheredFolder = Layout.Packaged + Layout.BundleHead + "data/config/";

    /// <summary>What the sources were when all tables were made without a fault.</summary>
    private const string State = "tables.state";

    public string Name => "Tables";

    public void Run(ContentBuild build)
    {
        var files = ContentBuild.FilesBelow(Path.Combine(build.Source, Folder)).ToList();
        if (files.Count == 0)
            return;
        var stamp = ContentBuild.StampOf([
            typeof(ProtoC).Module.ModuleVersionId.ToString(),
            Convert.ToHexString(DataResLoader.XXTEA_KEY),
            .. files.Select(file => file + ContentBuild.StampOf(Path.Combine(build.Source, Folder, file))),
        ]);
        if (!build.IsCurrent(State, stamp) || !build.Keep(PlainFolder) || !build.Keep(EncipheredFolder))
            stamp = MakeTables(build, files) ? stamp : "";
        build.Make(State, stamp, () => []);
    }

    private static bool MakeTables(ContentBuild build, List<string> files)
    {
        var writer = new TableWriter(build.Report);
        foreach (var file in files)
            writer.AddSource(Folder + file, File.ReadAllText(Path.Combine(build.Source, Folder, file)));
        foreach (var (name, content) in writer.Write())
        {
            var hash = Convert.ToHexString(SHA256.HashData(content));
            build.Make($"{PlainFolder}{name}.bytes", hash, () => content);
            build.Make($"{EncipheredFolder}{name.ToLowerInvariant()}.assetbundle", ContentBuild.StampOf([hash, Convert.ToHexString(DataResLoader.XXTEA_KEY)]),
                () => XXTEA.encrypt(content, DataResLoader.XXTEA_KEY));
        }
        return !writer.HasFaults;
    }
}
