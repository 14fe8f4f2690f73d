/*
 * Copies a sequence into an array of its own, and compares and hashes it item by item, so order
 * counts. A default value has a null array and counts as empty.
 */
using System.Collections;

namespace Generators;

/// <summary>An array that compares by content, as the models of an incremental generator must.</summary>
internal readonly struct EquatableArray<T>(IEnumerable<T> items) : IEquatable<EquatableArray<T>>, IReadOnlyList<T>
    where T : IEquatable<T>
{
    private readonly T[]? items = items.ToArray();

    public int Count => items?.Length ?? 0;

    public T this[int index] => items![index];

    public bool Equals(EquatableArray<T> other) => (items ?? []).AsSpan().SequenceEqual(other.items ?? []);

    public override bool Equals(object? other) => other is EquatableArray<T> array && Equals(array);

    /// <summary>
    /// Items with the hashes 1 and 2 give (17 * 31 + 1) * 31 + 2 = 16370.
    /// </summary>
    public override int GetHashCode() => (items ?? []).Aggregate(17, (hash, item) => hash * 31 + item.GetHashCode());

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)(items ?? [])).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
