using System.Runtime;

namespace Engine;

/// <summary>Shortens a program's start: while it runs, another thread compiles the methods that the last start needed.</summary>
public static class StartProfile
{
    /// <param name="folder">Where the program remembers them.</param>
    public static void Use(string folder)
    {
        Directory.CreateDirectory(folder);
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
    }
}
