using Engine;

namespace Content.Steps;

/// <summary>
/// Makes the archives that players download: "patches/12/" holds what version 12 changes, under the paths of resources.
/// Version N offers one archive for each version that a player may have, and "0.zip" for everybody.
/// </summary>
internal sealed class PatchStep : IContentStep
{
    private const string Folder = "patches";
    private const string PackagedVersion = "packaged/version";

    public string Name => "Patches";

    public void Run(ContentBuild build)
    {
        var source = Path.Combine(build.Source, Folder);
        if (!Directory.Exists(source))
            return;
        var first = int.Parse(File.ReadAllText(Path.Combine(build.Source, PackagedVersion)));
        var versions = Directory.EnumerateDirectories(source).Select(folder => int.Parse(Path.GetFileName(folder))).Order().ToList();
        foreach (var version in versions)
        {
            MakeBundles(build, Path.Combine(source, version.ToString()), BundlesOf(version));
            foreach (var from in versions.Prepend(first).Where(from => from < version).Append(0))
                MakeArchive(build, version, from, versions.Where(step => step > from && step <= version));
        }
    }

    private static string BundlesOf(int version) => $"{Folder}/bundles/{version}/";

    private static void MakeBundles(ContentBuild build, string source, string output)
    {
        AssetStore.AddFolder(source);
        var bundles = new BundleWriter(build, output);
        foreach (var path in ContentBuild.FilesBelow(source))
            bundles.Make(path, ContentBuild.StampOf(Path.Combine(source, path)));
    }

    private static void MakeArchive(ContentBuild build, int version, int from, IEnumerable<int> steps)
    {
        // A later version's file replaces an earlier one's.
        var files = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var step in steps)
            foreach (var path in build.OutputsBelow(BundlesOf(step)))
                files["android/" + path] = BundlesOf(step) + path;
        build.Make($"{Layout.Patches}android/{version}/{from}.zip",
            ContentBuild.StampOf(files.Select(file => file.Key + build.StampOfOutput(file.Value))),
            () => Archive.Pack(files.Select(file => (file.Key, Path.Combine(build.Output, file.Value)))));
    }
}
