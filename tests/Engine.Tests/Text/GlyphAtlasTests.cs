/*
 * Checks the bitmaps that a GlyphAtlas makes, by the share of ink they hold and by whether a
 * repeated request gives an equal entry. Ink does the measuring for the coverage test.
 */
using Engine.Text;

namespace Engine.Tests.Text;

public class GlyphAtlasTests
{
    private readonly GlyphAtlas _atlas = new(Font.Default);

    [Theory]
    [InlineData('口')]
    [InlineData('一')]
    [InlineData('é')]       // made of two glyphs
    [InlineData(0xAB46)]
    public void Glyph_coverage_does_not_depend_on_the_font_size(int codepoint)
    {
        // The covered share must not depend on the font size.
        Assert.Equal(Ink(codepoint, 200), Ink(codepoint, 23), 0.01f);
        Assert.InRange(Ink(codepoint, 23), 0.01f, 0.5f);
    }

    [Fact]
    public void A_space_has_no_bitmap_and_a_repeated_glyph_is_cached()
    {
        Assert.Null(_atlas.Get(Font.Default.Find(' '), 20).Page);
        var glyph = Font.Default.Find('剑');
        Assert.Equal(_atlas.Get(glyph, 20), _atlas.Get(glyph, 20));
        // Glyph and size together decide the entry.
        Assert.NotEqual(_atlas.Get(glyph, 20), _atlas.Get(glyph, 21));
    }

    private float Ink(int codepoint, float size)
    {
        var glyph = _atlas.Get(Font.Default.Find(codepoint), size);
        var page = glyph.Page!;
        var sum = 0f;
        // Texture coordinates times the page size give the glyph's pixels. Dividing the ink by the
        // square of the font size makes sizes comparable: 52.9 full pixels at size 23 give 0.1.
        for (var y = (int)(glyph.UvMin.Y * page.Height); y < (int)(glyph.UvMax.Y * page.Height); y++)
        {
            for (var x = (int)(glyph.UvMin.X * page.Width); x < (int)(glyph.UvMax.X * page.Width); x++)
                sum += page.Pixels[y * page.Width + x] / 255f;
        }
        return sum / (size * size);
    }
}
