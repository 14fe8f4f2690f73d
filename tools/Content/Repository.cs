namespace Content;

/// <summary>The folders of the project that this program belongs to.</summary>
public static class Repository
{
    public static string Root { get; } = FindRoot();

    /// <summary>The text sources of all content.</summary>
    public const string Source = "content";

    /// <summary>The build's output; never in version control.</summary>
    public const string Output = "artifacts/content";

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Client.slnx")))
                return folder.FullName;
        throw new DirectoryNotFoundException("The project's folder isn't above this program.");
    }
}
