namespace brav.resource;

/// <summary>The field holds an id of another table; 0 and -1 stand for none. For the tools that build and check tables.</summary>
public abstract class RowOfAttribute(Type record) : Attribute
{
    public Type Record => record;

    /// <summary>Another field of the record, and the value with which this one holds such an id; without them it always does.</summary>
    public string? When { get; init; }
    public object? Is { get; init; }
}

[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class RowOfAttribute<TRecord>() : RowOfAttribute(typeof(TRecord));

/// <summary>The field holds a value of an enumeration, whose names tables are written with.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NamedByAttribute<TEnum> : Attribute where TEnum : Enum;

/// <summary>The list has an entry for each value of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class IndexedByAttribute<TEnum> : Attribute where TEnum : Enum;

/// <summary>The field names an icon, or a sprite of an atlas.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SpriteNameAttribute : Attribute;

/// <summary>The game shows this plain text in the player's language, like a text of its code.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TranslatedAttribute : Attribute;

/// <summary>The game can't work with a number outside of these limits, or with a list of fewer or more entries.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WithinAttribute(int least, int most = int.MaxValue) : Attribute
{
    /// <summary>Returns what is wrong with a value, or null.</summary>
    public string? FindError(long value) =>
        value < least ? $"{value} instead of at least {least}" : value > most ? $"{value} instead of at most {most}" : null;
}
