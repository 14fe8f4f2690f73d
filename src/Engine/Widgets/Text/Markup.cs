using System.Globalization;
using System.Text;
using Engine.Graphics;

namespace Engine.Widgets;

internal enum TagKind
{
    /// <summary>[RRGGBB] or [RRGGBBAA]</summary>
    Color,
    /// <summary>[-] closes the colour that was opened last.</summary>
    EndColor,
    /// <summary>[item=N] ... [/item]</summary>
    Item,
    /// <summary>[url=ADDRESS] ... [/url]</summary>
    Address,
    EndLink,
}

/// <param name="Length">How many characters the tag takes.</param>
/// <param name="ValueAt">Where the value of a link begins in the tag; it ends before the bracket.</param>
internal readonly record struct Tag(TagKind Kind, int Length, Rgba Color = default, int ValueAt = 0);

/// <summary>The tags in labels' texts. Anything else in brackets is shown literally.</summary>
public static class Markup
{
    /// <summary>An invisible character behind a bracket keeps it from opening a tag.</summary>
    private const char Breaker = '\u200B';

    /// <summary>Returns the text without its tags.</summary>
    public static string Strip(string text)
    {
        if (!text.Contains('['))
            return text;
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length;)
        {
            if (TryRead(text.AsSpan(i), out var tag))
                i += tag.Length;
            else
                plain.Append(text[i++]);
        }
        return plain.ToString();
    }

    /// <summary>Escapes a text so that it is shown literally, such as what a player wrote.</summary>
    public static string Escape(string text) => text.Replace("[", "[" + Breaker);

    internal static bool TryRead(ReadOnlySpan<char> text, out Tag tag)
    {
        tag = default;
        if (text.IsEmpty || text[0] != '[')
            return false;
        var end = text.IndexOf(']');
        if (end < 0)
            return false;
        var inside = text[1..end];
        if (inside is "-")
            tag = new Tag(TagKind.EndColor, end + 1);
        else if (inside is "/item" or "/url")
            tag = new Tag(TagKind.EndLink, end + 1);
        else if (inside.StartsWith("item="))
            tag = new Tag(TagKind.Item, end + 1, ValueAt: 6);
        else if (inside.StartsWith("url="))
            tag = new Tag(TagKind.Address, end + 1, ValueAt: 5);
        else if (TryReadColor(inside, out var color))
            tag = new Tag(TagKind.Color, end + 1, color);
        return tag.Length > 0;
    }

    private static bool TryReadColor(ReadOnlySpan<char> digits, out Rgba color)
    {
        color = default;
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        if (digits.Length == 6)
            value = value << 8 | 0xFF;
        color = new Rgba((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }
}
