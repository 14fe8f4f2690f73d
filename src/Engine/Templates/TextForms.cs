/*
 * Parses booleans, numbers and vectors, and reports bad text through the result instead of an
 * exception. The vector and scale methods hand TryNumbers a buffer whose length sets how many
 * numbers are allowed, then build their value from it. Numbers use the invariant culture, so the
 * point is the decimal sign and the comma is free to separate components.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>How values are written in templates and other readable files.</summary>
public static class TextForms
{
    /// <summary>
    /// Unreadable text also sets value to false, so the result is what tells it from "0".
    /// </summary>
    public static bool TryBool(ReadOnlySpan<char> text, out bool value)
    {
        value = text is "1" || text.Equals("true", StringComparison.OrdinalIgnoreCase);
        return value || text is "0" || text.Equals("false", StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// Thousands separators are refused, so "1,5" fails instead of turning into 15.
    /// </summary>
    public static bool TryNumber(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>"x,y,z"; omitted components are 0.</summary>
    public static bool TryVector(ReadOnlySpan<char> text, out Vector3 value)
    {
        Span<float> numbers = stackalloc float[3];
        // After a failure the vector still holds the numbers read before the bad one, so check the
        // result before using it.
        var read = TryNumbers(text, numbers, out _);
        value = new Vector3(numbers);
        return read;
    }

    public static bool TryVector(ReadOnlySpan<char> text, out Vector2 value)
    {
        Span<float> numbers = stackalloc float[2];
        var read = TryNumbers(text, numbers, out _);
        value = new Vector2(numbers);
        return read;
    }

    public static bool TryVector(ReadOnlySpan<char> text, out Vector4 value)
    {
        Span<float> numbers = stackalloc float[4];
        var read = TryNumbers(text, numbers, out _);
        value = new Vector4(numbers);
        return read;
    }

    /// <summary>"x,y,z", or one number for all three.</summary>
    public static bool TryScale(ReadOnlySpan<char> text, out Vector3 value)
    {
        Span<float> numbers = stackalloc float[3];
        var read = TryNumbers(text, numbers, out var count);
        // "2" gives (2, 2, 2), while "2,3" gives (2, 3, 0).
        value = count == 1 ? new Vector3(numbers[0]) : new Vector3(numbers);
        return read;
    }

    /// <summary>Parses comma-separated numbers, at most as many as fit.</summary>
    public static bool TryNumbers(ReadOnlySpan<char> text, Span<float> into, out int count)
    {
        count = 0;
        foreach (var range in text.Split(','))
        {
            // The count is tested first, which keeps into[count] within the buffer: "1,2,3" fails
            // at its third number when two fit. An empty element, as in "1,,3", fails too.
            if (count == into.Length || !float.TryParse(text[range], NumberStyles.Float, CultureInfo.InvariantCulture, out into[count]))
                return false;
            count++;
        }
        return true;
    }
}
