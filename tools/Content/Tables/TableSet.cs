using brav.resource;
using brav.vrk.battle.logic.skill;

namespace Content.Tables;

/// <summary>All tables that the game reads, and their sources.</summary>
internal sealed class TableSet
{
    private readonly Dictionary<Type, Table> _tables = [];

    public IEnumerable<Table> Tables => _tables.Values;

    public void Add(Table table) => _tables.Add(table.Record, table);

    public Table Find(Type record) =>
        _tables.TryGetValue(record, out var table) ? table : new Table(record, typeof(uint));

    public Table? Find(string name) => _tables.Values.FirstOrDefault(table => table.Name == name);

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
