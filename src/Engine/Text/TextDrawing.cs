using System.Numerics;
using Engine.Graphics;

namespace Engine.Text;

public static class TextDrawing
{
    /// <summary>
    /// Draws one line of plain text, from <paramref name="start"/> on the baseline to the right, and returns its
    /// width. <paramref name="pixelsPerUnit"/> is how large a unit of the world shows in the window.
    /// </summary>
    public static float AddText(this DrawList list, ReadOnlySpan<char> text, Vector2 start, float size, Rgba color, float pixelsPerUnit = 1)
    {
        var atlas = GlyphAtlas.Default;
        var pen = start;
        while (!text.IsEmpty)
        {
            var id = atlas.Font.Find(Font.TakeCharacter(ref text));
            var glyph = atlas.Get(id, size * pixelsPerUnit);
            if (glyph.Page != null)
                WriteQuad(list.AddQuads(glyph.Page, 1, QuadStyle.Snapped), glyph, pen, size, color);
            pen.X += atlas.Font.Advance(id) * size;
        }
        return pen.X - start.X;
    }

    /// <summary>Writes the four corners of a glyph that hangs on the pen.</summary>
    public static void WriteQuad(Span<QuadVertex> corners, in Glyph glyph, Vector2 pen, float size, Rgba color)
    {
        var min = pen + glyph.Min * size;
        var max = pen + glyph.Max * size;
        corners.Write(min, max, glyph.UvMin, glyph.UvMax, color);
    }
}
