namespace brav.resource;

/// <summary>The text file beside a bundle that lists its dependencies.</summary>
public sealed class FAssetBundleManifest
{
    private const string DEPENDENCIES = "Dependencies:";
    private const string ENDING = ".assetbundle";

    public static readonly string DEPENDS_HEADER = "- ";
    public static readonly char[] TRIM_CHARS = [' '];
    public static readonly char LINE_SEPERATOR = '\n';

    /// <summary>The load names of the needed bundles.</summary>
    public readonly List<string> depends = [];

    public FAssetBundleManifest(string text)
    {
        var entry = "";
        foreach (var line in text.Split(LINE_SEPERATOR, StringSplitOptions.RemoveEmptyEntries)
            .SkipWhile(line => !line.StartsWith(DEPENDENCIES, StringComparison.Ordinal)).Skip(1))
        {
            if (!line.StartsWith(DEPENDS_HEADER, StringComparison.Ordinal))
            {
                entry = entry.TrimEnd(TRIM_CHARS) + line[1..];
                continue;
            }
            add(entry);
            entry = line[DEPENDS_HEADER.Length..];
        }
        add(entry);
    }

    private void add(string entry)
    {
        if (entry.Length <= ENDING.Length)
            return;
        var name = entry[..^ENDING.Length];
        var head = name.IndexOf(FAssetBundleConstants.PLATFORM_HEAD, StringComparison.OrdinalIgnoreCase);
        depends.Add(head < 0 ? name : name[(head + FAssetBundleConstants.PLATFORM_HEAD.Length)..]);
    }
}
