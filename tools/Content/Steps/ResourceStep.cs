using System.Text;
using Engine.Audio.Written;

namespace Content.Steps;

/// <summary>
/// Copies the sources as built-in resources, under their own paths. Sounds are synthesised here, because that takes longer
/// than the game should wait.
/// </summary>
internal sealed class ResourceStep : IContentStep
{
    private const string Atlas = ".atlas";
    private const string Sound = ".sound";

    /// <summary>Folders of the sources that hold no resources; other steps use them.</summary>
    private static readonly string[] Others = ["maps/", "packaged/", "patches/", "skills/", "tables/"];

    public string Name => "Resources";

    public void Run(ContentBuild build)
    {
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var path in ContentBuild.FilesBelow(build.Source))
        {
            // Files at the top level describe the sources, such as where they are from.
            if (!path.Contains('/') || Others.Any(path.StartsWith) || IsAtlasOfArea(path))
                continue;
            if (!names.Add(path[..^Path.GetExtension(path).Length]))
                build.Report($"{path}: another resource has the same name, ignoring case and extension");
            var file = Path.Combine(build.Source, path);
            if (Path.GetExtension(path) == Sound)
                MakeSound(build, path, file);
            else if (Path.GetExtension(path) == Atlas)
                MakeAtlas(build, path, file);
            else
                build.Make(Layout.Resources + path, ContentBuild.StampOf(file), () => LineEnds.Unify(File.ReadAllBytes(file)));
        }
    }

    private static void MakeSound(ContentBuild build, string path, string file) => build.Make(
        Layout.Resources + Path.ChangeExtension(path, ".wav"),
        ContentBuild.StampOf(file),
        () => SoundText.Read(path, File.ReadAllText(file)).ToWave());

    private static bool IsAtlasOfArea(string path) => Path.GetExtension(path) == Atlas && Path.GetFileName(path).Count('.') > 1;

    /// <summary>Joins NAME.atlas and every NAME.AREA.atlas beside it.</summary>
    private static void MakeAtlas(ContentBuild build, string path, string file)
    {
        var areas = Directory.GetFiles(Path.GetDirectoryName(file)!, $"{Path.GetFileNameWithoutExtension(file)}.*{Atlas}");
        string[] files = [file, .. areas.Order(StringComparer.Ordinal)];
        var stamp = ContentBuild.StampOf(files.Select(part => ContentBuild.StampOf(part)));
        build.Make(Layout.Resources + path, stamp, () => Encoding.UTF8.GetBytes(LineEnds.Unify(string.Join('\n', files.Select(File.ReadAllText)))));
    }
}
