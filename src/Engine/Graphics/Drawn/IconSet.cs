namespace Engine.Graphics.Drawn;

/// <summary>Icon outlines by name. Each source line has a name, a space and an SVG path.</summary>
internal sealed class IconSet
{
    /// <summary>The asset that all drawn sprites take their icons from.</summary>
    public const string Path = "UI/Icons";

    private readonly Dictionary<string, string> _paths = [];
    private readonly Dictionary<string, Outline> _outlines = [];

    public IconSet(string source)
    {
        foreach (var line in source.AsSpan().EnumerateLines())
        {
            var blank = line.IndexOf(' ');
            if (blank > 0 && line[0] != '#')
                _paths[line[..blank].ToString()] = line[(blank + 1)..].ToString();
        }
    }

    public Outline? Find(string name)
    {
        if (_outlines.TryGetValue(name, out var known))
            return known;
        return _paths.TryGetValue(name, out var path) ? _outlines[name] = Outline.Parse(path) : null;
    }
}
