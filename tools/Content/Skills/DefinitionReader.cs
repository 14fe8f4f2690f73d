using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.templates;
using Content.Tables;

namespace Content.Skills;

/// <summary>
/// Makes the templates of a definition from its row: one field for each template, named like its class. Parameters that are
/// left out keep their defaults; names of rows and enumerators stand for their numbers.
/// </summary>
internal sealed class DefinitionReader(TableSet tables)
{
    /// <summary>The field of a template that holds its components, again under the names of their classes.</summary>
    private const string Components = "with";

    private static readonly Dictionary<string, Type> TemplateClasses = FindClasses(typeof(SkillTemplateBase));
    private static readonly Dictionary<string, Type> ComponentClasses = FindClasses(typeof(SkillComponent));

    private readonly RecordMaker _maker = new(new Table(typeof(SkillTemplateBase), typeof(uint)), tables, new TextBook());

    public List<SkillTemplateBase> Read(SourceFields definition) => [.. definition.Items.Select(item => ReadTemplate(item.Name, item.Value))];

    private SkillTemplateBase ReadTemplate(string? name, SourceValue value)
    {
        var fields = ExpectFields(value);
        CheckNumbers(fields);
        (string?, SourceValue) active = (nameof(SkillTemplateBase.active), new SourceWord(value.Line, "1"));
        var parameters = fields with { Items = [active, .. fields.Items.Where(item => item.Name != Components)] };
        var template = (SkillTemplateBase)Make(TemplateClasses, name, parameters);

        var components = fields.Items.Where(item => item.Name == Components).SelectMany(item => ExpectFields(item.Value).Items).ToList();
        if (components.Count > 0)
            template.m_components = [.. components.Select(item => (SkillComponent)Make(ComponentClasses, item.Name, ExpectFields(item.Value)))];
        return template;
    }

    private object Make(Dictionary<string, Type> classes, string? name, SourceFields fields)
    {
        if (name == null || !classes.TryGetValue(name, out var type))
            throw new TableException(fields.Line, $"there is no class {name}");
        try
        {
            return _maker.Make(type, fields);
        }
        catch (TableException error)
        {
            throw error.Inside(name);
        }
    }

    private static void CheckNumbers(SourceFields parameters)
    {
        foreach (var word in parameters.Words)
            if (long.TryParse(word.Text, out var number) && Math.Abs(number) > ParameterRules.MaxNumber)
                throw new TableException(word.Line, $"{number} is more than a battle can calculate with");
    }

    private static SourceFields ExpectFields(SourceValue value) =>
        value as SourceFields ?? throw new TableException(value.Line, "expected Class={fields}");

    /// <summary>Indexes the classes by full name and by simple name.</summary>
    private static Dictionary<string, Type> FindClasses(Type parent)
    {
        var classes = parent.Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(parent)).ToList();
        var found = classes.ToDictionary(type => type.FullName!);
        foreach (var type in classes)
            found.TryAdd(type.Name, type);
        return found;
    }
}
