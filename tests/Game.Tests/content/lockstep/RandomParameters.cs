/*
 * Sets the public fields of a parameter record at random until ParameterRules finds no error in
 * it. fill repeats fillOnce, which goes through the fields by reflection; draw chooses a value by
 * the field's type and calls fill for nested records, so these pass the rules by themselves before
 * the outer record is checked. Attributes on a field can narrow its numbers to a template index, a
 * table row or a named value. Set callable before filling a record that has template indexes,
 * since drawNumber takes them from that range.
 */
using System.Collections;
using System.Reflection;
using brav.resource;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.skill.templates;
using Content.Skills;
using lumo.math;
using lumo.pyxo;

/// <summary>
/// Fills the parameters of a definition's templates: mostly with what the content build lets through and an author would
/// write, at times with nothing, an extreme number or a missing template.
/// </summary>
/// <param name="scripts">The scripts that the templates may start.</param>
public sealed class RandomParameters(Random random, string[] scripts)
{
    private const BindingFlags PARAMETERS = BindingFlags.Instance | BindingFlags.Public;

    private static readonly long[] ODD = [0, -1, byte.MaxValue, ParameterRules.MaxNumber, -ParameterRules.MaxNumber];
    private static readonly int[] USUAL = [1, 2, 3, 10, 60, 100, 500, 2000];
    private static readonly string[] TAGS = ["", "rage", "rage-3"];

    private const string MUSIC = "Sound/Env/bgm_01";

    private static readonly Dictionary<Type, Type> READERS = findReaders();

    /// <summary>The templates that the current one may call: those after it in the definition, which can't call it back.</summary>
    public Range callable { get; set; }

    /// <summary>
    /// Leaves fields that the type end declares as they are. A rejected record is filled again in
    /// place, so the loop lasts until a draw passes the rules.
    /// </summary>
    public void fill(object record, Type? end = null)
    {
        do
            fillOnce(record, end);
        while (ParameterRules.FindError(record) != null);
    }

    private void fillOnce(object record, Type? end)
    {
        FieldInfo[] fields = [.. record.GetType().GetFields(PARAMETERS).Where(field => !field.IsDefined(typeof(NotOnWireAttribute)))];
        foreach (FieldInfo field in fields.Where(field => field.DeclaringType != end))
        {
            // The field that holds a union's kind is left to fillUnion, which sets it together
            // with the matching member. Drawn by itself, it could name a member that wasn't
            // filled.
            if (field.GetCustomAttribute<BodyAttribute>() is { } union)
                fillUnion(record, field, record.GetType().GetField(union.KindField)!);
            else if (!fields.Any(other => other.GetCustomAttribute<BodyAttribute>()?.KindField == field.Name))
                field.SetValue(record, draw(field.FieldType, field, field.GetValue(record)));
        }
    }

    private void fillUnion(object record, FieldInfo bodyField, FieldInfo kind)
    {
        object body = bodyField.GetValue(record) ?? Activator.CreateInstance(bodyField.FieldType)!;
        bodyField.SetValue(record, body);
        FieldInfo[] members = [.. body.GetType().GetFields(PARAMETERS).Where(member => member.IsDefined(typeof(CaseAttribute)))];
        FieldInfo member = pick(members);
        long chosen = Convert.ToInt64(pick([.. member.GetCustomAttributes<CaseAttribute>()]).Kind);
        kind.SetValue(record, toType(chosen, kind.FieldType));
        member.SetValue(body, draw(member.FieldType, member, member.GetValue(body)));
    }

    private object? draw(Type type, FieldInfo field, object? current)
    {
        // Tested before the primitives, because bool is one too and would be drawn as a number.
        if (type == typeof(bool))
            return random.Next(2) == 0;
        if (type == typeof(string))
            return drawText(field);
        // The cast binds before the division, so VInt divides; an int division would turn 3 / 2
        // into 1.
        if (type == typeof(VInt))
            return (VInt)random.Next(-3, 4) / 2;
        if (type.IsEnum)
            return pick([.. Enum.GetValues(type).Cast<object>()]);
        if (type.IsPrimitive)
            return toType(drawNumber(field), type);
        if (type == typeof(Handle) || type == typeof(ProtoC.SkillUseContext))
            return current ?? Activator.CreateInstance(type);

