using System.Reflection;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Content.Tables;

/// <summary>One configuration table: its record type and its source rows.</summary>
internal sealed partial class Table(Type type, Type key)
{
    private const string ColumnsHead = "columns";
    private const string DefaultsHead = "defaults";

    private readonly List<List<SourceRow>> _files = [];
    private readonly Dictionary<string, long> _idsByName = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<long> _ids = [];
    private bool _hasIds;

    public string Name => type.Name;
    public Type Record => type;

    /// <summary>The row's id, which is its first field. Null for tables without ids.</summary>
    private FieldInfo? IdField { get; } = type.GetField("id");

    public void AddFile(string path, IEnumerable<SourceRow> rows) => _files.Add([.. rows.Select(row => row with { Path = path })]);

    /// <summary>The rows of all files, each with the last columns and defaults that precede it in its file.</summary>
    public IEnumerable<(SourceRow Row, SourceFields? Columns, SourceFields? Defaults)> Rows() => _files.SelectMany(RowsOf);

    private static IEnumerable<(SourceRow Row, SourceFields? Columns, SourceFields? Defaults)> RowsOf(List<SourceRow> source)
    {
        SourceFields? columns = null, defaults = null;
        foreach (var row in source)
        {
            if (row.Head is [ColumnsHead])
                columns = row.Fields;
            else if (row.Head is [DefaultsHead])
                defaults = row.Fields;
            else
                foreach (var head in Spread(row.Head))
                    yield return (row with { Head = head }, columns, defaults);
        }
    }

    /// <summary>"1..10" is a row for each number, "0..100+20" for every twentieth.</summary>
    private static IEnumerable<string[]> Spread(string[] head)
    {
        if (head is not [var range] || Range().Match(range) is not { Success: true } match)
            return [head];
        var step = match.Groups[3].Success ? long.Parse(match.Groups[3].Value) : 1;
        return Enumerable.Sequence(long.Parse(match.Groups[1].Value), long.Parse(match.Groups[2].Value), step)
            .Select(number => new[] { number.ToString() });
    }

    [GeneratedRegex(@"^(\d+)\.\.(\d+)(?:\+(\d+))?$")]
    private static partial Regex Range();

    /// <summary>Resolves a reference to a row.</summary>
    /// <param name="canBeNone">Whether 0 and -1 mean none. A list that refers to nothing is empty instead.</param>
    public long FindId(SourceWord word, TableSet tables, bool canBeNone = true)
    {
        NumberRows(tables);
        if (_idsByName.TryGetValue(word.Text, out var id))
            return id;
        if (!long.TryParse(word.Text, out id))
            throw new TableException(word.Line, $"{Name} has no row {word.Text}");
        return _ids.Contains(id) || (canBeNone && id is 0 or -1) ? id : throw new TableException(word.Line, $"{Name} has no row {id}");
    }

    /// <summary>Parses the id in a row's head.</summary>
    public object? ReadId(SourceRow row, TableSet tables)
    {
        if (IdField == null)
            return null;
        var word = new SourceWord(row.Line, row.Head is [var first, ..] ? first : "");
        return Scalars.IsNumber(word.Text) || Scalars.IsMarked(IdField)
            ? Scalars.Read(word, IdField.FieldType, IdField, record: null, tables)
            : throw new TableException(row.Line, "the row needs a number before its name");
    }

    /// <summary>Returns the key that the game uses for a serialised row: its first bytes.</summary>
    public uint KeyOf(ReadOnlySpan<byte> row)
    {
        Span<byte> bytes = stackalloc byte[sizeof(uint)];
        bytes.Clear();
        row[..Math.Min(row.Length, Marshal.SizeOf(key))].CopyTo(bytes);
        return BitConverter.ToUInt32(bytes);
    }

    private void NumberRows(TableSet tables)
    {
        if (_hasIds)
            return;
        _hasIds = true;
        foreach (var (row, _, _) in Rows())
        {
            long id;
            try
            {
                id = Convert.ToInt64(ReadId(row, tables));
            }
            catch (TableException)
            {
                continue; // reported when the row itself is built
            }
            _ids.Add(id);
            foreach (var name in row.Head.Where(name => !Scalars.IsNumber(name)))
                _idsByName.TryAdd(name, id);
        }
    }
}
