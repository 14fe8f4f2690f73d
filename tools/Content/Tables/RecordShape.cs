using System.Collections;
using System.Reflection;
using brav.resource;
using lumo.pyxo;

namespace Content.Tables;

/// <summary>The fields of a record as sources name them. Union members are addressed like the record's own fields.</summary>
internal sealed class RecordShape
{
    private static readonly Dictionary<Type, RecordShape> Shapes = [];

    /// <summary>The fields that positional values fill, in order.</summary>
    public IReadOnlyList<FieldInfo> Fields { get; }

    public FieldInfo? Body { get; }
    public FieldInfo? Kind { get; }

    /// <summary>The fields whose values are limited.</summary>
    private readonly List<(FieldInfo Field, WithinAttribute Limits)> _limited;

    private readonly Dictionary<string, FieldInfo> _members = new(StringComparer.OrdinalIgnoreCase);

    private RecordShape(Type record)
    {
        var fields = record.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => !field.IsDefined(typeof(NotOnWireAttribute))).ToList();
        Body = fields.Find(field => field.IsDefined(typeof(BodyAttribute)));
        Fields = [.. fields.Where(field => field != Body)];
        _limited = [.. from field in Fields let limits = field.GetCustomAttribute<WithinAttribute>() where limits != null select (field, limits)];
        if (Body == null)
            return;
        Kind = record.GetField(Body.GetCustomAttribute<BodyAttribute>()!.KindField);
        foreach (var member in Body.FieldType.GetFields().Where(member => member.IsDefined(typeof(CaseAttribute))))
            _members.Add(member.Name, member);
    }

    public static RecordShape Of(Type record) => Shapes.TryGetValue(record, out var shape) ? shape : Shapes[record] = new RecordShape(record);

    public FieldInfo? FindField(string name) => Fields.FirstOrDefault(field => field.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    public FieldInfo? FindMember(string name) => _members.GetValueOrDefault(name);

    public FieldInfo? FindMember(long kind) =>
        _members.Values.FirstOrDefault(member => member.GetCustomAttributes<CaseAttribute>().Any(given => Convert.ToInt64(given.Kind) == kind));

    /// <summary>Applies the <see cref="WithinAttribute"/> of all fields.</summary>
    public void CheckLimits(object record, int line)
    {
        foreach (var (field, limits) in _limited)
        {
            var value = field.GetValue(record);
            var isList = field.FieldType.IsAssignableTo(typeof(IList));
            if (limits.FindError(isList ? ((IList?)value)?.Count ?? 0 : Convert.ToInt64(value)) is { } error)
                throw new TableException(line, isList ? $"the list has {error} entries" : error).Inside(field.Name);
        }
    }

    public IEnumerable<string> Names => [.. Fields.Select(one => one.Name), .. _members.Keys];
}
