namespace Content;

/// <summary>Finds what <see cref="ContentTool"/> has built: in the project's folder, or beside a published program.</summary>
public static class BuiltContent
{
    /// <summary>Searches upwards from the program's folder.</summary>
    /// <exception cref="DirectoryNotFoundException">The content hasn't been built yet.</exception>
    public static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, Repository.Output, Layout.Resources)))
                return Path.Combine(folder.FullName, Repository.Output);
        throw new DirectoryNotFoundException("The game's content is missing: make it with dotnet run --project tools/Content.");
    }
}
