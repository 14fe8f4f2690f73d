using System.Collections;
using System.Reflection;
using brav.vrk.battle.logic.skill.templates;
using Content.Tables;
using static ProtoC;

namespace Content.Skills;

/// <summary>Finds templates and definitions that call themselves in the frame in which they begin. That would end the game.</summary>
internal sealed class EndlessCalls(TableSet tables)
{
    // Rows with the same number are reported when the tables are built.
    private readonly Dictionary<uint, SkillParamInfo> _params = Rows<SkillParamInfo>(tables).DistinctBy(row => row.id).ToDictionary(row => row.id);
    private readonly Dictionary<uint, BuffInfo> _buffs = Rows<BuffInfo>(tables).DistinctBy(row => row.id).ToDictionary(row => row.id);
    private readonly Dictionary<string, List<string>> _calls = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Returns a template that calls itself, perhaps through others, or null.</summary>
    public static SkillTemplateBase? FindTemplate(IReadOnlyList<SkillTemplateBase> definition) =>
        definition.Where((_, index) => Reaches(index, index, from => from < definition.Count ? CallsOf(definition[from]) : [])).FirstOrDefault();

    public void Add(string path, IEnumerable<SkillTemplateBase> definition) =>
        _calls[path] = [.. definition.Where(template => template.active != 0 && template.time < SkillTemplateBase.FRAME).Select(FindStarted).OfType<string>()];

    /// <summary>Whether a definition starts itself, perhaps through others. Call it after the last one was added.</summary>
    public bool IsEndless(string path) => Reaches(path, path, from => _calls.GetValueOrDefault(from, []));

    private static IEnumerable<T> Rows<T>(TableSet tables) => tables.Read(tables.Find(typeof(T))).Cast<T>();

    private static bool Reaches<T>(T start, T end, Func<T, IEnumerable<T>> callsOf)
    {
        var seen = new HashSet<T>();
        var open = new Stack<T>(callsOf(start));
        while (open.TryPop(out var next))
        {
            if (Equals(next, end))
                return true;
            if (seen.Add(next))
                foreach (var call in callsOf(next))
                    open.Push(call);
        }
        return false;
    }

    private static IEnumerable<int> CallsOf(SkillTemplateBase template) => template switch
    {
        StopCurrentTemplateLogic => [],
        SkillConsumeLogic { successCall.index: 0 } => [],
        _ => IndicesIn(template, holder: null),
    };

    private static IEnumerable<int> IndicesIn(object? value, FieldInfo? holder) => value switch
    {
        null => [],
        IList list => list.Cast<object>().SelectMany(item => IndicesIn(item, holder)),
        _ when Scalars.IsScalar(value.GetType()) => holder!.IsDefined(typeof(TemplateIndexAttribute)) && Convert.ToInt32(value) >= 0 ? [Convert.ToInt32(value)] : [],
        _ => value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).SelectMany(field => IndicesIn(field.GetValue(value), field)),
    };

    private string? FindStarted(SkillTemplateBase template) => template switch
    {
        UseSkillCombineLogic script => script.template,
        AddBuffLogic adder when _params.TryGetValue((uint)adder.paramID, out var param)
            && _buffs.TryGetValue((uint)param.getValue(0, 0), out var buff) && buff.frameExecute != 0 => buff.templatePath,
        _ => null,
    };
}
