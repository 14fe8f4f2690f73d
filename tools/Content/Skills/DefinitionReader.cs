using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.templates;
using Content.Tables;

namespace Content.Skills;

/// <summary>
/// Makes the templates of a skill out of its source: a list with "active" and "detail", which has the fields of a template
/// under the name of its class. What is left out has its default; names of rows and enumerators stand for their numbers.
/// </summary>
internal sealed class DefinitionReader(TableSet tables)
{
    private const string Components = nameof(SkillTemplateBase.m_components);

    private static readonly Dictionary<string, Type> Templates = FindClasses(typeof(SkillTemplateBase));
    private static readonly Dictionary<string, Type> ComponentClasses = FindClasses(typeof(SkillComponent));

    private readonly RecordMaker _maker = new(new Table(typeof(SkillTemplateBase), typeof(uint)), tables, new TextBook());

    public List<SkillTemplateBase> Read(string text)
    {
        var templates = new List<SkillTemplateBase>();
        foreach (var item in Expect<SourceList>(SourceJson.Read(text), "a list of templates").Items)
            Inside($"[{templates.Count}]", () => templates.Add(ReadTemplate(Expect<SourceFields>(item, "a template"))));
        return templates;
    }

    private SkillTemplateBase ReadTemplate(SourceFields source)
    {
        var detail = Expect<SourceFields>(source.Items.FirstOrDefault(item => item.Name == "detail").Value ?? source, "the template's fields");
        var template = (SkillTemplateBase)ReadObject(detail, Templates, Components, out var components);
        var active = source.Items.FirstOrDefault(item => item.Name == "active").Value as SourceWord;
        template.active = active?.Text == "0" ? 0 : 1;
        if (components != null)
            Inside(Components, () => template.m_components = [.. Expect<SourceList>(components, "a list of components").Items
                .Select(item => (SkillComponent)ReadObject(Expect<SourceFields>(item, "a component"), ComponentClasses, "", out _))]);
        return template;
    }

    /// <param name="apart">The field that isn't a plain one and is handed back.</param>
    private object ReadObject(SourceFields source, Dictionary<string, Type> classes, string apart, out SourceValue? value)
    {
        if (source.Items is not [{ Name: { } name, Value: SourceFields fields }])
            throw new TableFault(source.Line, "expected the name of a class with its fields");
        if (!classes.TryGetValue(name, out var type))
            throw new TableFault(source.Line, $"there is no {name}");
        value = fields.Items.FirstOrDefault(item => item.Name == apart).Value;
        object? made = null;
        Inside(name, () => made = _maker.Make(type, fields with { Items = [.. fields.Items.Where(item => item.Name != apart)] }));
        return made!;
    }

    private static void Inside(string place, System.Action read)
    {
        try
        {
            read();
        }
        catch (TableFault fault)
        {
            throw fault.Inside(place);
        }
    }

    private static T Expect<T>(SourceValue value, string expected) where T : SourceValue =>
        value as T ?? throw new TableFault(value.Line, $"expected {expected}");

    /// <summary>By their full names, and by the last part of them.</summary>
    private static Dictionary<string, Type> FindClasses(Type parent)
    {
        var classes = parent.Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(parent)).ToList();
        var found = classes.ToDictionary(type => type.FullName!);
        foreach (var type in classes)
            found.TryAdd(type.Name, type);
        return found;
    }
}
