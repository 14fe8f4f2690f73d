using Engine.Templates;

namespace Content.Tables;

/// <summary>
/// The names of all icons, and of the sprites in all atlases. The pattern "*" of an atlas doesn't count: it draws some icon for
/// any name, which would hide a misspelt one.
/// </summary>
internal sealed class SpriteNames
{
    private const string Folder = "UI/";

    private readonly HashSet<string> _names = [];
    private readonly List<string> _prefixes = [];

    public SpriteNames(ContentBuild build)
    {
        foreach (var file in Sources(build))
        {
            if (file.EndsWith(".icons"))
                _names.UnionWith(build.ReadSource(file).Split('\n').Select(line => line.Split(' ')[0]));
            else
                AddAtlas(file, build.ReadSource(file));
        }
    }

    public static List<string> Sources(ContentBuild build) =>
        build.SourcesBelow(Folder).FindAll(file => file.EndsWith(".icons") || file.EndsWith(".atlas"));

    public bool Contains(string name) => _names.Contains(name) || _prefixes.Exists(name.StartsWith);

    private void AddAtlas(string file, string text)
    {
        foreach (var sprite in TemplateSyntax.Read(file, text).Lines)
        {
            if (sprite.Name.EndsWith('*'))
                _prefixes.Add(sprite.Name[..^1]);
            else
                _names.UnionWith(TemplateSyntax.SplitItems(sprite["names"] ?? "").DefaultIfEmpty(sprite.Name));
        }
        _prefixes.Remove("");
    }
}
