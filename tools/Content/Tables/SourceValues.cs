namespace Content.Tables;

/// <summary>An unparsed value in a table's source.</summary>
internal abstract record SourceValue(int Line)
{
    /// <summary>All words in the value, at any depth.</summary>
    public abstract IEnumerable<SourceWord> Words { get; }
}

internal sealed record SourceWord(int Line, string Text) : SourceValue(Line)
{
    public override IEnumerable<SourceWord> Words => [this];
}

internal sealed record SourceList(int Line, IReadOnlyList<SourceValue> Items) : SourceValue(Line)
{
    public override IEnumerable<SourceWord> Words => Items.SelectMany(item => item.Words);
}

/// <summary>The fields of a record: by their names, or without one in the order of declaration.</summary>
internal sealed record SourceFields(int Line, IReadOnlyList<(string? Name, SourceValue Value)> Items) : SourceValue(Line)
{
    /// <summary>A name that the source itself gives twice, or null. Overriding a field of a part doesn't count.</summary>
    public string? RepeatedName { get; } = FindRepeated(Items);

    public override IEnumerable<SourceWord> Words => Items.SelectMany(item => item.Value.Words);

    private static string? FindRepeated(IReadOnlyList<(string? Name, SourceValue Value)> items)
    {
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, _) in items)
            if (name is not (null or ['@', ..]) && !names.Add(name))
                return name;
        return null;
    }
}

/// <param name="Head">The head before the colon: a number, a name, or both.</param>
internal sealed record SourceRow(int Line, string[] Head, SourceFields Fields)
{
    /// <summary>The file that the row is written in, for messages.</summary>
    public string Path { get; init; } = "";
}
