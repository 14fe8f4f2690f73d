using System.Collections;
using System.Reflection;
using brav.resource;
using Content.Skills;
using lumo.pyxo;

namespace Content.Tables;

/// <summary>Builds the records of one table from its source.</summary>
internal sealed class RecordMaker(Table table, TableSet tables, TextBook texts)
{
    private SourceRow _row = new(0, [], new SourceFields(0, []));

    public Packable Make(SourceRow row, SourceFields? columns, SourceFields? defaults)
    {
        _row = row;
        var record = Activator.CreateInstance(table.Record)!;
        var shape = RecordShape.Of(table.Record);
        var id = table.ReadId(row, tables);
        if (id != null)
            shape.Fields[0].SetValue(record, id);
        if (defaults != null)
            Fill(record, shape, defaults, []);
        Fill(record, shape, row.Fields, columns != null ? NamesOf(columns) : [.. shape.Fields.Skip(id != null ? 1 : 0).Select(field => field.Name)]);
        Complete(record, shape, row.Line);
        return (Packable)record;
    }

    private static List<string> NamesOf(SourceFields columns) =>
        [.. columns.Items.Select(item => ExpectWord(item.Value, "the name of a field").Text)];

    /// <param name="holder">The field that holds the record. Its attributes apply to the record's first field, unless that has its own.</param>
    public object Make(Type type, SourceFields source, FieldInfo? holder = null)
    {
        var record = Activator.CreateInstance(type)!;
        var shape = RecordShape.Of(type);
        Fill(record, shape, source, [.. shape.Fields.Select(field => field.Name)], holder);
        Complete(record, shape, source.Line);
        if ((ParameterRules.FindError(record) ?? tables.Scale.FindError(record)) is { } error)
            throw new TableException(source.Line, error);
        return record;
    }

    private void Fill(object record, RecordShape shape, SourceFields source, IReadOnlyList<string> columns, FieldInfo? holder = null)
    {
        if (source.RepeatedName is { } repeated)
            throw new TableException(source.Line, $"{repeated} is given twice");
        var column = 0;
        foreach (var (given, value) in source.Items)
        {
            if (given == null && column == columns.Count)
                throw new TableException(value.Line, $"there are more than {columns.Count} values without a name");
            var name = given ?? columns[column++];
            try
            {
                if (shape.FindField(name) is { } field)
                    field.SetValue(record, Read(value, field.FieldType, FindMarkers(field, shape, holder), record));
                else if (shape.FindMember(name) is { } member)
                    SetMember(record, shape, member, Read(value, member.FieldType, member, record));
                else
                    throw new TableException(value.Line, $"there is no such field; there are {string.Join(", ", shape.Names)}");
            }
            catch (TableException error)
            {
                throw error.Inside(name);
            }
        }
    }

    /// <summary>Returns the field whose attributes say what the value of <paramref name="field"/> may name.</summary>
    public static FieldInfo FindMarkers(FieldInfo field, RecordShape shape, FieldInfo? holder) =>
        holder != null && field == shape.Fields[0] && !Scalars.IsMarked(field) ? holder : field;

    /// <summary>Setting a union member also sets the kind, unless the current kind already selects that member.</summary>
    private static void SetMember(object record, RecordShape shape, FieldInfo member, object value)
    {
        var kinds = member.GetCustomAttributes<CaseAttribute>().Select(given => Convert.ToInt64(given.Kind)).ToList();
        var type = shape.Kind!.FieldType;
        if (!kinds.Contains(Convert.ToInt64(shape.Kind.GetValue(record))))
            shape.Kind.SetValue(record, type.IsEnum ? Enum.ToObject(type, kinds[0]) : Convert.ChangeType(kinds[0], type));
        member.SetValue(BodyOf(record, shape), value);
    }

    /// <summary>Whatever wasn't given becomes empty, as the game reads it.</summary>
    private static void Complete(object record, RecordShape shape, int line)
    {
        shape.CheckLimits(record, line);
        foreach (var field in shape.Fields)
            if (field.GetValue(record) == null)
                field.SetValue(record, CreateEmpty(field.FieldType, line));
        if (shape.Body == null || shape.FindMember(Convert.ToInt64(shape.Kind!.GetValue(record))) is not { } member)
            return;
        var body = BodyOf(record, shape);
        if (member.GetValue(body) == null)
            member.SetValue(body, CreateEmpty(member.FieldType, line));
    }