        object record = current ?? Activator.CreateInstance(type)!;
        if (record is not IList list)
        {
            fill(record);
            return record;
        }
        list.Clear();
        // Makes 0 to 2 elements. They are drawn with the list's own field, so its attributes hold
        // for each element.
        for (int count = random.Next(3); count > 0; count--)
            list.Add(draw(type.GenericTypeArguments[0], field, current: null));
        return list;
    }

    private string drawText(FieldInfo field) =>
        field.DeclaringType == typeof(PlayBgm) ? MUSIC : drawText(field.Name);

    private string drawText(string field) =>
        scripts.Length > 0 && (field.Contains("template", StringComparison.OrdinalIgnoreCase) || field.Contains("combine", StringComparison.OrdinalIgnoreCase))
            ? pick(scripts)
            : field == "name" ? pick(TAGS) : "";

    private long drawNumber(FieldInfo field)
    {
        // One in eight is -1. Otherwise both ends of callable can come out, as Next excludes its
        // upper bound: 3..5 gives 3, 4 or 5. Just Value is read, so both ends must count from the
        // start.
        if (field.IsDefined(typeof(TemplateIndexAttribute)))
            return random.Next(8) == 0 ? -1 : random.Next(callable.Start.Value, callable.End.Value + 1);
        if (field.GetCustomAttribute<RowOfAttribute>() is { } reference)
            return random.Next(8) == 0 ? 0 : pickRow(reference.Record);
        if (field.GetCustomAttributes().FirstOrDefault(isNamed) is { } named)
            return Convert.ToInt64(pick([.. Enum.GetValues(named.GetType().GenericTypeArguments[0]).Cast<object>()]));
        // The number isn't fitted to the field here: toType cuts 2000 to 208 for a byte, and -1 to
        // 255.
        return random.Next(10) == 0 ? pick(ODD) : pick(USUAL);
    }

    /// <summary>
    /// The attribute's type argument can differ from field to field, so the open generic type is
    /// compared.
    /// </summary>
    private static bool isNamed(Attribute mark) =>
        mark.GetType().IsGenericType && mark.GetType().GetGenericTypeDefinition() == typeof(NamedByAttribute<>);

    private long pickRow(Type record)
    {
        // FlattenHierarchy lets the search find a static getInstance that the reader inherits from
        // a base class.
        object reader = READERS[record].GetMethod("getInstance", BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.Invoke(null, null)!;
        var rows = (IDictionary)reader.GetType().GetMethod("getAllItem")!.Invoke(reader, null)!;
        return rows.Count == 0 ? 0 : (uint)pick([.. rows.Keys.Cast<object>()]);
    }

    /// <summary>
    /// Maps a record type to its reader by walking up the base classes to DataReader_, whose second
    /// type argument is the record. SkillInfoEx is entered as SkillInfo. If several readers share a
    /// record, the first one found stays, since TryAdd ignores the others.
    /// </summary>
    private static Dictionary<Type, Type> findReaders()
    {
        Dictionary<Type, Type> readers = [];
        foreach (Type reader in typeof(SkillInfoEx).Assembly.GetTypes().Where(type => !type.IsAbstract))
            for (Type? type = reader.BaseType; type != null; type = type.BaseType)
                if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(DataReader_<,,>))
                    readers.TryAdd(type.GenericTypeArguments[1] == typeof(SkillInfoEx) ? typeof(ProtoC.SkillInfo) : type.GenericTypeArguments[1], reader);
        return readers;
    }

    /// <summary>Keeps the low bits of a number that is too large.</summary>
    private static object toType(long number, Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Byte => (byte)number,
        TypeCode.Int16 => (short)number,
        TypeCode.UInt16 => (ushort)number,
        TypeCode.Int32 => (int)number,
        TypeCode.UInt32 => (uint)number,
        _ => Convert.ChangeType(number, type),
    };

    private T pick<T>(T[] choices) => choices[random.Next(choices.Length)];
}
