namespace Engine.Templates;

/// <summary>A node or component that code needs and a template lacks.</summary>
/// <param name="Path">Below the template's root.</param>
/// <param name="Kind">The component's class, or Node.</param>
public readonly record struct MissingPart(string Template, string Path, string Kind)
{
    public override string ToString() => $"{Template}: no {Kind} at \"{Path}\"";
}

/// <summary>Reports every missing part once, however often it is requested.</summary>
public static class MissingParts
{
    private static readonly HashSet<MissingPart> Known = [];
    private static List<MissingPart>? s_found;

    internal static void Report(Node from, string path, string kind)
    {
        var root = from;
        while (root.TemplatePath.Length == 0 && root.Parent != null)
        {
            path = path.Length == 0 ? root.Name : $"{root.Name}/{path}";
            root = root.Parent;
        }
        var part = new MissingPart(root.TemplatePath.Length > 0 ? root.TemplatePath : root.Name, path, kind);
        if (s_found != null)
            s_found.Add(part);
        else if (Known.Add(part))
            Log.Error(part.ToString());
    }

    /// <summary>
    /// Returns the parts that some code misses while it binds a template: a test runs it for every screen and shows the
    /// list as one table.
    /// </summary>
    public static IReadOnlyList<MissingPart> During(Action binding)
    {
        var outer = s_found;
        var found = s_found = [];
        try
        {
            binding();
        }
        finally
        {
            s_found = outer;
        }
        return [.. found.Distinct()];
    }
}
