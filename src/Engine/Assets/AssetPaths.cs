/*
 * Makes spellings of a path such as A\B and a/b one dictionary key; equality and hash share Fold,
 * because paths that count as equal must also hash alike.
 */
namespace Engine;

/// <summary>Compares paths, ignoring case and the direction of slashes.</summary>
public sealed class AssetPaths : IEqualityComparer<string>
{
    public static AssetPaths Comparer { get; } = new();

    public bool Equals(string? a, string? b)
    {
        if (ReferenceEquals(a, b))
            return true;
        // Folding keeps the length, so paths of different lengths can't match.
        if (a == null || b == null || a.Length != b.Length)
            return false;
        for (var i = 0; i < a.Length; i++)
            if (a[i] != b[i] && Fold(a[i]) != Fold(b[i]))
                return false;
        return true;
    }

    public int GetHashCode(string path)
    {
        var hash = 17;
        foreach (var c in path)
            hash = hash * 31 + Fold(c);
        return hash;
    }

    private static char Fold(char c) => c == '\\' ? '/' : char.ToLowerInvariant(c);
}
