using System.Text;
using Engine;

namespace Content.Steps;

/// <summary>Writes bundles of the assets in the store, and finds their dependencies.</summary>
/// <param name="folder">The bundles' folder in the output.</param>
internal sealed class BundleWriter(ContentBuild build, string folder)
{
    private const string Ending = ".assetbundle";
    private const string ManifestEnding = Ending + ".manifest";
    private const string ShaderFolder = "shaders/";
    private const string DataFolder = "Data/";

    /// <summary>All shaders share one bundle.</summary>
    public static bool IsShader(string path) => path.StartsWith(ShaderFolder, StringComparison.OrdinalIgnoreCase);

    /// <summary>Tables, skills and maps are not assets: they are encrypted, not packed.</summary>
    public static bool IsDataFile(string path) => path.StartsWith(DataFolder, StringComparison.OrdinalIgnoreCase);

    /// <summary>Makes the bundle of a resource, given with its extension.</summary>
    public void Make(string path, string stamp)
    {
        var resource = WithoutExtension(path);
        var name = folder + resource.ToLowerInvariant();
        // Dependencies are only searched for when the resource or one of its earlier dependencies has changed.
        var dependencies = ReadDependencies(name);
        if (dependencies == null || !build.IsCurrent(name + ManifestEnding, FullStamp(stamp, dependencies)))
            dependencies = FindDependencies(resource);
        var file = AssetStore.Find(resource)!;
        var fullStamp = dependencies.HasErrors ? "" : FullStamp(stamp, dependencies);
        build.Make(name + Ending, stamp, () => Pack([file]));
        build.Make(name + ManifestEnding, fullStamp, () => Encoding.UTF8.GetBytes(Manifest(dependencies.Paths)));
    }

    public void MakeShaders(IEnumerable<string> paths)
    {
        var files = paths.Select(path => AssetStore.Find(WithoutExtension(path))!).ToList();
        var stamp = ContentBuild.StampOf(files.Select(file => build.StampOfOutput(Layout.Resources + file.Path + file.Extension)));
        build.Make($"{folder}shaders{Ending}", stamp, () => Pack(files));
        build.Make($"{folder}shaders{ManifestEnding}", stamp, () => Encoding.UTF8.GetBytes(Manifest([])));
    }

    /// <summary>The paths count too, because a needed file can move without changing.</summary>
    private string FullStamp(string stamp, Dependencies dependencies) =>
        ContentBuild.StampOf([stamp, .. dependencies.Paths.Select(path => path.ToLowerInvariant() + StampOfDependency(path))]);

    private string StampOfDependency(string path) =>
        AssetStore.Find(path) is { } file ? build.StampOfOutput(Layout.Resources + file.Path + file.Extension) : "gone";

    /// <summary>Loads the asset again and records which files it requests.</summary>
    private Dependencies FindDependencies(string path)
    {
        var needed = new SortedSet<string>(StringComparer.OrdinalIgnoreCase);
        var errors = new List<string>();
        AssetStore.Templates.Clear();
        AssetStore.UnloadUnused(isComplete: true);
        AssetStore.Asked += Note;
        Log.Written += NoteError;
        AssetStore.Load(path);
        Log.Written -= NoteError;
        AssetStore.Asked -= Note;
        needed.Remove(path);
        foreach (var error in errors)
            build.Report(error);
        return new Dependencies([.. needed.Where(need => !IsShader(need) && !IsDataFile(need))], errors.Count > 0);

        void Note(AssetFile file) => needed.Add(file.Path);

        void NoteError(string text, string trace, LogKind kind)
        {
            if (kind is LogKind.Error or LogKind.Exception)
                errors.Add(text);
        }
    }

    private Dependencies? ReadDependencies(string name)
    {
        var file = Path.Combine(build.Output, name + ManifestEnding);
        if (!File.Exists(file))
            return null;
        var lines = File.ReadLines(file).SkipWhile(line => line != "Dependencies:").Skip(1);
        return new Dependencies([.. lines.Select(line => line[(2 + Layout.Bundles.Length)..^Ending.Length])]);
    }

    private static string WithoutExtension(string path) => path[..^Path.GetExtension(path).Length];

    private static string Manifest(IReadOnlyList<string> dependencies)
    {
        var text = new StringBuilder("Bundle manifest 1\nDependencies:\n");
        foreach (var path in dependencies)
            text.Append("- ").Append(Layout.Bundles).Append(path.ToLowerInvariant()).Append(Ending).Append('\n');
        return text.ToString();
    }

    private static byte[] Pack(IReadOnlyList<AssetFile> files)
    {
        using var stream = new MemoryStream();
        AssetPack.Write(stream, [.. files.Select(file => (AssetPack.NameRoot + file.Path + file.Extension, LineEnds.Unify(file.ReadBytes())))]);
        return stream.ToArray();
    }

    /// <param name="HasErrors">Whether loading the asset has logged errors.</param>
    private sealed record Dependencies(IReadOnlyList<string> Paths, bool HasErrors = false);
}
