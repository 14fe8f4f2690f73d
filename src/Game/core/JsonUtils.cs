using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace brav.utils;

/// <summary>
/// Writes the public fields of objects as JSON and reads them back, in two forms: a plain one with JSON's own values,
/// for the player's settings, and a typed one, with every value as text under the name of its class.
/// </summary>
public static partial class JsonUtils
{
    private const BindingFlags FIELDS = BindingFlags.Public | BindingFlags.Instance;

    /// <summary>Adds a member for each field. Null fields and empty lists are written as null.</summary>
    public static void dumpObject(object o, JsonObject target)
    {
        foreach (var field in fieldsOf(o.GetType()))
            target[field.Name] = dumpValue(field.GetValue(o));
    }

    /// <summary>Sets the fields that have a member. Others keep their values, and unknown members are skipped.</summary>
    public static void parseObject(object o, JsonObject source)
    {
        foreach (var (name, value) in source)
            if (o.GetType().GetField(name, FIELDS) is { } field)
                field.SetValue(o, parseValue(value, field.FieldType));
    }

    private static FieldInfo[] fieldsOf(Type type) => type.GetFields(FIELDS);

    private static JsonNode? dumpValue(object? value)
    {
        switch (value)
        {
            case null:
                return null;
            case string or IConvertible:
                return JsonSerializer.SerializeToNode(value);
            case IList list:
                return list.Count == 0 ? null : new JsonArray([.. list.Cast<object?>().Select(dumpValue)]);
            default:
                var o = new JsonObject();
                dumpObject(value, o);
                return o;
        }
    }

    private static object? parseValue(JsonNode? value, Type type)
    {
        switch (value)
        {
            case null:
                return type.IsValueType ? Activator.CreateInstance(type) : null;
            case JsonObject members:
                var o = Activator.CreateInstance(type)!;
                parseObject(o, members);
                return o;
            case JsonArray elements:
                var list = (IList)Activator.CreateInstance(type)!;
                foreach (var element in elements)
                    list.Add(parseValue(element, elementTypeOf(type)));
                return list;
            default:
                return parseScalar(value, type);
        }
    }

    private static object? parseScalar(JsonNode value, Type type) => value.GetValueKind() switch
    {
        JsonValueKind.String => value.GetValue<string>(),
        JsonValueKind.Number when type == typeof(int) => (int)value.GetValue<double>(),
        JsonValueKind.Number => Convert.ChangeType(value.GetValue<double>(), type, CultureInfo.InvariantCulture),
        _ => value.GetValue<bool>(),
    };

    private static Type elementTypeOf(Type list)
    {
        var type = list;
        while (!type!.IsGenericType || type.GetGenericTypeDefinition() != typeof(List<>))
            type = type.BaseType;
        return type.GetGenericArguments()[0];
    }
}
