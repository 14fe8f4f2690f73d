namespace Engine;

/// <summary>
/// Marks a field or property of a component that templates set and clones copy. Its class must be partial.
/// Numbers, texts, enums, vectors, colours, curves, nodes, components, assets, and arrays and lists of these can be stored.
/// On a class: the component's keyword in templates, if it differs from the class name.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class, Inherited = false)]
public sealed class StoredAttribute(string name = "") : Attribute
{
    /// <summary>The name in templates, ignoring case; the member's own name if empty.</summary>
    public string Name { get; } = name;

    /// <summary>The field that is set by a quoted text right after the component's keyword.</summary>
    public bool Main { get; init; }
}
