using System.Globalization;

namespace LocalServer;

/// <summary>How long a request and its answer travel, in milliseconds: each at least half of Min and at most half of Max.</summary>
public readonly record struct DelayRange(int Min, int Max)
{
    /// <summary>Reads "200" or "100-300".</summary>
    /// <returns>Null if the text is neither.</returns>
    public static DelayRange? Parse(string text)
    {
        var limits = text.Split('-');
        return limits.Length <= 2 && TryParse(limits[0], out var min) && TryParse(limits[^1], out var max) && min <= max
            ? new(min, max)
            : null;
    }

    public override string ToString() => $"{Min}-{Max}";

    private static bool TryParse(string text, out int time) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out time);
}
