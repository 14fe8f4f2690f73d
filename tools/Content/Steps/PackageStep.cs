namespace Content.Steps;

/// <summary>Copies the files that ship with the program, and packs all data files into the archive that the launcher unpacks.</summary>
internal sealed class PackageStep : IContentStep
{
    private const string Folder = "packaged";
    private const string DataFolder = Layout.Packaged + Layout.Bundles + "data/";

    public string Name => "Package";

    public void Run(ContentBuild build)
    {
        var source = Path.Combine(build.Source, Folder);
        foreach (var path in ContentBuild.FilesBelow(source))
        {
            var file = Path.Combine(source, path);
            build.Make(Layout.Packaged + path, ContentBuild.StampOf(file), () => LineEnds.Unify(File.ReadAllBytes(file)));
        }
        var data = build.OutputsBelow(DataFolder);
        build.Make($"{Layout.Packaged}{Layout.Bundles}data.zip",
            ContentBuild.StampOf(data.Select(path => path + build.StampOfOutput(DataFolder + path))),
            () => Archive.Pack(data.Select(path => (path, Path.Combine(build.Output, DataFolder, path)))));
    }
}
