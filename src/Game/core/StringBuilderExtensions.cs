/*
 * Fills numbered placeholders in a format text and appends the result to the builder. ConcatFormat
 * copies the literal text and cuts out each placeholder, concatPlaceholder reads its index and
 * options, and ConcatFormatValue picks the output by the kind of the value. The Concat overloads
 * write the digits; those for signed and floating-point numbers handle the sign and leave whole
 * numbers to the unsigned one. Nothing is kept between calls except what is in the builder.
 */
using System.Text;

/// <summary>Appends formatted values to a string builder, digit by digit, without temporary strings.</summary>
/// <remarks>
/// A placeholder is a brace, one digit that names the value, and optionally a colon with zeros (the least number of
/// digits), with X and a digit (hexadecimal) or with a full stop and zeros (the number of decimals). Whatever else
/// comes before the closing brace is ignored.
/// </remarks>
public static class StringBuilderExtensions
{
    /// <summary>
    /// Used for a float whose placeholder has no full stop.
    /// </summary>
    private const int DEFAULT_DECIMAL_PLACES = 5;
    /// <summary>
    /// Used for every double, whatever number of decimals the placeholder asks for.
    /// </summary>
    private const int DOUBLE_DECIMAL_PLACES = 2;
    private const char DEFAULT_PAD_CHAR = '0';

    private static ReadOnlySpan<char> ms_digits => "0123456789ABCDEF";

    public static void ConcatFormat(this StringBuilder builder, string format, params ReadOnlySpan<FormatValue> values)
    {
        var rest = format.AsSpan();
        while (true)
        {
            var brace = rest.IndexOf('{');
            if (brace < 0)
                break;

            builder.Append(rest[..brace]);
            rest = rest[(brace + 1)..];
            // A doubled opening brace stands for one: "{{0}" gives "{0}". Closing braces outside a
            // placeholder are copied as they are, so a doubled one stays doubled.
            if (rest.StartsWith('{'))
            {
                builder.Append('{');
                rest = rest[1..];
                continue;
            }

            var end = rest.IndexOf('}');
            // Without a closing brace the rest of the format is dropped, but the text before the
            // brace is already written.
            if (end < 0)
                return;
            concatPlaceholder(builder, rest[..end], values);
            rest = rest[(end + 1)..];
        }
        builder.Append(rest);
    }

    public static void ConcatFormatValue(
        this StringBuilder builder, FormatValue value, int minDigits, uint numberBase, int decimals)
    {
        // The bits field carries every kind except text, so each case reinterprets it. Booleans
        // and texts ignore the digit options.
        switch (value.kind)
        {
            case FormatValue.Kind.Boolean:
                builder.Append(value.bits != 0 ? "true" : "false");
                break;
            case FormatValue.Kind.Signed:
                builder.Concat((long)value.bits, minDigits, DEFAULT_PAD_CHAR, numberBase);
                break;
            case FormatValue.Kind.Unsigned:
                builder.Concat(value.bits, minDigits, DEFAULT_PAD_CHAR, numberBase);
                break;
            case FormatValue.Kind.Single:
                builder.Concat(BitConverter.UInt32BitsToSingle((uint)value.bits), decimals, minDigits, DEFAULT_PAD_CHAR);
                break;
            case FormatValue.Kind.Double:
                // Narrowing to float leaves about seven significant digits.
                var number = (float)BitConverter.UInt64BitsToDouble(value.bits);
                builder.Concat(number, DOUBLE_DECIMAL_PLACES, minDigits, DEFAULT_PAD_CHAR);
                break;
            case FormatValue.Kind.Text:
                builder.Append(value.text);
                break;
        }
    }

