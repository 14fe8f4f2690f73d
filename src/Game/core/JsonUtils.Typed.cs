/*
 * Converts objects to the typed JSON form and back by reflection over their public instance
 * fields. Writing goes from dumpObjectToJson through describe and describeValue, reading from
 * loadObject through loadObjectFromJson and loadValue, and both recurse into lists and nested
 * objects. A nested object is wrapped in an object whose single member is named after a class, and
 * reading creates that class. The cases of describeValue and loadValue mirror each other, so a
 * kind of value added to one needs its counterpart in the other.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.Graphics;

namespace brav.utils;

public static partial class JsonUtils
{
    /// <summary>Adds a member that describes an object; null adds nothing.</summary>
    /// <param name="plainLists">Integers in lists aren't quoted, and a list without elements is [] instead of null.</param>
    public static void dumpObjectToJson(string name, object? o, JsonObject target, bool plainLists = false)
    {
        if (o != null)
            target[name] = describe(o, plainLists);
    }

    public static T loadObject<T>(string text) => loadObject<T>((JsonObject)JsonText.parse(text)!);

    /// <summary>Reads the member that is named after the class.</summary>
    public static T loadObject<T>(JsonObject source)
    {
        // The flag ends here; a caller that needs to know about mismatches uses
        // loadObjectFromJson.
        var error = false;
        var name = typeof(T).FullName!;
        debuger.assert(source.TryGetPropertyValue(name, out var members), $"no member {name}");
        return (T)loadObjectFromJson(name, typeof(T), members, ref error);
    }

    /// <summary>Creates and fills an object of the named class, which must derive from the expected one; null leaves it unfilled.</summary>
    /// <param name="error">Set when the members and the fields don't match one to one.</param>
    public static object loadObjectFromJson(string name, Type expected, JsonNode? source, ref bool error)
    {
        // A bare full name is only found in the assembly that is asked, hence the second look-up
        // beside the expected class.
        var type = typeof(JsonUtils).Assembly.GetType(name) ?? expected.Assembly.GetType(name);
        if (type == null || !expected.IsAssignableFrom(type))
            throw new InvalidDataException($"{name} isn't a {expected}");

        var o = Activator.CreateInstance(type)!;
        if (source == null)
            return o;

        var members = source.AsObject();
        var fields = fieldsOf(type);
        // This catches surplus members and the loop catches missing ones. With fields a and b, the
        // members a and c pass the count, but b is then not found.
        error |= fields.Length < members.Count;
        foreach (var field in fields)
        {
            if (members.TryGetPropertyValue(field.Name, out var value))
                field.SetValue(o, loadValue(field.FieldType, value, ref error));
            else
                error = true;
        }
        return o;
    }

    /// <summary>An object that has no fields is null.</summary>
    private static JsonObject? describe(object o, bool plainLists)
    {
        // Reading turns the null back into an unfilled object, because the class name around it is
        // kept.
        var fields = fieldsOf(o.GetType());
        if (fields.Length == 0)
            return null;

        var members = new JsonObject();
        foreach (var field in fields)
            members[field.Name] = describeValue(field.GetValue(o), field.FieldType, plainLists);
        return members;
    }

    private static JsonArray? describeList(IList? list, bool plainLists)
    {
        // Both null and [] are read back as an empty list, so a null list doesn't survive the
        // round trip.
        if (!plainLists && list is null or { Count: 0 })
            return null;
        var elements = new JsonArray();
        // Elements must not be null, since their runtime class selects the form. With plainLists,
        // 1 and 2 become [1,2] instead of ["1","2"]; only int is unquoted, a long stays text.
        foreach (var element in list ?? Array.Empty<object>())
            elements.Add(plainLists && element is int number ? number : describeValue(element, element.GetType(), plainLists));
        return elements;
    }

    /// <summary>
    /// The list case goes by the declared type and comes before null, so that describeList decides
    /// how a null list looks. Strings, numbers, booleans and enums all take the IConvertible case.
    /// The last case names the declared type for a field, but the runtime class for a list element.
    /// </summary>
    private static JsonNode? describeValue(object? value, Type type, bool plainLists) => value switch
    {
        _ when typeof(IList).IsAssignableFrom(type) => describeList((IList?)value, plainLists),
        null => null,
        IConvertible scalar => scalar.ToString(CultureInfo.InvariantCulture),
        VInt v => describeRaw(v),
        VInt2 v => new JsonObject { ["x"] = describeRaw(v.x), ["y"] = describeRaw(v.y) },
        VInt3 v => new JsonObject { ["x"] = describeRaw(v.x), ["y"] = describeRaw(v.y), ["z"] = describeRaw(v.z) },
        Color c => new JsonObject { ["r"] = c.R, ["g"] = c.G, ["b"] = c.B, ["a"] = c.A },
        _ => new JsonObject { [type.FullName!] = describe(value, plainLists) },
    };

    private static JsonNode describeRaw(VInt value) => value.RawValue.ToString(CultureInfo.InvariantCulture);

    private static object? loadValue(Type type, JsonNode? value, ref bool error)
    {
        // Comes before the null check because a null list has to become an empty one.
        if (typeof(IList).IsAssignableFrom(type))
            return loadList(type, value, ref error);
        if (value == null)
            return type.IsValueType ? Activator.CreateInstance(type) : null;
        // Enums are IConvertible too, but Convert.ChangeType can't make one from text, so this
        // test must come first.
        if (type.IsEnum)
            return Enum.Parse(type, value.GetValue<string>());
        if (typeof(IConvertible).IsAssignableFrom(type))
            return Convert.ChangeType(textOf(value), type, CultureInfo.InvariantCulture);
        if (type == typeof(VInt))
            return loadRaw(value);
        if (type == typeof(VInt2))
            return new VInt2 { x = loadRaw(value["x"]), y = loadRaw(value["y"]) };
        if (type == typeof(VInt3))
            return new VInt3 { x = loadRaw(value["x"]), y = loadRaw(value["y"]), z = loadRaw(value["z"]) };
        if (type == typeof(Color))
            return new Color((float)value["r"]!, (float)value["g"]!, (float)value["b"]!, (float)value["a"]!);

        // Single throws unless there is exactly one member, the class name that describeValue
        // wrote.
        var (name, members) = value.AsObject().Single();
        return loadObjectFromJson(name, type, members, ref error);
    }

    private static IList loadList(Type type, JsonNode? elements, ref bool error)
    {
        // The list class needs a parameterless constructor and must be or derive from List<>,
        // where elementTypeOf finds the element type.
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var element in elements?.AsArray() ?? [])
            list.Add(loadValue(elementTypeOf(type), element, ref error));
        return list;
    }

    /// <summary>Numbers in lists may be unquoted.</summary>
    private static string textOf(JsonNode value) =>
        value.GetValueKind() == JsonValueKind.String ? value.GetValue<string>() : value.ToJsonString();

    /// <summary>
    /// Raw numbers are quoted even in plain lists, so an unquoted or missing one throws here.
    /// </summary>
    private static VInt loadRaw(JsonNode? value) =>
        VInt.FromRaw(long.Parse(value!.GetValue<string>(), CultureInfo.InvariantCulture));
}
