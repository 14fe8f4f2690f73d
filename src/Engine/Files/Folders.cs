namespace Engine;

/// <summary>Where the program reads and writes files. The program sets them when it starts.</summary>
public static class Folders
{
    /// <summary>Settings, logs, reports and downloaded content.</summary>
    public static string Writable { get; set; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>The read-only files that ship with the program.</summary>
    public static string Packaged { get; set; } = Path.Combine(AppContext.BaseDirectory, "packaged");

    /// <summary>The program itself.</summary>
    public static string Application { get; set; } = AppContext.BaseDirectory;
}