    public static void Concat(this StringBuilder builder, ulong value, int minDigits, char pad, uint numberBase)
    {
        // 64 characters hold the largest value even in base 2. The base must be from 2 to 16, the
        // range that ms_digits covers.
        Span<char> digits = stackalloc char[64];
        var first = digits.Length;
        // The remainder yields the lowest digit first, so the buffer is filled from its end.
        // Testing after the step makes 0 come out as one digit.
        do
        {
            digits[--first] = ms_digits[(int)(value % numberBase)];
            value /= numberBase;
        }
        while (value != 0);

        // Pads but never cuts: with minDigits 3, 7 becomes 007 and 1234 stays whole.
        builder.Append(pad, Math.Max(0, minDigits - (digits.Length - first)));
        builder.Append(digits[first..]);
    }

    /// <summary>The minus sign of a negative value comes before the padding, also in hexadecimal.</summary>
    public static void Concat(this StringBuilder builder, long value, int minDigits, char pad, uint numberBase)
    {
        if (value < 0)
            builder.Append('-');
        // Subtracting as unsigned gives the right magnitude even for long.MinValue, which has no
        // positive counterpart as a long. For example, -5 with three digits becomes -005.
        builder.Concat(value < 0 ? 0 - (ulong)value : (ulong)value, minDigits, pad, numberBase);
    }

    /// <summary>Without decimals the value is rounded; otherwise it is truncated after the last decimal.</summary>
    public static void Concat(this StringBuilder builder, float value, int decimals, int minDigits, char pad)
    {
        if (decimals == 0)
        {
            // The cast cuts towards zero, so adding half first rounds halves away from zero: 2.5
            // gives 3 and -2.5 gives -3.
            builder.Concat((long)(int)(value < 0 ? value - 0.5f : value + 0.5f), minDigits, pad, 10);
            return;
        }

        // The sign is written separately because the whole part of -0.5 is 0 and would lose it.
        if (value < 0)
            builder.Append('-');
        var magnitude = MathF.Abs(value);
        // The magnitude must be below 2^32 to fit; minDigits counts only the digits of this part.
        var whole = (uint)magnitude;
        builder.Concat((ulong)whole, minDigits, pad, 10);
        builder.Append('.');
        var fraction = magnitude - whole;
        // Each step moves one decimal in front of the point and removes it: 1.75 gives 7, then 5,
        // and with one decimal it ends as 1.7. The clamp keeps the index within the decimal
        // digits.
        for (var i = 0; i < decimals; i++)
        {
            fraction *= 10;
            var digit = Math.Clamp((int)fraction, 0, 9);
            builder.Append(ms_digits[digit]);
            fraction -= digit;
        }
    }

    /// <summary>Returns the same string, because formatted strings are never shared.</summary>
    public static string deepClone(this string text) => text;

    private static void concatPlaceholder(
        StringBuilder builder, ReadOnlySpan<char> placeholder, ReadOnlySpan<FormatValue> values)
    {
        // An index without a value prints nothing. Only the first digit counts, so {12} means
        // value 1.
        if (placeholder.IsEmpty || !char.IsAsciiDigit(placeholder[0]) || placeholder[0] - '0' >= values.Length)
            return;

        var minDigits = 0;
        var numberBase = 10u;
        var decimals = DEFAULT_DECIMAL_PLACES;
        var specification = placeholder[1..];
        if (specification.StartsWith(':'))
        {
            specification = specification[1..];
            // For {0:000.00} this counts 3 digits, and the part after the full stop gives 2
            // decimals, so 1.5f becomes 001.50.
            minDigits = countZeros(specification);
            specification = specification[minDigits..];
            if (specification.StartsWith('X'))
            {
                numberBase = 16;
                // A digit after X replaces the count of zeros: {0:X4} writes 255 as 00FF.
                if (specification.Length > 1 && char.IsAsciiDigit(specification[1]))
                    minDigits = specification[1] - '0';
            }
            else if (specification.StartsWith('.'))
            {
                decimals = countZeros(specification[1..]);
            }
        }
        builder.ConcatFormatValue(values[placeholder[0] - '0'], minDigits, numberBase, decimals);
    }

    private static int countZeros(ReadOnlySpan<char> text)
    {
        // A result of -1 means that nothing but zeros is left, or nothing at all, so the length is
        // the count.
        var count = text.IndexOfAnyExcept('0');
        return count < 0 ? text.Length : count;
    }
}
