namespace Engine.Templates;

/// <summary>Something that code needs in a template and that isn't there.</summary>
/// <param name="Path">Below the template's root.</param>
/// <param name="Kind">The component's class, or Node.</param>
public readonly record struct MissingPart(string Template, string Path, string Kind)
{
    public override string ToString() => $"{Template}: no {Kind} at \"{Path}\"";
}

/// <summary>Every missing part is told once, however often it is asked for.</summary>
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
    /// What a piece of code misses while it binds a template: run it for every screen in a test and show the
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
