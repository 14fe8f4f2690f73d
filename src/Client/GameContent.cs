using Engine;

namespace Client;

/// <summary>What the game shows and plays, as tools/Content makes it.</summary>
internal static class GameContent
{
    private const string Output = "artifacts/content";

    /// <summary>Whether the package says which services to ask.</summary>
    public static bool NamesServer => File.Exists(Path.Combine(Find(), "packaged", "patch.conf"));

    /// <exception cref="DirectoryNotFoundException">Nobody has made it yet.</exception>
    public static void Open()
    {
        var folder = Find();
        Folders.Packaged = Path.Combine(folder, "packaged");
        AssetStore.AddFolder(Path.Combine(folder, "resources"));
    }

    /// <summary>From wherever in the project the program runs.</summary>
    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, Output, "resources")))
                return Path.Combine(folder.FullName, Output);
        throw new DirectoryNotFoundException("The game's content is missing: make it with dotnet run --project tools/Content.");
    }
}
