/*
 * Turns a text into positioned glyphs, lines and link ranges. Set clears the buffers and runs
 * Place, a single pass that skips tags, tracks the pen and the last allowed break, and calls
 * EndLine at a line break, on overflow and at the end of the text. Lines point into the glyph list
 * and glyphs into the link list, while Index and Length count characters of the source text, tags
 * included. LineBreaks decides between which two characters a line may end.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Graphics;
using Engine.Text;

namespace Engine.Widgets;

/// <param name="Width">Where lines are broken; infinite for never.</param>
/// <param name="MaxLines">0 for any number.</param>
internal readonly record struct TextFormat(Font Font, float Size, Vector2 Spacing, float Width, int MaxLines, bool HasTags)
{
    public float LineHeight => MathF.Round(Font.LineHeight * Size) + Spacing.Y;
}

/// <summary>A positioned character, including line breaks and spaces.</summary>
/// <param name="Index">Its index in the text.</param>
/// <param name="Link">The index of its link; -1 for none.</param>
internal record struct PlacedGlyph(int Index, GlyphId Glyph, float X, float Advance, Rgba Tint, int Link);

/// <param name="Width">Without trailing spaces.</param>
internal readonly record struct TextLine(int First, int End, float Width);

internal readonly record struct TextLink(TagKind Kind, int ValueFrom, int ValueTo);

/// <summary>Breaks a text into lines and positions each character. It reuses its buffers.</summary>
internal sealed class TextLayout
{
    private const int DeepestColor = 16;

    private readonly List<PlacedGlyph> _glyphs = [];
    private readonly List<TextLine> _lines = [];
    private readonly List<TextLink> _links = [];

    /// <summary>
    /// These spans look straight into the reused lists, so don't hold them across a call of Set.
    /// </summary>
    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(_glyphs);
    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);
    public ReadOnlySpan<TextLink> Links => CollectionsMarshal.AsSpan(_links);
    public TextFormat Format { get; private set; }

    /// <summary>The width of the longest line and the height of all.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The number of characters that fit.</summary>
    public int Length { get; private set; }

    public void Set(ReadOnlySpan<char> text, in TextFormat format)
    {
        Format = format;
        _glyphs.Clear();
        _lines.Clear();
        _links.Clear();
        Length = text.Length;
        Place(text);

        var width = 0f;
        foreach (var line in _lines)
            width = Math.Max(width, line.Width);
        // LineHeight includes the gap below a line, and the last line's gap is taken off: 3 lines
        // of 24 with a spacing of 4 are 68 high.
        var height = _lines.Count == 0 ? 0 : _lines.Count * format.LineHeight - format.Spacing.Y;
        Size = new Vector2(width, height);
    }

    private void Place(ReadOnlySpan<char> text)
    {
        Span<Rgba> tints = stackalloc Rgba[DeepestColor];
        tints[0] = Rgba.White;
        var (depth, link) = (0, -1);
        var (lineStart, breakAt, pen) = (0, 0, 0f);
        var previous = 0;
        for (var at = 0; at < text.Length;)
        {
            if (Format.HasTags && text[at] == '[' && Markup.TryRead(text[at..], out var tag))
            {
                // Slot 0 stays white, so 15 colours can nest; a deeper one overwrites the top
                // slot.
                if (tag.Kind == TagKind.Color)
                    tints[depth = Math.Min(depth + 1, DeepestColor - 1)] = tag.Color;
                else if (tag.Kind == TagKind.EndColor)
                    depth = Math.Max(depth - 1, 0);
                else
                    link = Link(tag, at);
                at += tag.Length;
                continue;
            }
            var rest = text[at..];
            var character = Font.TakeCharacter(ref rest);
            var index = at;
            at = text.Length - rest.Length;

            var glyph = Format.Font.Find(character);
            var advance = glyph == GlyphId.Nothing ? 0 : Format.Font.Advance(glyph) * Format.Size + Format.Spacing.X;
            if (character == '\n')
            {
                // The break belongs to the line it ends. A text that ends in one gets an empty
                // last line from the call after the loop, if MaxLines allows it.
                _glyphs.Add(new PlacedGlyph(index, GlyphId.Nothing, pen, 0, tints[depth], link));
                if (!EndLine(lineStart, _glyphs.Count, at))
                    return;
                (lineStart, breakAt, pen, previous) = (_glyphs.Count, _glyphs.Count, 0, 0);
                continue;
            }
            if (_glyphs.Count > lineStart && LineBreaks.AreAllowed(previous, character))
                breakAt = _glyphs.Count;
            // The spacing after the last character doesn't count, and a space may hang over the
            // edge. A line takes at least one glyph, however narrow the width, or the loop would
            // produce empty lines.
            if (pen + advance - Format.Spacing.X > Format.Width && _glyphs.Count > lineStart && character != ' ')
            {
                // No break was allowed since the line began, so the word is split before this
                // character.
                if (breakAt == lineStart)
                    breakAt = _glyphs.Count;
                if (!EndLine(lineStart, breakAt, index))
                    return;
                // With advances of 10 and a width of 45, the "d" of "ab cd" overflows at 40. The
                // line ends after the space, "c" moves from 30 to 0, and the pen goes from 40 to
                // 10.
                pen = MoveToLineStart(breakAt, pen);
                lineStart = breakAt;
            }
            _glyphs.Add(new PlacedGlyph(index, glyph, pen, advance, tints[depth], link));
            pen += advance;
            previous = character;
        }
        EndLine(lineStart, _glyphs.Count, text.Length);
    }

    /// <summary>Ends a line; returns false if no further line fits.</summary>
    private bool EndLine(int first, int end, int textEnd)
    {
        // Skips trailing spaces, line breaks and characters without a glyph. They stay in the line
        // and only its width ignores them.
        var last = end - 1;
        while (last >= first && (_glyphs[last].Glyph == GlyphId.Nothing || IsBlank(_glyphs[last])))
            last--;
        var width = last < first ? 0 : _glyphs[last].X + _glyphs[last].Advance - Format.Spacing.X;
        _lines.Add(new TextLine(first, end, Math.Max(width, 0)));
        if (Format.MaxLines == 0 || _lines.Count < Format.MaxLines)
            return true;
        // A word that was to be carried over is cut too, so the text ends at its first character.
        Length = end < _glyphs.Count ? _glyphs[end].Index : textEnd;
        _glyphs.RemoveRange(end, _glyphs.Count - end);
        return false;
    }

    private bool IsBlank(in PlacedGlyph glyph) => glyph.Glyph == Format.Font.Find(' ');

    /// <summary>Moves what was set behind a new line break to the start of the next line.</summary>
    private float MoveToLineStart(int first, float pen)
    {
        if (first == _glyphs.Count)
            return 0;
        var start = _glyphs[first].X;
        foreach (ref var glyph in CollectionsMarshal.AsSpan(_glyphs)[first..])
            glyph.X -= start;
        return pen - start;
    }

    private int Link(in Tag tag, int at)
    {
        if (tag.Kind == TagKind.EndLink)
            return -1;
        // The end is exclusive and leaves out the bracket: "[item=42]" at 3 gives 9 to 11. Links
        // don't nest; a new one replaces the open one.
        _links.Add(new TextLink(tag.Kind, at + tag.ValueAt, at + tag.Length - 1));
        return _links.Count - 1;
    }
}

/// <summary>Where a line may end: between words, and between most Chinese and Japanese characters.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "，。、；：？！）】》」』”’…—·％,.;:?!)]}%";
    private const string NeverLast = "（【《「『“‘([{￥$";

    public static bool AreAllowed(int before, int after)
    {
        // Keeps spaces at the end of a line instead of the start of the next.
        if (after == ' ')
            return false;
        if (before is ' ' or '-' or 0x200B)
            return true;
        return (IsWide(before) || IsWide(after)) && !IsIn(NeverFirst, after) && !IsIn(NeverLast, before);
    }

    /// <summary>Korean has spaces between its words.</summary>
    private static bool IsWide(int character) => character is >= 0x2E80 and not (>= 0xAC00 and <= 0xD7AF);
    /// <summary>
    /// Without the range check, the cast would cut a larger code point to 16 bits, which could
    /// match by accident.
    /// </summary>
    private static bool IsIn(string characters, int character) => character <= char.MaxValue && characters.Contains((char)character);
}
