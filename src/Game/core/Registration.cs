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

    /// <summary>The static method that gives the object of a class; without one it's made with its constructor.</summary>
    public string? Factory { get; set; }

    /// <summary>Whether the order matters. If not, there is no list to keep and the table goes by name.</summary>
    public bool Ordered { get; set; } = true;
}

/// <summary>One marked class: what its marker says and how to get its object.</summary>
public readonly record struct Registration<TMarker, TBase>(TMarker marker, Func<TBase> create);
