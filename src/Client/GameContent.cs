using Content;
using Engine;

namespace Client;

/// <summary>Opens the content that the game loads.</summary>
internal static class GameContent
{
    /// <summary>Whether the package contains the address of a server.</summary>
    public static bool HasServerAddress => File.Exists(Path.Combine(Packaged, "patch.conf"));

    /// <exception cref="DirectoryNotFoundException">The content hasn't been built yet.</exception>
    public static string Packaged => Path.Combine(BuiltContent.Find(), Layout.Packaged);

    /// <exception cref="DirectoryNotFoundException">The content hasn't been built yet.</exception>
    public static void Open()
    {
        var folder = BuiltContent.Find();
        Folders.Packaged = Path.TrimEndingDirectorySeparator(Path.Combine(folder, Layout.Packaged));
        AssetStore.AddFolder(Path.Combine(folder, Layout.Resources));
    }
}
