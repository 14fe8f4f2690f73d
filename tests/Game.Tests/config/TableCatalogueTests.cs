using System.Collections;
using System.Reflection;
using brav.resource;
using brav.vrk.battle.logic.skill;
using lumo.pyxo;

namespace Game.Tests.config;

public class TableCatalogueTests : TableFixture
{
    /// <summary>Every table of the game: its reader and the record of its rows.</summary>
    internal static readonly (Type reader, Type record)[] Tables =
    [
        .. from type in typeof(ProtoC).Assembly.GetTypes()
           let table = type.IsAbstract ? null : FindBase(type, typeof(DataReader_<,,>))
           where table != null
           let record = table.GenericTypeArguments[1]
           select (type, record == typeof(SkillInfoEx) ? typeof(ProtoC.SkillInfo) : record),
    ];

    [Fact]
    public void Every_table_reads_back_a_row_of_its_record_type()
    {
        Assert.NotEmpty(Tables);
        var rows = Tables.Select(table => table.record).Distinct().ToDictionary(record => record, CreateContent);
        foreach (var (record, content) in rows)
            PutContent(record.Name, content);

        foreach (var (reader, record) in Tables)
            Assert.Equal(rows[record], Content(Read(reader).Values.Cast<Packable>().Single()));
    }

    /// <summary>All rows of a reader's table.</summary>
    internal static IDictionary Read(Type reader)
    {
        var instance = reader.GetMethod("getInstance", BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.Invoke(null, null);
        return (IDictionary)reader.GetMethod("getAllItem")!.Invoke(instance, null)!;
    }

    private static byte[] CreateContent(Type record) => Content((Packable)Create(record));

    private static Type? FindBase(Type? type, Type definition)
    {
        while (type != null && !(type.IsGenericType && type.GetGenericTypeDefinition() == definition))
            type = type.BaseType;
        return type;
    }

    private static int s_number;

    /// <summary>Fills every field: lists get four elements, and unions their first case.</summary>
    private static object Fill(object record)
    {
        foreach (var field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            if (field.GetCustomAttribute<BodyAttribute>() is not { } body)
            {
                field.SetValue(record, Create(field.FieldType));
                continue;
            }
            var member = field.FieldType.GetFields().First(member => member.IsDefined(typeof(CaseAttribute)));
            var kind = record.GetType().GetField(body.KindField)!;
            kind.SetValue(record, Convert.ChangeType(member.GetCustomAttributes<CaseAttribute>().First().Kind, kind.FieldType));
            member.SetValue(field.GetValue(record), Create(member.FieldType));
        }
        return record;
    }

    private static object Create(Type type)
    {
        if (type == typeof(string))
            return "1";
        if (type == typeof(UTF8String))
            return new UTF8String("1");
        if (type.IsPrimitive)
            return Convert.ChangeType(s_number++ % 100, type);
        var created = Activator.CreateInstance(type)!;
        if (created is not IList list)
            return Fill(created);
        for (var i = 0; i < 4; i++)
            list.Add(Create(type.GenericTypeArguments[0]));
        return list;
    }
}
