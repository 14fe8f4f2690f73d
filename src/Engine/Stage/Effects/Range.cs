/*
 * Holds two limits, and draws from the shared sequence of Chance between them.
 */
namespace Engine.Stage;

/// <summary>A uniformly random number between two limits. Written "2" or "1,3".</summary>
public readonly record struct Range(float Min, float Max)
{
    public static implicit operator Range(float value) => new(value, value);

    /// <summary>
    /// Equal limits take no number from Chance.
    /// </summary>
    public float Pick() => Min == Max ? Min : Min + (Max - Min) * Chance.Next();

    public static bool TryParse(ReadOnlySpan<char> text, out Range range)
    {
        Span<float> limits = stackalloc float[2];
        var read = TextForms.TryNumbers(text, limits, out var count);
        // "2" has count 1, so index 0 serves as both limits; "1,3" reads its maximum from index 1.
        range = new Range(limits[0], limits[count - 1 & 1]);
        return read;
    }
}
