using System.Text;

namespace brav.ui;

/// <summary>Formats label texts and builds them line by line. A line always ends in a single line feed, on every platform.</summary>
public static class TextLines
{
    private static readonly StringBuilder s_builder = new();

    public static void addLine(this StringBuilder builder, string? text) => builder.Append(text).Append('\n');

    public static void addLine(this StringBuilder builder, string? pattern, params ReadOnlySpan<FormatValue> values)
    {
        builder.ConcatFormat(pattern ?? "", values);
        builder.Append('\n');
    }

    public static void addLineUnlessEmpty(this StringBuilder builder, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            builder.addLine(text);
    }

    /// <summary>Returns the text in the player's language with its placeholders filled.</summary>
    public static string format(this LangText pattern, params ReadOnlySpan<FormatValue> values) =>
        pattern.getText().format(values);

    public static string format(this string? pattern, params ReadOnlySpan<FormatValue> values)
    {
        s_builder.Clear().ConcatFormat(pattern ?? "", values);
        return s_builder.ToString();
    }
}
