/*
 * Checks PNG files in both directions: pictures written by Png must come back unchanged from
 * PictureReader, a stored palette picture must give known colours, and truncated data must be
 * refused. Written does the encoding in memory.
 */
using Engine.Graphics;

namespace Engine.Tests.Graphics;

public class PngTests
{
    [Fact]
    public void A_written_picture_is_read_back_unchanged()
    {
        var pixels = new byte[5 * 3 * 4];
        // The fixed seed gives the same noise in each run, so a failure can be repeated.
        new Random(1).NextBytes(pixels);
        var data = Written(new Texture(5, 3, pixels: pixels));
        var read = PictureReader.Read(data);
        Assert.Equal((5, 3), (read.Width, read.Height));
        Assert.Equal(pixels, read.Pixels);
    }

    [Fact]
    public void A_palette_picture_with_filtered_rows_is_decoded()
    {
        // 3 x 2 pixels, 2 bits each, palette red/green/blue with a half transparent green; the second row is "up".
        var data = Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAAAMAAAACAgMAAADgGo6JAAAACVBMVEX/AAAA/wAAAP8tSs2KAAAAAnRSTlP/gAgPs2oAAAAMSURBVHicY5BgcgAAAJAAW+EE3u4AAAAASUVORK5CYII=");
        var pixels = PictureReader.Read(data).Pixels;
        Assert.Equal([255, 0, 0, 255, 0, 255, 0, 128, 0, 0, 255, 255], pixels[..12]);
        // "Up" adds the byte above, before the indices are unpacked: indices 0, 1, 2 are 0x18, and
        // adding 0x40 gives 0x58, which is 1, 1, 2.
        Assert.Equal([0, 255, 0, 128, 0, 255, 0, 128, 0, 0, 255, 255], pixels[12..]);
    }

    [Fact]
    public void A_damaged_picture_is_refused()
    {
        var data = Written(new Texture(40, 40));
        // The cuts leave nothing, the signature alone, part of the header, and two longer pieces.
        foreach (var length in (int[])[0, 8, 20, 40, data.Length / 2])
            Assert.Throws<InvalidDataException>(() => PictureReader.Read(data[..length]));
    }

    private static byte[] Written(Texture texture)
    {
        using var stream = new MemoryStream();
        Png.Write(texture, stream);
        return stream.ToArray();
    }
}
