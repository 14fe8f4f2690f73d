/*
 * Checks the widths of characters, in units of the font size, the width of a whole text, and the
 * refusal of damaged font data.
 */
using Engine.Text;

namespace Engine.Tests.Text;

public class FontTests
{
    [Theory]
    [InlineData('中', 1f)]
    [InlineData('，', 1f)]
    [InlineData('가', 0.9f)]
    [InlineData('i', 0.25f)]
    [InlineData(0xAB46, 0.5f)]     // only the second face has it
    [InlineData(0x10FFFD, 1f)]     // no face has it: an empty box
    [InlineData('\n', 0f)]
    [InlineData(0x200B, 0f)]
    public void A_character_has_the_advance_of_its_font_face(int codepoint, float width)
    {
        Assert.Equal(width, Font.Default.Advance(codepoint), 0.15f);
    }

    [Fact]
    public void A_text_is_as_wide_as_its_characters()
    {
        var font = Font.Default;
        // The surrogate pair counts as one character, and the lone surrogate at the end is
        // measured as the replacement character U+FFFD.
        var parts = font.Advance('勇') + font.Advance('A') + font.Advance(0x1F600) + font.Advance(0xFFFD);
        Assert.Equal(parts, font.Measure("勇A\U0001F600\uD83D"), 1e-5f);
        Assert.InRange(font.LineHeight, 1, 1.5f);
    }

    [Fact]
    public void A_damaged_font_is_refused()
    {
        // Throws accepts this exact type only, so an index error from reading past the end would
        // fail the test.
        Assert.Throws<InvalidDataException>(() => new FontFace([0, 1, 0, 0, 0, 9, 1, 2, 3]));
    }
}