    private static object CreateEmpty(Type type, int line)
    {
        if (type == typeof(string))
            return "";
        var record = Activator.CreateInstance(type)!;
        if (record is not IList)
            Complete(record, RecordShape.Of(type), line);
        return record;
    }

    private static object BodyOf(object record, RecordShape shape)
    {
        if (shape.Body!.GetValue(record) is { } body)
            return body;
        body = Activator.CreateInstance(shape.Body.FieldType)!;
        shape.Body.SetValue(record, body);
        return body;
    }

    private object Read(SourceValue value, Type type, FieldInfo field, object record)
    {
        if (type.IsGenericType && type.IsAssignableTo(typeof(IList)))
        {
            var list = ReadList(value, type, field, record);
            return list.Count <= byte.MaxValue || type.GetGenericTypeDefinition() != typeof(List<>)
                ? list
                : throw new TableException(value.Line, $"the list has more than {byte.MaxValue} entries");
        }
        if (type == typeof(ProtoC.LangText))
            return texts.Refer(ExpectWord(value, "a text"), table, _row.Path);
        if (Scalars.IsScalar(type))
        {
            var word = ExpectWord(value, "a single value");
            if (field.IsDefined(typeof(TranslatedAttribute)))
                texts.ReferPlain(word, _row.Path);
            if (_row.Head.Contains(word.Text) && field.GetCustomAttributes<RowOfAttribute>().Any(mark => mark.Record == table.Record))
                throw new TableException(word.Line, "the row refers to itself");
            return Scalars.Read(word, type, field, record, tables);
        }
        // A record that is given by its first field alone needs no braces.
        return Make(type, value as SourceFields ?? new SourceFields(value.Line, [(null, value)]), field);
    }

    private static SourceWord ExpectWord(SourceValue value, string expected) =>
        value as SourceWord ?? throw new TableException(value.Line, $"expected {expected}");

    /// <summary>A list with a single entry needs no brackets.</summary>
    private IList ReadList(SourceValue value, Type type, FieldInfo field, object record)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        var entry = type.GenericTypeArguments[0];
        if (value is SourceFields entries && Scalars.FindEnum(field, typeof(IndexedByAttribute<>)) is { } index)
        {
            SourceValue empty = Scalars.IsScalar(entry) ? new SourceWord(entries.Line, "0") : new SourceFields(entries.Line, []);
            FillIndexed(list, entries, index, empty, one => Read(one, entry, field, record));
            if (index == typeof(ProtoC.BATTLE_ATTRIBUTE_TYPE))
                tables.Scale.Check(entries);
            return list;
        }
        foreach (var item in (value is SourceList items ? items.Items : [value]).SelectMany(item => Spread(item, entry)))
            list.Add(Read(item, entry, field, record));
        return list;
    }

    /// <summary>Expands an entry that gives a list for a scalar field into one entry for each value.</summary>
    private static IEnumerable<SourceValue> Spread(SourceValue value, Type entry)
    {
        if (value is not SourceFields fields || Scalars.IsScalar(entry))
            return [value];
        var shape = RecordShape.Of(entry);
        var column = 0;
        foreach (var (name, given) in fields.Items)
        {
            var field = name != null ? shape.FindField(name) : shape.Fields.ElementAtOrDefault(column++);
            if (field != null && Scalars.IsScalar(field.FieldType) && given is SourceList values)
                return values.Items.Select(one =>
                    fields with { Items = [.. fields.Items.Select(item => ReferenceEquals(item.Value, given) ? (name, one) : item)] });
        }
        return [value];
    }

    /// <summary>Fills a list that is indexed by an enum. An unnamed entry is the default for all other indices.</summary>
    private static void FillIndexed(IList list, SourceFields entries, Type index, SourceValue empty, Func<SourceValue, object> read)
    {
        var other = entries.Items.FirstOrDefault(item => item.Name == null).Value ?? empty;
        var count = Scalars.FindEnumerator(new SourceWord(entries.Line, "COUNT"), index);
        while (list.Count < count)
            list.Add(read(other));
        foreach (var (name, value) in entries.Items)
            if (name != null)
                list[(int)Scalars.FindEnumerator(new SourceWord(value.Line, name), index)] = read(value);
    }
}
