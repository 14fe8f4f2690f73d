/*
 * Compares two names from the left, consuming both spans step by step, a whole run of digits
 * against another or else one character each, until a step differs.
 */
namespace Engine.Widgets;

/// <summary>Sorts children by name, with the numbers in them by value: "row (2)" comes before "row (10)".</summary>
internal sealed class NameOrder : IComparer<Node>
{
    public static readonly NameOrder Instance = new();

    public int Compare(Node? a, Node? b) => Compare(a!.Name, b!.Name);

    public static int Compare(ReadOnlySpan<char> a, ReadOnlySpan<char> b)
    {
        while (!a.IsEmpty && !b.IsEmpty)
        {
            int order;
            if (char.IsAsciiDigit(a[0]) && char.IsAsciiDigit(b[0]))
                order = TakeNumber(ref a).CompareTo(TakeNumber(ref b));
            else
            {
                order = a[0].CompareTo(b[0]);
                a = a[1..];
                b = b[1..];
            }
            if (order != 0)
                return order;
        }
        // At least one name is used up here, so a name sorts before its own extensions: "row"
        // before "row 2".
        return a.Length.CompareTo(b.Length);
    }

    /// <summary>
    /// Advances the caller's span past the digits; leading zeros don't count, so "07" and "7" tie.
    /// </summary>
    private static long TakeNumber(ref ReadOnlySpan<char> text)
    {
        var value = 0L;
        while (!text.IsEmpty && char.IsAsciiDigit(text[0]))
        {
            value = unchecked(value * 10 + text[0] - '0');
            text = text[1..];
        }
        return value;
    }
}
