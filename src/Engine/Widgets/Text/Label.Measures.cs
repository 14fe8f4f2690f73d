using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine.Widgets;

// Measurements for links, inputs and tips. Indices count the characters of the text as it was set.
public partial class Label
{
    private static readonly TextLayout Trial = new();

    /// <summary>Returns the number of the [item=N] link at a world point, or -1.</summary>
    public int ItemAt(Vector3 worldPoint) =>
        int.TryParse(LinkAt(worldPoint, TagKind.Item), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;

    /// <summary>Returns the address of the [url=...] link at a world point, or null.</summary>
    public string? AddressAt(Vector3 worldPoint) =>
        LinkAt(worldPoint, TagKind.Address) is { IsEmpty: false } address ? address.ToString() : null;

    /// <summary>Returns a character's advance.</summary>
    public float WidthOf(int character) => Glyphs.Font.Advance(character) * _fontSize + _spacing.X;

    /// <summary>Returns the index of the character before which the caret goes for a world point.</summary>
    public int IndexAt(Vector3 worldPoint)
    {
        var layout = Layout;
        var point = Flat.ToLocal(Node, worldPoint);
        if (layout.Lines.IsEmpty || float.IsNaN(point.X))
            return 0;
        var row = (int)((Start(layout, 0).Y - point.Y) / layout.Format.LineHeight);
        row = Math.Clamp(row, 0, layout.Lines.Length - 1);
        var line = layout.Lines[row];
        var x = point.X - Start(layout, row).X;
        for (var i = line.First; i < line.End; i++)
            if (x < layout.Glyphs[i].X + layout.Glyphs[i].Advance / 2)
                return layout.Glyphs[i].Index;
        var isLast = row == layout.Lines.Length - 1;
        return isLast ? layout.Length : layout.Glyphs[line.End - 1].Index;
    }

    /// <summary>Returns the caret before the character at an index, as a rectangle without width.</summary>
    public Area CaretAt(int index)
    {
        var layout = Layout;
        if (layout.Lines.IsEmpty)
        {
            var middle = Area.At(Pivot);
            return Area.Centred(middle, new Vector2(0, _fontSize));
        }
        for (var row = 0; row < layout.Lines.Length; row++)
        {
            var line = layout.Lines[row];
            for (var i = line.First; i < line.End; i++)
                if (layout.Glyphs[i].Index >= index)
                    return Caret(layout, row, layout.Glyphs[i].X);
        }
        var last = layout.Lines[^1];
        var end = last.End > last.First ? layout.Glyphs[last.End - 1] : default;
        return Caret(layout, layout.Lines.Length - 1, end.X + end.Advance);
    }

    /// <summary>Appends a rectangle for each line of a part of the text.</summary>
    public void AreasOf(int from, int to, List<Area> into)
    {
        var layout = Layout;
        for (var row = 0; row < layout.Lines.Length; row++)
        {
            var area = Area.Empty;
            var line = layout.Lines[row];
            for (var i = line.First; i < line.End; i++)
            {
                ref readonly var glyph = ref layout.Glyphs[i];
                if (glyph.Index >= from && glyph.Index < to)
                    area = area.With(Caret(layout, row, glyph.X)).With(Caret(layout, row, glyph.X + glyph.Advance));
            }
            if (!area.IsEmpty)
                into.Add(area);
        }
    }

    /// <summary>How many characters at the start have to be left out so that the end fits into one line of the label.</summary>
    public int CountHiddenStart(ReadOnlySpan<char> text)
    {
        var width = 0f;
        while (!text.IsEmpty)
        {
            Rune.DecodeLastFromUtf16(text, out var character, out var length);
            width += WidthOf(character.Value);
            if (width > OwnSize.X)
                return text.Length;
            text = text[..^length];
        }
        return 0;
    }

    /// <summary>How many characters of a text fit into a height, with the label's width and letters.</summary>
    public int CountThatFits(ReadOnlySpan<char> text, float height)
    {
        var format = new TextFormat(Glyphs.Font, _fontSize, _spacing, Width, 0, _hasTags);
        Trial.Set(text, format with { MaxLines = Math.Max((int)((height + _spacing.Y + 1) / format.LineHeight), 1) });
        return Trial.Length;
    }

    private ReadOnlySpan<char> LinkAt(Vector3 worldPoint, TagKind kind)
    {
        var layout = Layout;
        var point = Flat.ToLocal(Node, worldPoint);
        for (var row = 0; row < layout.Lines.Length; row++)
        {
            var start = Start(layout, row);
            if (point.Y > start.Y || point.Y <= start.Y - layout.Format.LineHeight)
                continue;
            var line = layout.Lines[row];
            foreach (ref readonly var glyph in layout.Glyphs[line.First..line.End])
            {
                var x = point.X - start.X - glyph.X;
                if (x >= 0 && x < glyph.Advance && glyph.Link >= 0 && layout.Links[glyph.Link] is var link && link.Kind == kind)
                    return _text.AsSpan(link.ValueFrom, link.ValueTo - link.ValueFrom);
            }
        }
        return [];
    }

    private Area Caret(TextLayout layout, int row, float x)
    {
        var top = Start(layout, row) + new Vector2(x, 0);
        return new Area(top - new Vector2(0, layout.Format.LineHeight), top);
    }
}
