using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using brav.resource;
using lumo.math;
using lumo.pyxo;

namespace Content.Tables;

/// <summary>Numbers, names that stand for numbers, and plain texts.</summary>
internal static partial class Scalars
{
    private const int MaxListedNames = 40;

    public static bool IsScalar(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(UTF8String) || type == typeof(VInt);

    public static bool IsNumber(string text) =>
        BigInteger.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    /// <summary>Whether the field accepts enum or row names in place of numbers.</summary>
    public static bool IsMarked(FieldInfo field) => FindEnum(field, typeof(NamedByAttribute<>)) != null || field.IsDefined(typeof(RowOfAttribute));

    /// <param name="field">The field that gets the value, or a list of such values.</param>
    /// <param name="record">The record that is being filled, whose other fields conditional attributes read. Null for an id.</param>
    public static object Read(SourceWord word, Type type, FieldInfo field, object? record, TableSet tables)
    {
        if (type == typeof(string))
            return ToCodecText(field.IsDefined(typeof(SpriteNameAttribute)) ? ReadSprite(word, tables) : Expand(word, tables));
        if (type == typeof(UTF8String))
            return new UTF8String(Expand(word, tables));
        if (type == typeof(VInt))
            return ReadFraction(word);
        if (type.IsEnum)
            return Enum.ToObject(type, FindRead(word, type, field));
        if (type == typeof(bool))
            return ReadBool(word);
        if (word.Text.StartsWith('@'))
            word = word with { Text = Expand(word, tables) };
        if (FindEnum(field, typeof(NamedByAttribute<>)) is { } names && !IsNumber(word.Text))
            return Fit(word, FindRead(word, names, field), type);
        var marks = field.GetCustomAttributes<RowOfAttribute>().ToList();
        if (marks.Find(mark => Applies(mark, record)) is { } mark)
            return Fit(word, tables.Find(mark.Record).FindId(word, tables, canBeNone: !field.FieldType.IsAssignableTo(typeof(IList))), type);
        if (IsNumber(word.Text))
            return Fit(word, BigInteger.Parse(word.Text, CultureInfo.InvariantCulture), type);
        throw new TableException(word.Line, marks is [{ When: { } kind }, ..]
            ? $"\"{word.Text}\" is a name, but {kind} is not {string.Join(" or ", marks.Select(mark => mark.Is))}"
            : $"expected a number instead of \"{word.Text}\"");
    }

    private static string ReadSprite(SourceWord word, TableSet tables) =>
        word.Text.Length == 0 || tables.Sprites?.Contains(word.Text) != false
            ? word.Text
            : throw new TableException(word.Line, $"there is no icon or sprite {word.Text}");

    /// <summary>Expands escapes: "\n" is a line break, "@ItemInfo/gold" the number of that row.</summary>
    private static string Expand(SourceWord word, TableSet tables) =>
        RowInText().Replace(word.Text.Replace("\\n", "\n"), match =>
            (tables.Find(match.Groups[1].Value) ?? throw new TableException(word.Line, $"there is no table {match.Groups[1].Value}"))
            .FindId(word with { Text = match.Groups[2].Value }, tables).ToString());

    [GeneratedRegex(@"@(\w+)/(\w+)")]
    private static partial Regex RowInText();

    /// <summary>The codec writes the low byte of each character of a text, and reads UTF-8.</summary>
    public static string ToCodecText(string text) => Encoding.Latin1.GetString(Encoding.UTF8.GetBytes(text));

    /// <summary>Returns the enum type of a generic attribute on the field, or null.</summary>
    public static Type? FindEnum(FieldInfo field, Type mark) =>
        field.GetCustomAttributes().Select(attribute => attribute.GetType())
            .FirstOrDefault(type => type.IsGenericType && type.GetGenericTypeDefinition() == mark)?.GenericTypeArguments[0];

    private static bool Applies(RowOfAttribute mark, object? record) =>
        mark.When == null
        || (record != null && Convert.ToInt64(record.GetType().GetField(mark.When)!.GetValue(record)) == Convert.ToInt64(mark.Is));

    private static VInt ReadFraction(SourceWord word) =>
        decimal.TryParse(word.Text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number)
            ? (VInt)number
            : throw new TableException(word.Line, $"expected a number instead of \"{word.Text}\"");

    private static bool ReadBool(SourceWord word) => word.Text switch
    {
        "true" or "1" => true,
        "false" or "0" => false,
        _ => throw new TableException(word.Line, $"expected true or false instead of \"{word.Text}\""),
    };

    /// <summary>Also refuses attributes that no code reads, except in the table that names those of saved items.</summary>
    private static long FindRead(SourceWord word, Type names, FieldInfo field)
    {
        var member = FindEnumerator(word, names);
        if (names == typeof(ProtoC.BATTLE_ATTRIBUTE_TYPE) && field.DeclaringType != typeof(ProtoC.AttributeSortInfo)
            && ProtoC.UnreadAttribute.Marks((ProtoC.BATTLE_ATTRIBUTE_TYPE)member))
            throw new TableException(word.Line, $"no code reads {word.Text}, so it would do nothing");
        return member;
    }

    /// <summary>Finds an enum member by its name, with or without the prefix that all members share.</summary>
    public static long FindEnumerator(SourceWord word, Type type)
    {
        var names = Enum.GetNames(type);
        var name = names.FirstOrDefault(name => name.Equals(word.Text, StringComparison.OrdinalIgnoreCase))
            ?? names.FirstOrDefault(name => name[(name.IndexOf('_') + 1)..].Equals(word.Text, StringComparison.OrdinalIgnoreCase));
        if (name != null)
            return Convert.ToInt64(Enum.Parse(type, name));
        var choices = names.Length <= MaxListedNames ? $": {string.Join(", ", names)}" : "";
        throw new TableException(word.Line, $"\"{word.Text}\" is not a member of {type.Name}{choices}");
    }

    private static object Fit(SourceWord word, BigInteger number, Type type)
    {
        var lowest = (IConvertible)type.GetField(nameof(int.MinValue))!.GetValue(null)!;
        var highest = (IConvertible)type.GetField(nameof(int.MaxValue))!.GetValue(null)!;
        if (number < lowest.ToInt64(null) || number > highest.ToUInt64(null))
            throw new TableException(word.Line, $"{word.Text} is not between {lowest} and {highest}");
        return number.Sign < 0 ? Convert.ChangeType((long)number, type) : Convert.ChangeType((ulong)number, type);
    }
}
