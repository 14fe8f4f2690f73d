namespace Engine.Templates;

/// <summary>A parsed template: its lines as a tree, with no parameters substituted.</summary>
internal sealed class TemplateText(string path)
{
    public string Path { get; } = path;

    /// <summary>The parameters of an include, with their default values.</summary>
    public Dictionary<string, string> Parameters { get; } = [];

    public List<TemplateLine> Lines { get; } = [];
}

/// <summary>One node: its name, its repeats, its components and fields, and its children.</summary>
internal sealed class TemplateLine(int number, string name)
{
    public int Number { get; } = number;
    public string Name { get; } = name;

    /// <summary>What {0} stands for in each copy of the node; null when it isn't repeated.</summary>
    public string[]? Repeats { get; init; }

    public List<TemplatePart> Parts { get; } = [];
    public List<TemplateLine> Children { get; } = [];

    /// <summary>The text of a field, or null.</summary>
    public string? this[string field] => Parts.Find(part => part.Kind == PartKind.Field && part.Name == field).Value;
}

internal enum PartKind
{
    /// <summary>"name=value": a field of the node or of the component or include before it.</summary>
    Field,
    /// <summary>A quoted text right after a component's keyword.</summary>
    MainField,
    Component,
    /// <summary>"+word": a second component of the same type.</summary>
    FurtherComponent,
    Include,
}

internal readonly record struct TemplatePart(PartKind Kind, string Name, string Value, int Line);

/// <summary>A template is malformed.</summary>
public sealed class TemplateException(string path, int line, string problem) : Exception($"{path}:{line}: {problem}");
