namespace brav.core;

/// <summary>
/// Makes an attribute a marker: the generator writes a table of the classes that carry it, <c>Registrations.LIST</c>,
/// in the order of registration/LIST.txt.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RegistrationMarker(string list, Type baseType) : Attribute
{
    public string List { get; } = list;

    public Type BaseType { get; } = baseType;

    /// <summary>The static method that returns a class's instance; without one its constructor is used.</summary>
    public string? Factory { get; set; }

    /// <summary>Whether the order matters. If not, no list is needed and the table is sorted by name.</summary>
    public bool Ordered { get; set; } = true;
}

/// <summary>One marked class: its attribute and its factory.</summary>
public readonly record struct Registration<TMarker, TBase>(TMarker marker, Func<TBase> create);
