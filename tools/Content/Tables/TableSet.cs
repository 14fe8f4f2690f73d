using brav.resource;
using brav.vrk.battle.logic.skill;

namespace Content.Tables;

/// <summary>All tables that the game reads, and their sources.</summary>
internal sealed class TableSet
{
    private readonly Dictionary<Type, Table> _tables = [];

    public TableSet() => (Scale, Descriptions) = (new AttributeScale(this), new RewardDescriptions(this));

    public AttributeScale Scale { get; }

    public RewardDescriptions Descriptions { get; }

    public IEnumerable<Table> Tables => _tables.Values;

    /// <summary>Null if they aren't checked.</summary>
    public SpriteNames? Sprites { get; init; }

    public void Add(Table table) => _tables.Add(table.Record, table);

    public Table Find(Type record) =>
        _tables.TryGetValue(record, out var table) ? table : new Table(record, typeof(uint));

    public Table? Find(string name) => _tables.Values.FirstOrDefault(table => table.Name == name);

    /// <summary>Returns a table's rows except faulty ones, which are reported when the table itself is built.</summary>
    public IEnumerable<object> Read(Table table)
    {
        var maker = new RecordMaker(table, this, new TextBook());
        return table.Rows().Select(row => TryMake(maker, row)).OfType<object>();
    }

    private static object? TryMake(RecordMaker maker, (SourceRow Row, SourceFields? Columns, SourceFields? Defaults) source)
    {
        try
        {
            return maker.Make(source.Row, source.Columns, source.Defaults);
        }
        catch (TableException)
        {
            return null;
        }
    }

    /// <summary>The record of each table's rows and the width of its keys, by the table's name.</summary>
    public static IReadOnlyDictionary<string, (Type Record, Type Key)> Catalogue { get; } =
        (from reader in typeof(ProtoC).Assembly.GetTypes()
         where !reader.IsAbstract
         let table = FindTable(reader)
         where table != null
         let record = table.GenericTypeArguments[1]
         select (Record: record == typeof(SkillInfoEx) ? typeof(ProtoC.SkillInfo) : record, Key: table.GenericTypeArguments[2]))
        .DistinctBy(table => table.Record).ToDictionary(table => table.Record.Name);

    private static Type? FindTable(Type? type)
    {
        while (type != null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(DataReader_<,,>)))
            type = type.BaseType;
        return type;
    }
}
