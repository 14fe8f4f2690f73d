namespace Generators.Records;

/// <summary>All that the source of one record depends on; two equal models give the same source.</summary>
internal sealed record RecordModel(
    string Namespace,
    EquatableArray<string> Holders,
    string Keyword,
    string Name,
    int? MessageId,
    Inheritance Inheritance,
    Members Written,
    EquatableArray<FieldModel> Fields)
{
    public bool IsStruct => Keyword == "struct";

    public string FullName => string.Join(".", new[] { Namespace }.Concat(Holders.Select(h => h.Split(' ').Last())).Append(Name).Where(part => part != ""));
}

/// <summary>What a record's base class does about writing and reading.</summary>
internal enum Inheritance
{
    /// <summary>Nothing: this record's methods are the first.</summary>
    None,

    /// <summary>It declares the methods without a body.</summary>
    Abstract,

    /// <summary>It has fields of its own, which come first.</summary>
    Fields,

    /// <summary>None, and none can follow: a struct or a sealed class.</summary>
    Final,
}

/// <summary>The members that a record writes by hand, or that it can't have.</summary>
[Flags]
internal enum Members
{
    None = 0,
    Dump = 1,
    Load = 2,
    Create = 4,
    CreateList = 8,
    CreatePool = 16,
    CreatePyxoArray = 32,
    Factories = Create | CreateList | CreatePool | CreatePyxoArray,
}

/// <summary>One field on the wire.</summary>
/// <param name="Condition">When the field is there, or empty for always.</param>
/// <param name="EndsWhen">When the record ends behind this field, or empty for never.</param>
/// <param name="Type">The type's name if the field is the holder of a union's members.</param>
/// <param name="Members">The members of a union, each with its condition.</param>
internal sealed record FieldModel(
    string Name,
    string Condition,
    string EndsWhen,
    string Type,
    EquatableArray<FieldModel> Members);
