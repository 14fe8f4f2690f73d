using System.Security.Cryptography;
using brav.resource;
using brav.utils;

namespace Content.Steps;

/// <summary>
/// The data files of one folder: plain ones among the built-in resources, encrypted ones in the package. They are built
/// together, whenever one of their sources has changed.
/// </summary>
/// <param name="below">The subfolders that hold the files, when the folder is shared with other steps.</param>
internal sealed class DataFiles(string folder, params string[] below)
{
    private readonly string _plainFolder = Layout.Resources + folder;
    private readonly string _encipheredFolder = Layout.Packaged + Layout.Bundles + folder.ToLowerInvariant();

    /// <summary>The sources' stamp at the last build without errors.</summary>
    private string State => (folder + string.Concat(below)).Replace('/', '.') + "state";

    public bool Covers(string name) => below.Any(name.StartsWith);

    /// <param name="sources">Paths below the folder of sources.</param>
    /// <param name="make">Calls <see cref="Add"/> for each file; returns false if it has reported errors.</param>
    public void Update(ContentBuild build, IEnumerable<string> sources, Func<bool> make)
    {
        var stamp = ContentBuild.StampOf([
            typeof(ProtoC).Module.ModuleVersionId.ToString(),
            Convert.ToHexString(DataResLoader.XXTEA_KEY),
            .. sources.Select(file => file + ContentBuild.StampOf(Path.Combine(build.Source, file))),
        ]);
        var isKept = build.IsCurrent(State, stamp) && TryKeepOutputs(build);
        if (!isKept)
            stamp = make() ? stamp : "";
        build.Make(State, stamp, () => []);
    }

    public void Add(ContentBuild build, string name, byte[] content)
    {
        var hash = Convert.ToHexString(SHA256.HashData(content));
        build.Make($"{_plainFolder}{name}.bytes", hash, () => content);
        build.Make(
            $"{_encipheredFolder}{name.ToLowerInvariant()}.assetbundle",
            ContentBuild.StampOf([hash, Convert.ToHexString(DataResLoader.XXTEA_KEY)]),
            () => XXTEA.encrypt(content, DataResLoader.XXTEA_KEY));
    }

    private bool TryKeepOutputs(ContentBuild build) =>
        below.DefaultIfEmpty("").All(sub => build.TryKeep(_plainFolder + sub) && build.TryKeep(_encipheredFolder + sub));
}
