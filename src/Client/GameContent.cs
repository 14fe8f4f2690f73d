using Engine;

namespace Client;

/// <summary>Finds the content that tools/Content has built.</summary>
internal static class GameContent
{
    private const string Output = "artifacts/content";

    /// <summary>Whether the package contains the address of a server.</summary>
    public static bool HasServerAddress => File.Exists(Path.Combine(Find(), "packaged", "patch.conf"));

    /// <exception cref="DirectoryNotFoundException">The content hasn't been built yet.</exception>
    public static void Open()
    {
        var folder = Find();
        Folders.Packaged = Path.Combine(folder, "packaged");
        AssetStore.AddFolder(Path.Combine(folder, "resources"));
    }

    /// <summary>Searches upwards from the program's folder.</summary>
    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, Output, "resources")))
                return Path.Combine(folder.FullName, Output);
        throw new DirectoryNotFoundException("The game's content is missing: make it with dotnet run --project tools/Content.");
    }
}
