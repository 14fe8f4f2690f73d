using Engine.Templates;

namespace Engine;

/// <summary>
/// Everything that can be loaded by a path: built-in resources and the contents of open packs. Case and the
/// direction of slashes don't matter; paths have no extension.
/// </summary>
public static class AssetStore
{
    private static readonly Dictionary<string, AssetFile> Index = new(AssetPaths.Comparer);

    public static TemplateLibrary Templates { get; } = new(ReadTemplate, Load);

    /// <summary>Called with every file that is requested, to collect an asset's dependencies.</summary>
    public static event Action<AssetFile>? Asked;

    /// <summary>Returns null if there is no such asset.</summary>
    public static object? Load(string path) => Find(path)?.Load();

    /// <summary>Returns null if there is no such asset, or if it has another type.</summary>
    public static T? Load<T>(string path) where T : class => Load(path) as T;

    /// <summary>Starts loading on a background thread.</summary>
    public static AssetRequest LoadAsync(string path) => new(Find(path));

    public static AssetFile? Find(string path)
    {
        if (!Index.TryGetValue(path, out var file))
            return null;
        Asked?.Invoke(file);
        return file;
    }

    /// <summary>Adds all files below a folder as built-in resources, under their paths in it.</summary>
    public static void AddFolder(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var extension = Path.GetExtension(file);
            var path = Path.GetRelativePath(folder, file)[..^extension.Length].Replace('\\', '/');
            Add(new AssetFile(path, extension, () => SafeFile.ReadBytes(file)));
        }
    }

    /// <summary>Releases every loaded asset; those that are still referenced stay valid.</summary>
    /// <param name="isComplete">Reads even those from their files at the next load.</param>
    public static void UnloadUnused(bool isComplete = false)
    {
        foreach (var top in Index.Values)
            for (var file = top; file != null; file = file.Covered)
                file.Abandon(isForgotten: isComplete);
    }

    /// <summary>Forgets all files, for tests.</summary>
    public static void Clear()
    {
        Index.Clear();
        Templates.Clear();
    }

    internal static void Add(AssetFile file)
    {
        file.Covered = Index.GetValueOrDefault(file.Path);
        Index[file.Path] = file;
        Templates.Forget(file.Path);
    }

    internal static void Remove(AssetFile file)
    {
        var top = Index.GetValueOrDefault(file.Path);
        if (top == file)
        {
            Templates.Forget(file.Path);
            if (file.Covered != null)
                Index[file.Path] = file.Covered;
            else
                Index.Remove(file.Path);
            return;
        }
        for (; top != null; top = top.Covered)
            if (top.Covered == file)
                top.Covered = file.Covered;
    }

    private static string? ReadTemplate(string path) =>
        Find(path) is { Extension: ".tree" or ".model" } file ? file.ReadText() : null;
}
