using System.Globalization;

namespace Engine.Widgets;

/// <summary>
/// The places in a text where a caret may stand: between what a reader sees as characters. Some of them, such as emoji and
/// rare Chinese characters, take several <see cref="char"/>s.
/// </summary>
internal static class TextElements
{
    /// <summary>Returns the last such place up to an index.</summary>
    public static int Floor(ReadOnlySpan<char> text, int index)
    {
        var place = 0;
        while (place < text.Length && Next(text, place) is var next && next <= index)
            place = next;
        return place;
    }

    /// <summary>Returns the end of the character that begins at a place.</summary>
    public static int Next(ReadOnlySpan<char> text, int place) => place + StringInfo.GetNextTextElementLength(text[place..]);
}
