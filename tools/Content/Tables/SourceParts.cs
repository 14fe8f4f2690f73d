namespace Content.Tables;

/// <summary>
/// Expands fields that are written once and used by several rows. "part NAME a b: ..." declares them, with "$a" and "$b"
/// in place of values; "@NAME={1 2}" inserts them among the fields of a row or a record, and "@NAME" a part without parameters.
/// </summary>
internal sealed class SourceParts
{
    private const string Keyword = "part";

    private readonly Dictionary<string, SourceRow> _parts = [];

    /// <summary>Remembers the parts among the rows and returns the other rows, expanded. A part must precede its uses.</summary>
    public List<SourceRow> Expand(IEnumerable<SourceRow> rows)
    {
        var expanded = new List<SourceRow>();
        foreach (var row in rows)
        {
            var plain = row with { Fields = Expand(row.Fields) };
            if (row.Head is not [Keyword, var name, ..])
                expanded.Add(plain);
            else if (!_parts.TryAdd($"@{name}", plain))
                throw new TableException(row.Line, $"the part {name} is declared twice");
        }
        return expanded;
    }

    private SourceValue Expand(SourceValue value) => value switch
    {
        SourceFields fields => Expand(fields),
        SourceList list => list with { Items = [.. list.Items.Select(Expand)] },
        _ => value,
    };

    private SourceFields Expand(SourceFields fields)
    {
        var items = new List<(string?, SourceValue)>();
        foreach (var (name, value) in fields.Items)
        {
            if (name == null && value is SourceWord word && _parts.TryGetValue(word.Text, out var part))
                items.AddRange(Apply(part, new SourceFields(word.Line, [])));
            else if (name != null && _parts.TryGetValue(name, out part))
                items.AddRange(Apply(part, Expand(value as SourceFields ?? new SourceFields(value.Line, [(null, value)]))));
            else if (name is ['@', ..])
                throw new TableException(value.Line, $"there is no part {name[1..]}");
            else
                items.Add((name, Expand(value)));
        }
        return fields with { Items = items };
    }

    private static IEnumerable<(string?, SourceValue)> Apply(SourceRow part, SourceFields call)
    {
        var parameters = part.Head[2..];
        if (parameters.Length != call.Items.Count)
            throw new TableException(call.Line, $"the part {part.Head[1]} takes {parameters.Length} values: {string.Join(' ', parameters)}");
        var arguments = parameters.Zip(call.Items).ToDictionary(pair => $"${pair.First}", pair => pair.Second.Value);
        return ((SourceFields)Substitute(part.Fields, arguments, call.Line)).Items;
    }

    /// <summary>The copy carries the line of the call, since the part may be declared in another file.</summary>
    private static SourceValue Substitute(SourceValue value, Dictionary<string, SourceValue> arguments, int line) => value switch
    {
        SourceFields fields => fields with { Line = line, Items = [.. fields.Items.Select(item => (item.Name, Substitute(item.Value, arguments, line)))] },
        SourceList list => new SourceList(line, [.. list.Items.Select(item => Substitute(item, arguments, line))]),
        _ => arguments.GetValueOrDefault(((SourceWord)value).Text) ?? value with { Line = line },
    };
}
