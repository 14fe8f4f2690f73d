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
    public void The_picture_covers_what_the_outline_encloses(int codepoint)
    {
        // The share of ink must not depend on the size at which the glyph is drawn.
        Assert.Equal(Ink(codepoint, 200), Ink(codepoint, 23), 0.01f);
        Assert.InRange(Ink(codepoint, 23), 0.01f, 0.5f);
    }

    [Fact]
    public void A_blank_has_no_picture_and_a_repeated_glyph_only_one()
    {
        Assert.Null(_atlas.Get(Font.Default.Find(' '), 20).Page);
        var glyph = Font.Default.Find('剑');
        Assert.Equal(_atlas.Get(glyph, 20), _atlas.Get(glyph, 20));
        Assert.NotEqual(_atlas.Get(glyph, 20), _atlas.Get(glyph, 21));
    }

    private float Ink(int codepoint, float size)
    {
        var glyph = _atlas.Get(Font.Default.Find(codepoint), size);
        var page = glyph.Page!;
        var sum = 0f;
        for (var y = (int)(glyph.UvMin.Y * page.Height); y < (int)(glyph.UvMax.Y * page.Height); y++)
        {
            for (var x = (int)(glyph.UvMin.X * page.Width); x < (int)(glyph.UvMax.X * page.Width); x++)
                sum += page.Pixels[y * page.Width + x] / 255f;
        }
        return sum / (size * size);
    }
}
