namespace Engine.Templates;

/// <summary>
/// The templates of one set of assets. A template is parsed and built once, on first use; opening it
/// clones what was built.
/// </summary>
public sealed class TemplateLibrary(Func<string, string?> readText, Func<string, object?> loadAsset)
{
    /// <summary>The folder of the includes that all templates may use by their bare name.</summary>
    public const string SharedFolder = "UI/Parts/";

    private readonly Dictionary<string, TemplateText> _texts = new(AssetPaths.Comparer);

    /// <summary>
    /// Names that stand for a value in every template, such as the colours of the house style: the parameters of the
    /// shared template "Constants".
    /// </summary>
    internal IReadOnlyDictionary<string, string> Constants => TextOf(SharedFolder + "Constants")?.Parameters ?? [];

    /// <summary>Called with every error in a template's text, as "file:line: what is wrong".</summary>
    public event Action<string>? Faulty;

    /// <summary>Returns the prototype to clone, or null if the template is missing or malformed.</summary>
    public Node? Build(string path) => TextOf(path) is { } text ? new TemplateBuilder(this).Build(text) : null;

    /// <summary>Clears the cache, so that changed files are read again.</summary>
    public void Clear() => _texts.Clear();

    /// <summary>Drops one file from the cache, because another one overrides it.</summary>
    internal void Forget(string path) => _texts.Remove(path);

    internal object? LoadAsset(string path) => loadAsset(path);

    /// <summary>Looks in the including template's own folder, beside it, among the shared ones, and takes the name as a full path.</summary>
    internal TemplateText? FindInclude(string from, string name) =>
        TextOf($"{from}/{name}") ?? TextOf(from[..(from.LastIndexOf('/') + 1)] + name) ?? TextOf(SharedFolder + name) ?? TextOf(name);

    internal void Report(string file, int line, string problem) => Report($"{file}:{line}: {problem}");

    private void Report(string fault)
    {
        Log.Error(fault);
        Faulty?.Invoke(fault);
    }

    private TemplateText? TextOf(string path)
    {
        if (_texts.TryGetValue(path, out var known))
            return known;
        if (readText(path) is not { } source)
            return null;
        try
        {
            return _texts[path] = TemplateSyntax.Read(path, source);
        }
        catch (TemplateException fault)
        {
            Report(fault.Message);
            return _texts[path] = new TemplateText(path);
        }
    }
}
