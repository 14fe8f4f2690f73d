namespace Engine;

/// <summary>
/// Marks a field or property of a component that templates set and copies take over. Its class must be partial.
/// Numbers, texts, enums, vectors, colours, curves, nodes, components, assets, and arrays and lists of these can be stored.
/// On a class: the word that names the component in templates, where its own name doesn't do.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class, Inherited = false)]
public sealed class StoredAttribute(string name = "") : Attribute
{
    /// <summary>The name in templates; the member's own one when empty. Upper and lower case are the same there.</summary>
    public string Name { get; } = name;

    /// <summary>The field that a quoted text right behind the component's word sets.</summary>
    public bool Main { get; init; }
}
