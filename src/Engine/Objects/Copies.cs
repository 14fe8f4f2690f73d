using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Maps references from a subtree to its clone while it is being copied. References to anything outside the subtree
/// stay unchanged.
/// </summary>
public static class Copies
{
    [return: NotNullIfNotNull(nameof(original))]
    public static Node? Of(Node? original) => original?.CopyInMaking ?? original;

    [return: NotNullIfNotNull(nameof(original))]
    public static T? Of<T>(T? original) where T : Component => (T?)original?.CopyInMaking ?? original;

    [return: NotNullIfNotNull(nameof(original))]
    public static T[]? OfAll<T>(T[]? original) => original == null ? null : Array.ConvertAll(original, OfItem);

    [return: NotNullIfNotNull(nameof(original))]
    public static List<T>? OfAll<T>(List<T>? original) => original?.ConvertAll(OfItem);

    private static T OfItem<T>(T item) => item switch
    {
        Node node => (T)(object)Of(node),
        Component component => (T)(object)Of(component),
        _ => item,
    };
}
