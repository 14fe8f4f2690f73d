namespace Generators.Records;

/// <summary>One field on the wire.</summary>
/// <param name="Type">The field's type; of a list or an array, its elements' type.</param>
/// <param name="Size">The number of bytes, if it is always the same.</param>
/// <param name="Creation">How an object of this type is made.</param>
/// <param name="Condition">The condition under which the field is present; empty for always.</param>
/// <param name="EndsWhen">The condition under which the record ends after this field; empty for never.</param>
/// <param name="Kind">The field that selects one of the cases.</param>
/// <param name="Cases">The members of a union.</param>
internal sealed record FieldModel(
    string Name,
    WireForm Form,
    string Type = "",
    int Size = 0,
    string Creation = "",
    string Condition = "",
    string EndsWhen = "",
    string Kind = "",
    EquatableArray<CaseModel> Cases = default);

/// <summary>A member of a union and the kinds that select it.</summary>
internal sealed record CaseModel(EquatableArray<string> Kinds, FieldModel Field);

/// <summary>How a field is written and read.</summary>
internal enum WireForm
{
    /// <summary>The codec knows the type.</summary>
    Packed,

    /// <summary>Like Packed, but must not be logged.</summary>
    Secret,

    /// <summary>A value that has the same bytes in memory.</summary>
    Fixed,

    /// <summary>A byte of which every value but zero is true.</summary>
    Bool,

    /// <summary>One byte.</summary>
    Enum,

    /// <summary>A struct that writes itself.</summary>
    Value,

    /// <summary>An object that writes itself.</summary>
    Record,

    /// <summary>A list of records.</summary>
    List,

    /// <summary>An array of records, whose count takes two bytes.</summary>
    Array,

    /// <summary>The holder of a union's members, of which one is there.</summary>
    Union,
}
