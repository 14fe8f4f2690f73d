namespace Engine.Templates;

/// <summary>A template as it was read: its lines as a tree, with nothing filled in yet.</summary>
internal sealed class TemplateText(string path)
{
    public string Path { get; } = path;

    /// <summary>The parameters of an include and their values when it gives none.</summary>
    public Dictionary<string, string> Parameters { get; } = [];

    public List<TemplateLine> Lines { get; } = [];
}

/// <summary>One node: its name, how often it is made, its parts and the nodes below it.</summary>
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
    /// <summary>A quoted text right behind a component's word.</summary>
    MainField,
    Component,
    /// <summary>"+word": a further component of a kind that is there already.</summary>
    FurtherComponent,
    Include,
}

internal readonly record struct TemplatePart(PartKind Kind, string Name, string Value, int Line);

/// <summary>A template that can't be read, or text in it that means nothing.</summary>
public sealed class TemplateException(string path, int line, string problem) : Exception($"{path}:{line}: {problem}");
