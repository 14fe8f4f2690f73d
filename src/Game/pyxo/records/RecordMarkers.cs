namespace lumo.pyxo;

/// <summary>A protocol message: a record with an identifier on the wire.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MessageAttribute(ushort id) : Attribute
{
    public ushort Id { get; } = id;
}

/// <summary>
/// A message that not every server knows. The client sends it only to a server that has announced such messages.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ExtensionAttribute : Attribute;

/// <summary>A record that is not a message: a table row, a part of a message or of a save.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class RecordAttribute : Attribute;

/// <summary>A field that stays local: neither written nor read.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotOnWireAttribute : Attribute;

/// <summary>A password or token: a text that is on the wire but must not be kept in logs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SecretAttribute : Attribute;

/// <summary>The record ends after this field unless it holds the given value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EndsUnlessAttribute(object value) : Attribute
{
    public object Value { get; } = value;
}

/// <summary>This one field is absent while the named earlier field holds the given value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OnlyUnlessAttribute(string field, object value) : Attribute
{
    public string Field { get; } = field;
    public object Value { get; } = value;
}

/// <summary>This one field is present only while the named earlier field holds the given value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OnlyWhenAttribute(string field, object value) : Attribute
{
    public string Field { get; } = field;
    public object Value { get; } = value;
}

/// <summary>The body of a tagged union: of its members, only the one that the kind field selects is on the wire.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BodyAttribute(string kindField) : Attribute
{
    public string KindField { get; } = kindField;
}

/// <summary>A member of a union's body, and the kind that selects it.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class CaseAttribute(object kind) : Attribute
{
    public object Kind { get; } = kind;
}

/// <summary>A blittable value and its size: its bytes in memory are its bytes on the wire.</summary>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class SameInMemoryAttribute(int size) : Attribute
{
    public int Size { get; } = size;
}

/// <summary>The names of a record's own fields on the wire, in order. The generator adds it to every record.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class WireFieldsAttribute(params string[] names) : Attribute
{
    public IReadOnlyList<string> Names { get; } = names;
}
