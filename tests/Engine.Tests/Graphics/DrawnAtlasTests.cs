/*
 * Checks the resolution at which DrawnAtlas draws a sprite for the size it is shown at, and that
 * asking again returns the same sprite.
 */
using System.Numerics;
using Engine.Graphics.Drawn;

namespace Engine.Tests.Graphics;

public class DrawnAtlasTests
{
    private const string Source = """
        Disc: size=64,64
          box: radius=32
        Frame: size=64,64 border=16
          line: cut=8
        Gradient: size=64,64
          box: fill=#000000..#FFFFFF
        """;

    /// <summary>
    /// The disc takes the nearest power of two from 16 to 256, so 70 gives 64 and 200 gives 256.
    /// The bordered frame and the gradient keep their written 64.
    /// </summary>
    [Theory]
    [InlineData("Disc", 70, 64)]
    [InlineData("Disc", 200, 256)]
    [InlineData("Disc", 30, 32)]
    [InlineData("Disc", 0, 16)]
    [InlineData("Disc", 4000, 256)]
    [InlineData("Frame", 200, 64)]
    [InlineData("Gradient", 200, 64)]
    public void Only_unsliced_sharp_sprites_are_rasterised_at_their_shown_size(string name, float shown, int pixels)
    {
        var atlas = new DrawnAtlas("atlas", Source, new IconSet(""));

        var sprite = atlas.Find(name, new Vector2(shown))!;

        Assert.Equal(pixels, (sprite.UvMax.X - sprite.UvMin.X) * sprite.Texture.Width, precision: 1);
        Assert.Equal(new Vector2(64), sprite.Size);
        Assert.Same(sprite, atlas.Find(name, new Vector2(shown)));
    }
}
