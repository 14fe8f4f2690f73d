using System.Collections;
using System.Globalization;
using System.Reflection;

namespace brav.vrk.battle.logic.record;

/// <summary>Lists saved state field by field, so that a difference between two copies of a battle can be named.</summary>
public sealed class StateListing
{
    private const int CONTEXT = 60;
    private const int EXCERPT = 120;

    private readonly Dictionary<string, string> m_values = [];

    /// <summary>Lists the records of a battle and of its units, skills and actions. What an <see cref="ISaveTail"/> writes isn't in them.</summary>
    public static StateListing of(Battle battle)
    {
        var listing = new StateListing();
        foreach (BattleUnit unit in battle.unitPool)
            listing.addOwner(nameOf(unit), unit);
        foreach (Skill skill in battle.skillPool)
            listing.addFields($"skill {skill.handle} {skill.getInfo()?.getFileName()}", skill);
        foreach (BattleAction action in battle.actionPool)
            listing.addFields($"action {action.handle} ({(UNIT_ACTION_TYPE)action.type})", action);
        listing.addOwner("battle", battle);
        return listing;
    }

    public static string nameOf(BattleUnit unit) => $"unit {unit.handle} ({(UNIT_TYPE)unit.type} {unit.id})";

    /// <summary>Reads the lines of <see cref="write"/>.</summary>
    public static StateListing read(IEnumerable<string> lines)
    {
        var listing = new StateListing();
        foreach (string line in lines)
            listing.m_values[line[..line.IndexOf('\t')]] = line[(line.IndexOf('\t') + 1)..];
        return listing;
    }

    /// <summary>Returns a line for each field.</summary>
    public IEnumerable<string> write() => m_values.Select(static field => $"{field.Key}\t{field.Value}");

    public void add(string name, object? value)
    {
        switch (value)
        {
            // Controls are listed with their owner, and an absent list is written like an empty one.
            case null or AbstractControl or SaveTail:
                break;
            case Packable record when wireFieldsOf(record).Any():
                addFields(name, record);
                break;
            case Packable record:
                m_values[name] = record is ValueType ? asLine($"{record} ({writeBytes(record)})") : writeBytes(record);
                break;
            case not string when itemsOf(value) is { } items:
                addItems(name, items);
                break;
            default:
                m_values[name] = asLine($"{value}");
                break;
        }
    }

    /// <summary>Adds what a record has on the wire.</summary>
    public void addFields(string name, Packable record)
    {
        foreach (FieldInfo field in wireFieldsOf(record).Where(field => isPresent(field, record)))
        {
            object? value = field.GetValue(record);
            if (field.GetCustomAttribute<BodyAttribute>() is { } body)
                addMember(name, value, readNumber(record, body.KindField));
            else
                add($"{name}.{field.Name}", value);
        }
    }

    /// <summary>Describes each difference from another listing.</summary>
    public IEnumerable<string> compare(StateListing expected) =>
        from name in expected.m_values.Keys.Union(m_values.Keys)
        let found = m_values.GetValueOrDefault(name, "")
        let wanted = expected.m_values.GetValueOrDefault(name, "")
        where found != wanted
        let start = Math.Max(0, found.AsSpan().CommonPrefixLength(wanted) - CONTEXT)
        select $"{name}: {excerpt(found, start)} instead of {excerpt(wanted, start)}";

    private static string asLine(string value) => value.ReplaceLineEndings(" ");

    private static string excerpt(string value, int start) => value == "" ? "nothing" : value[start..Math.Min(value.Length, start + EXCERPT)];

    private void addOwner(string name, ControlOwner owner)
    {
        foreach (AbstractControl? control in owner.controls)
            if (control is Packable record)
                addFields($"{name} {control.GetType().Name}", record);
        addFields(name, (Packable)owner);
    }

    private void addMember(string name, object? body, long kind)
    {
        FieldInfo? member = body?.GetType().GetFields()
            .FirstOrDefault(member => member.GetCustomAttributes<CaseAttribute>().Any(selected => toNumber(selected.Kind) == kind));
        if (member != null)
            add($"{name}.{member.Name}", member.GetValue(body));
    }

    private void addItems(string name, IEnumerable items)
    {
        var index = 0;
        foreach (object? item in items)
            add($"{name}[{index++}]", item);
    }

    private static IEnumerable? itemsOf(object value) =>
        value as IEnumerable ?? value.GetType().GetMethod(nameof(Pool<object>.present))?.Invoke(value, null) as IEnumerable;

    /// <summary>Returns the fields of the base classes first, as they are written.</summary>
    private static IEnumerable<FieldInfo> wireFieldsOf(Packable record)
    {
        IEnumerable<FieldInfo> fields = [];
        for (Type? type = record.GetType(); type != null; type = type.BaseType)
            if (type.GetCustomAttribute<WireFieldsAttribute>(inherit: false) is { } own)
                fields = own.Names.Select(type.GetField).OfType<FieldInfo>().Concat(fields);
        return fields;
    }

    private static bool isPresent(FieldInfo field, Packable record) =>
        (field.GetCustomAttribute<OnlyWhenAttribute>() is not { } when || readNumber(record, when.Field) == toNumber(when.Value))
        && (field.GetCustomAttribute<OnlyUnlessAttribute>() is not { } unless || readNumber(record, unless.Field) != toNumber(unless.Value));

    private static long readNumber(Packable record, string field) => toNumber(record.GetType().GetField(field)!.GetValue(record)!);

    private static long toNumber(object value) => Convert.ToInt64(value, CultureInfo.InvariantCulture);

    private static string writeBytes(Packable record)
    {
        var message = new StreamMessage();
        record.dump(message);
        return Convert.ToHexString(message.getCacheData(out int start).AsSpan(start, message.getSize()));
    }
}
