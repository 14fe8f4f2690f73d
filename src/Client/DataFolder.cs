using Engine;

namespace Client;

/// <summary>Decides where the program keeps progress, settings and logs.</summary>
internal static class DataFolder
{
    public static string Choose(Options options)
    {
        if (options.Data != null)
            return Path.GetFullPath(options.Data);

        // Scripts and pictures must not change a player's progress.
        if (options.IsUnattended)
            return Path.Combine(AppContext.BaseDirectory, "unattended");
        var shared = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        return Open(Path.Combine(shared, Startup.Name), former: Path.Combine(AppContext.BaseDirectory, "data"));
    }

    /// <summary>Moves the progress from its former folder, unless there is some already.</summary>
    public static string Open(string folder, string former)
    {
        if (Directory.Exists(former) && !Directory.Exists(folder))
        {
            // The folders may be on different disks. What exists under the final name is complete.
            var copy = folder + ".part";
            Copy(former, copy);
            SafeFile.Insist(() => Directory.Move(copy, folder));
            Delete(former);
        }
        return folder;
    }

    private static void Delete(string former)
    {
        try
        {
            SafeFile.Insist(() => Directory.Delete(former, recursive: true));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The progress has been copied already, so the game can start.
            Log.Warning($"{former} can't be deleted: {error.Message}");
        }
    }

    private static void Copy(string source, string target)
    {
        Directory.CreateDirectory(target);
        foreach (var file in Directory.EnumerateFiles(source))
            SafeFile.Insist(() => File.Copy(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true));
        foreach (var folder in Directory.EnumerateDirectories(source))
            Copy(folder, Path.Combine(target, Path.GetFileName(folder)));
    }
}
