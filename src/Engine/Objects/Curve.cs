using System.Globalization;

namespace Engine;

/// <summary>
/// A smooth curve through its keys, clamped to the first and last one.
/// </summary>
public sealed class Curve
{
    public readonly record struct Key(float Time, float Value, float SlopeIn, float SlopeOut);

    public static readonly Curve Linear = new([new Key(0, 0, 1, 1), new Key(1, 1, 1, 1)]);

    /// <summary>From 0 to 1, slow at both ends.</summary>
    public static readonly Curve Ease = new([new Key(0, 0, 0, 0), new Key(1, 1, 0, 0)]);

    private readonly Key[] _keys;

    /// <param name="keys">Sorted by time.</param>
    public Curve(params Key[] keys) => _keys = keys;

    public ReadOnlySpan<Key> Keys => _keys;

    public float At(float time)
    {
        if (_keys.Length == 0)
            return 0;
        var next = 0;
        while (next < _keys.Length && _keys[next].Time <= time)
            next++;
        if (next == 0)
            return _keys[0].Value;
        if (next == _keys.Length)
            return _keys[^1].Value;
        return Between(_keys[next - 1], _keys[next], time);
    }

    /// <summary>
    /// Parses "linear", "ease", or keys separated by spaces: "time,value" gets an automatic slope, "time,value,slope" and
    /// "time,value,slopeIn,slopeOut" have their own.
    /// </summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Curve curve)
    {
        curve = text.Equals("ease", StringComparison.OrdinalIgnoreCase) ? Ease : Linear;
        if (curve == Ease || text.Equals("linear", StringComparison.OrdinalIgnoreCase))
            return true;
        var keys = new List<Key>();
        foreach (var range in text.Split(' '))
        {
            if (text[range].IsEmpty)
                continue;
            if (!TryReadKey(text[range], out var key))
                return false;
            keys.Add(key);
        }
        if (keys.Count == 0)
            return false;
        FindSlopes(keys);
        curve = new Curve([.. keys]);
        return true;
    }

    private static float Between(in Key a, in Key b, float time)
    {
        var length = b.Time - a.Time;
        var t = (time - a.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.SlopeOut
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.SlopeIn;
    }

    private static bool TryReadKey(ReadOnlySpan<char> text, out Key key)
    {
        Span<float> numbers = [0, 0, float.NaN, float.NaN];
        var count = 0;
        key = default;
        foreach (var range in text.Split(','))
        {
            if (count == 4 || !float.TryParse(text[range], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[count++]))
                return false;
        }
        if (count == 3)
            numbers[3] = numbers[2];
        key = new Key(numbers[0], numbers[1], numbers[2], numbers[3]);
        return count >= 2;
    }

    private static void FindSlopes(List<Key> keys)
    {
        for (var i = 0; i < keys.Count; i++)
        {
            if (!float.IsNaN(keys[i].SlopeIn))
                continue;
            var before = keys[Math.Max(i - 1, 0)];
            var after = keys[Math.Min(i + 1, keys.Count - 1)];
            var slope = after.Time > before.Time ? (after.Value - before.Value) / (after.Time - before.Time) : 0;
            keys[i] = keys[i] with { SlopeIn = slope, SlopeOut = slope };
        }
    }
}
