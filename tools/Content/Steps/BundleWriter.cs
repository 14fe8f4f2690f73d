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
        var name = folder + path[..^Path.GetExtension(path).Length].ToLowerInvariant();
        // Dependencies are only searched for when the resource or one of its earlier dependencies has changed.
        var needs = ReadNeeds(name);
        if (needs == null || !build.IsCurrent(name + ManifestEnding, FullStamp(stamp, needs)))
            needs = FindNeeds(path[..^Path.GetExtension(path).Length]);
        var file = AssetStore.Find(path[..^Path.GetExtension(path).Length])!;
        var fullStamp = needs.IsFaulty ? "" : FullStamp(stamp, needs);
        build.Make(name + Ending, stamp, () => Pack([file]));
        build.Make(name + ManifestEnding, fullStamp, () => Encoding.UTF8.GetBytes(Manifest(needs.Paths)));
    }

    public void MakeShaders(IEnumerable<string> paths)
    {
        var files = paths.Select(path => AssetStore.Find(path[..^Path.GetExtension(path).Length])!).ToList();
        var stamp = ContentBuild.StampOf(files.Select(file => build.StampOfMade(Layout.Resources + file.Path + file.Extension)));
        build.Make($"{folder}shaders{Ending}", stamp, () => Pack(files));
        build.Make($"{folder}shaders{ManifestEnding}", stamp, () => Encoding.UTF8.GetBytes(Manifest([])));
    }

    private sealed record Needs(IReadOnlyList<string> Paths, bool IsFaulty = false);

    /// <summary>The paths count too, because a needed file can move without changing.</summary>
    private string FullStamp(string stamp, Needs needs) =>
        ContentBuild.StampOf([stamp, .. needs.Paths.Select(path => path.ToLowerInvariant() + StampOfNeed(path))]);

    private string StampOfNeed(string path) =>
        AssetStore.Find(path) is { } file ? build.StampOfMade(Layout.Resources + file.Path + file.Extension) : "gone";

    /// <summary>Loads the asset again and records which files it requests.</summary>
    private Needs FindNeeds(string path)
    {
        var needed = new SortedSet<string>(StringComparer.OrdinalIgnoreCase);
        var faults = new List<string>();
        AssetStore.Templates.Clear();
        AssetStore.UnloadUnused();
        AssetStore.Asked += Note;
        Log.Written += NoteFault;
        AssetStore.Load(path);
        Log.Written -= NoteFault;
        AssetStore.Asked -= Note;
        needed.Remove(path);
        foreach (var fault in faults)
            build.Report(fault);
        return new Needs([.. needed.Where(need => !IsShader(need) && !IsDataFile(need))], faults.Count > 0);

        void Note(AssetFile file) => needed.Add(file.Path);

        void NoteFault(string text, string trace, LogKind kind)
        {
            if (kind is LogKind.Error or LogKind.Exception)
                faults.Add(text);
        }
    }

    private Needs? ReadNeeds(string name)
    {
        var file = Path.Combine(build.Output, name + ManifestEnding);
        if (!File.Exists(file))
            return null;
        var lines = File.ReadLines(file).SkipWhile(line => line != "Dependencies:").Skip(1);
        return new Needs([.. lines.Select(line => line[(2 + Layout.BundleHead.Length)..^Ending.Length])]);
    }

    private static string Manifest(IReadOnlyList<string> needs)
    {
        var text = new StringBuilder("Bundle manifest 1\nDependencies:\n");
        foreach (var path in needs)
            text.Append("- ").Append(Layout.BundleHead).Append(path.ToLowerInvariant()).Append(Ending).Append('\n');
        return text.ToString();
    }

    private static byte[] Pack(IReadOnlyList<AssetFile> files)
    {
        using var stream = new MemoryStream();
        AssetPack.Write(stream, [.. files.Select(file => (AssetPack.NameRoot + file.Path + file.Extension, file.ReadBytes()))]);
        return stream.ToArray();
    }
}
