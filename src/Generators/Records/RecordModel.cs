namespace Generators.Records;

/// <summary>All that the source of one record depends on; two equal models give the same source.</summary>
/// <param name="Holders">The types around the record, outermost first, each as its declaration reads.</param>
/// <param name="Id">The identifier of a message, or null.</param>
internal sealed record RecordModel(
    string Namespace,
    EquatableArray<string> Holders,
    string Keyword,
    string Name,
    int? Id,
    Inheritance Inheritance,
    Members Written,
    EquatableArray<FieldModel> Fields)
{
    /// <summary>Its name with those of its holders, as it is written in source.</summary>
    public string FullName => string.Join(".", Holders
        .Select(holder => holder.Substring(holder.LastIndexOf(' ') + 1))
        .Prepend(Namespace)
        .Append(Name)
        .Where(part => part != ""));

    /// <summary>The classes that reading this record may create.</summary>
    public IEnumerable<string> Parts => Fields
        .SelectMany(part => part.Cases.Select(member => member.Field).Append(part))
        .Where(part => part.Form is WireForm.Record or WireForm.List or WireForm.Array or WireForm.Packed)
        .Select(part => part.Type);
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

    /// <summary>Nothing, and no class derives from this record: a struct or a sealed class.</summary>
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
