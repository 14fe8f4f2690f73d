using Content.Steps;
using lumo.pyxo;

namespace Content.Tables;

/// <summary>Builds the binary tables from their sources.</summary>
/// <param name="sprites">What icons may be named. Null doesn't check them.</param>
internal sealed class TableWriter(Action<string> report, SpriteNames? sprites = null)
{
    private readonly TextBook _texts = new();
    private readonly RelationRules _relations = new();
    private readonly StreamMessage _rows = new(1);
    private readonly StreamMessage _row = new(1);

    public TableSet Tables { get; } = new() { Sprites = sprites };
    public bool HasErrors { get; private set; }

    /// <param name="path">The file's name up to its first dot is the table's: ItemInfo.txt and ItemInfo.guild.txt are one table.</param>
    public void AddSource(string path, string text)
    {
        if (!TableSet.Catalogue.TryGetValue(Path.GetFileName(path).Split('.')[0], out var kind))
        {
            Report(path, "", new TableException(1, "the game has no such table"));
            return;
        }
        if (Tables.Find(kind.Record.Name) is not { } table)
            Tables.Add(table = new Table(kind.Record, kind.Key));
        try
        {
            table.AddFile(path, new SourceText(text).ReadRows());
        }
        catch (TableException error)
        {
            Report(path, "", error);
        }
    }

    /// <summary>Returns the content of each table by its name.</summary>
    public IEnumerable<(string Name, byte[] Content)> Write()
    {
        foreach (var table in Tables.Tables.Where(table => table.Record != typeof(ProtoC.LangInfo)))
            yield return (table.Name, WriteRows(table));
        foreach (var (row, error) in _relations.FindErrors())
            Report(row.Path, string.Join(' ', row.Head), new TableException(row.Line, error));
        yield return (nameof(ProtoC.LangInfo), WriteTexts());
    }

    private byte[] WriteRows(Table table)
    {
        Begin();
        var maker = new RecordMaker(table, Tables, _texts);
        var taken = new HashSet<uint>();
        foreach (var (row, columns, defaults) in table.Rows())
            Try(row, () =>
            {
                _row.reset();
                var record = maker.Make(row, columns, defaults);
                RowRules.Check(record, row.Line);
                Tables.Descriptions.Complete(record);
                _row.pack(record);
                var content = _row.getCacheData(out _).AsSpan(0, _row.getSize());
                if (!taken.Add(table.KeyOf(content)))
                    throw new TableException(row.Line, "an earlier row has the same key");
                _relations.Add(row, record);
                _rows.writeData(content);
            });
        if (!HasErrors && !table.Rows().Any())
            Report($"{TableStep.Folder}{table.Name}.txt", "", new TableException(1, "the game can't read a table without rows"));
        return _rows.copyData();
    }

    /// <summary>Runs last, when all texts are known.</summary>
    private byte[] WriteTexts()
    {
        var table = Tables.Find(typeof(ProtoC.LangInfo));
        foreach (var (row, _, _) in table.Rows())
            Try(row, () => _texts.AddSheet(row));
        foreach (var (path, error) in _texts.Complete())
            Report(path, "", error);
        Begin();
        foreach (var sheet in _texts.ToRows())
            _rows.pack(sheet);
        return _rows.copyData();
    }

    /// <summary>The game skips a table's first four bytes.</summary>
    private void Begin()
    {
        _rows.reset();
        _rows.pack(0u);
    }

    private void Try(SourceRow row, Action write)
    {
        try
        {
            write();
        }
        catch (TableException error)
        {
            Report(row.Path, string.Join(' ', row.Head), error);
        }
    }

    private void Report(string path, string row, TableException error)
    {
        HasErrors = true;
        var place = string.Join(", ", new[] { row, error.Field }.Where(part => part.Length > 0));
        report($"{path}:{error.Line}: {place}{(place.Length > 0 ? ": " : "")}{error.Message}");
    }
}
