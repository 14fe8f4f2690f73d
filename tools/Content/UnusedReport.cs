using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using brav.resource;
using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.templates;
using Content.Steps;
using Content.Tables;
using lumo.pyxo;

namespace Content;

/// <summary>
/// Lists what the game's code handles, but no row, definition or stage uses: the classes of templates and components, and
/// the values of each enumeration that rows can name.
/// </summary>
internal sealed partial class UnusedReport
{
    private const string Code = "src/Game";

    private readonly HashSet<Type> _classes = [];
    private readonly Dictionary<Type, HashSet<string>> _values = [];

    public static void Print(string root, TextWriter output)
    {
        var build = new ContentBuild(Path.Combine(root, Repository.Source), Path.Combine(root, Repository.Output), root);
        var report = new UnusedReport();
        foreach (var record in TableStep.ReadRecords(build).Concat(MapStep.ReadStages(build)))
            report.Visit(record, null);
        foreach (var template in SkillStep.ReadDefinitions(build).SelectMany(templates => templates))
        {
            report.VisitClass(template);
            foreach (var component in template.m_components ?? [])
                report.VisitClass(component);
        }
        report.Print(output, FindHandled(Path.Combine(root, Code)));
    }

    private void VisitClass(object part)
    {
        _classes.Add(part.GetType());
        Visit(part, null);
    }

    /// <param name="holder">The field that holds the value, whose marker may name the enumeration of a number.</param>
    private void Visit(object? value, FieldInfo? holder)
    {
        if (value == null)
            return;
        if (value is IList list)
        {
            foreach (var item in list)
                Visit(item, holder);
            return;
        }
        var type = value.GetType();
        if (Scalars.IsScalar(type))
        {
            var names = type.IsEnum ? type : holder != null ? Scalars.FindEnum(holder, typeof(NamedByAttribute<>)) : null;
            if (names != null)
                NoteValue(names, value);
            return;
        }

        var shape = RecordShape.Of(type);
        foreach (var field in shape.Fields)
            Visit(field.GetValue(value), RecordMaker.FindMarkers(field, shape, holder));
        if (shape.Body?.GetValue(value) is { } body && shape.FindMember(Convert.ToInt64(shape.Kind!.GetValue(value))) is { } member)
            VisitMember(body, member, Convert.ToInt64(shape.Kind.GetValue(value)));
    }

    private void VisitMember(object body, FieldInfo member, long kind)
    {
        foreach (var given in member.GetCustomAttributes<CaseAttribute>())
            if (given.Kind.GetType().IsEnum && Convert.ToInt64(given.Kind) == kind)
                NoteValue(given.Kind.GetType(), given.Kind);
        Visit(member.GetValue(body), member);
    }

    private void NoteValue(Type names, object value)
    {
        if (!_values.TryGetValue(names, out var used))
            _values[names] = used = [];
        if (Enum.GetName(names, Enum.ToObject(names, value)) is { } name)
            used.Add(name);
    }

    private void Print(TextWriter output, HashSet<string> handled)
    {
        PrintClasses(output, typeof(SkillTemplateBase));
        PrintClasses(output, typeof(SkillComponent));
        foreach (var (names, used) in _values.OrderBy(entry => entry.Key.Name, StringComparer.Ordinal))
            PrintLine(output, names.Name, Enum.GetNames(names).Where(name => handled.Contains(name) && !Limit().IsMatch(name)), used);
    }

    private void PrintClasses(TextWriter output, Type parent) =>
        PrintLine(output, parent.Name, parent.Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(parent)).Select(type => type.Name),
            [.. _classes.Select(type => type.Name)]);

    private static void PrintLine(TextWriter output, string kind, IEnumerable<string> all, HashSet<string> used)
    {
        var names = all.ToList();
        var unused = names.Where(name => !used.Contains(name)).ToList();
        if (unused.Count > 0)
            output.WriteLine($"{kind}, {unused.Count} of {names.Count} unused: {string.Join(' ', unused)}\n");
    }

    /// <summary>The words that the code contains more than once. An enumerator that it only declares isn't handled.</summary>
    private static HashSet<string> FindHandled(string folder) =>
        [.. ContentBuild.FilesBelow(folder).Where(ReferenceStep.IsCode)
            .SelectMany(file => Word().Matches(File.ReadAllText(Path.Combine(folder, file))))
            .CountBy(word => word.Value).Where(word => word.Value > 1).Select(word => word.Key)];

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>Enumerators that only mark the end of the list, or no value.</summary>
    [GeneratedRegex("^([A-Za-z]+_)?(Count|COUNT|END|MAX|INVALID|INVALIDE|NONE)$")]
    private static partial Regex Limit();
}
