using System.Collections;
using System.Reflection;
using brav.resource;
using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.templates;
using Content.Tables;
using lumo.pyxo;

namespace Content.Unused;

/// <summary>
/// Collects what rows, definitions and stages use: classes of templates, and the values of enumerations. Those that only occur
/// as plain parameters of templates aren't listed.
/// </summary>
internal sealed class UsedKinds
{
    private static readonly Type[] Parents = [typeof(SkillTemplateBase), typeof(SkillComponent)];

    private readonly HashSet<string> _classes = [];
    private readonly Dictionary<Type, HashSet<string>> _values = [];
    private readonly HashSet<Type> _listed = [];
    private bool _isInTemplate;

    /// <summary>Returns the names that nothing uses, by kind. An enumeration counts only if something uses one of its values.</summary>
    public IEnumerable<(string Kind, List<string> Names)> FindUnused(NamesInCode code) =>
        Parents.Select(parent => (parent.Name, ClassesOf(parent).Except(_classes).ToList()))
            .Concat(_listed.OrderBy(names => names.Name, StringComparer.Ordinal)
                .Select(names => (names.Name, Enum.GetNames(names).Except(_values[names]).Where(code.IsForContent).ToList())));

    private static IEnumerable<string> ClassesOf(Type parent) =>
        parent.Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(parent)).Select(type => type.Name);

    public void AddDefinition(IEnumerable<SkillTemplateBase> templates)
    {
        foreach (var template in templates)
        {
            AddPart(template);
            foreach (var component in template.m_components ?? [])
                AddPart(component);
        }
    }

    private void AddPart(object part)
    {
        _classes.Add(part.GetType().Name);
        _isInTemplate = true;
        Add(part);
        _isInTemplate = false;
    }

    /// <param name="holder">The field that holds the value, whose marker may name the enumeration of a number.</param>
    public void Add(object? value, FieldInfo? holder = null)
    {
        if (value == null)
            return;
        if (value is IList list)
        {
            foreach (var item in list)
                Add(item, holder);
            return;
        }
        var type = value.GetType();
        if (Scalars.IsScalar(type))
        {
            var names = type.IsEnum ? type : holder != null ? Scalars.FindEnum(holder, typeof(NamedByAttribute<>)) : null;
            if (names != null)
                AddValue(names, value, isListed: !_isInTemplate);
            return;
        }

        var shape = RecordShape.Of(type);
        foreach (var field in shape.Fields)
            Add(field.GetValue(value), RecordMaker.FindMarkers(field, shape, holder));
        if (shape.Body?.GetValue(value) is { } body && shape.FindMember(Convert.ToInt64(shape.Kind!.GetValue(value))) is { } member)
            AddMember(body, member, Convert.ToInt64(shape.Kind.GetValue(value)));
    }

    private void AddMember(object body, FieldInfo member, long kind)
    {
        foreach (var given in member.GetCustomAttributes<CaseAttribute>())
            if (given.Kind.GetType().IsEnum && Convert.ToInt64(given.Kind) == kind)
                AddValue(given.Kind.GetType(), given.Kind, isListed: true);
        Add(member.GetValue(body), member);
    }

    private void AddValue(Type names, object value, bool isListed)
    {
        if (isListed)
            _listed.Add(names);
        if (!_values.TryGetValue(names, out var used))
            _values[names] = used = [];
        if (Enum.GetName(names, Enum.ToObject(names, value)) is { } name)
            used.Add(name);
    }
}
