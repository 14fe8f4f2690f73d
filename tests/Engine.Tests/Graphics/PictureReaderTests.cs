/*
 * Feeds PictureReader with a small JPEG and with broken or hostile input, which must end in an
 * InvalidDataException. The hostile cases are built from valid pictures by changing as little as
 * possible. Where the reason for the refusal matters, the test also checks a word of the message,
 * since another check could throw the same exception type.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using Engine.Graphics;

namespace Engine.Tests.Graphics;

public class PictureReaderTests
{
    // A solid red picture of 4 x 2 pixels.
    private static readonly byte[] s_jpeg = Convert.FromBase64String(
        "/9j/4AAQSkZJRgABAQAAAQABAAD/2wBDAAMCAgMCAgMDAwMEAwMEBQgFBQQEBQoHBwYIDAoMDAsKCwsNDhIQDQ4RDgsLEBYQERMUFRUVDA8XGBYUGBIUFRT/2wBDAQMEBAUEBQkFBQkUDQsNFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBQUFBT/wAARCAACAAQDAREAAhEBAxEB/8QAFAABAAAAAAAAAAAAAAAAAAAAB//EABQQAQAAAAAAAAAAAAAAAAAAAAD/xAAVAQEBAAAAAAAAAAAAAAAAAAAGCP/EABQRAQAAAAAAAAAAAAAAAAAAAAD/2gAMAwEAAhEDEQA/ACIUXw//2Q==");

    [Fact]
    public void A_jpeg_is_decoded_into_pixels()
    {
        var picture = PictureReader.Read(s_jpeg);
        Assert.Equal((4, 2), (picture.Width, picture.Height));
        // JPEG is lossy, so colours are compared within a range; it has no alpha, so that is
        // exactly 255.
        Assert.InRange(picture.Pixels[0], 0xD8, 0xE8);
        Assert.InRange(picture.Pixels[1], 0x18, 0x28);
        Assert.InRange(picture.Pixels[2], 0x38, 0x48);
        Assert.Equal(255, picture.Pixels[3]);
    }

    [Fact]
    public void Damaged_and_unknown_formats_are_rejected()
    {
        Assert.Throws<InvalidDataException>(() => PictureReader.Read(s_jpeg[..60]));
        Assert.Throws<InvalidDataException>(() => PictureReader.Read("no picture"u8.ToArray()));
        Assert.Throws<InvalidDataException>(() => PictureReader.Read([]));
    }

    /// <summary>
    /// The segment gives its length as 9, but the data ends right after that number.
    /// </summary>
    [Fact]
    public void A_segment_that_reaches_past_the_end_does_not_hang_the_decoder() =>
        Assert.Throws<InvalidDataException>(() => PictureReader.Read([0xFF, 0xD8, 0xFF, 0xE1, 0x00, 0x09]));

    [Theory]
    [InlineData(900 << 20, 0)] // a chunk claims more than the file has
    [InlineData(0, 1 << 20)] // the four pixels unpack to a megabyte
    public void A_png_that_would_use_up_the_memory_is_refused(int claimed, int unpacked)
    {
        using var file = new MemoryStream();
        Png.Write(new Texture(2, 2, pixels: new byte[16]), file);
        using var packed = new MemoryStream();
        // The inner block closes the stream before packed is read, as the last compressed bytes
        // are written only then.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            zlib.Write(new byte[unpacked]);
        // The signature takes 8 bytes and the header chunk 25: length, type, 13 bytes of data and
        // a checksum.
        const int HeaderEnd = 33;
        var size = new byte[4];
        // With a claim of 0 the true length is used, so that just the unpacked size is wrong: a
        // megabyte for 2 rows of 1 + 2 * 4 bytes.
        BinaryPrimitives.WriteInt32BigEndian(size, Math.Max(claimed, (int)packed.Length));

        byte[] hostile = [.. file.ToArray()[..HeaderEnd], .. size, .. "IDAT"u8, .. packed.ToArray(), .. "sum."u8];
        Assert.Contains("larger", Assert.Throws<InvalidDataException>(() => PictureReader.Read(hostile)).Message);
    }

    [Fact]
    public void A_small_file_that_announces_a_huge_picture_is_refused()
    {
        // Works on a copy, as the other tests share the array.
        var huge = s_jpeg.ToArray();
        // After the two marker bytes come the length (2) and the precision (1), then height and
        // width with 2 bytes each. Filled with 0x3F they are 16191 each, or 262 million pixels.
        var size = huge.AsSpan().IndexOf<byte>([0xFF, 0xC0]) + 5;
        huge.AsSpan(size, 4).Fill(0x3F);
        Assert.Contains("pixels", Assert.Throws<InvalidDataException>(() => PictureReader.Read(huge)).Message);
    }
}
