/*
 * Encodes an RGBA texture as a PNG, and checks a PNG's claimed sizes before PictureReader decodes
 * it. Write sends the signature, then IHDR, a single IDAT and IEND, each through WriteChunk, which
 * frames the body with its length and checksum. HasPlausibleSizes walks the chunks, gathers the
 * IDAT bodies and lets UnpacksToAtMost measure what they inflate to.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine.Graphics;

/// <summary>Writes PNG files; <see cref="PictureReader"/> reads them.</summary>
public static class Png
{
    private const byte RgbaColorType = 6;

    /// <summary>In bytes: four channels of 16 bits.</summary>
    private const int LargestPixel = 8;

    internal static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>Writes an RGBA texture.</summary>
    public static void Write(Texture texture, Stream stream)
    {
        if (texture.Format != PixelFormat.Rgba)
            throw new ArgumentException("Only pictures with colours can be written.", nameof(texture));
        stream.Write(Signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, texture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], texture.Height);
        header[8] = 8;
        header[9] = RgbaColorType;
        WriteChunk(stream, "IHDR"u8, header);

        using var packed = new MemoryStream();
        // Disposing the compressor writes its last bytes, so this block must end before packed is
        // read; leaveOpen keeps packed.Length readable.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            var row = texture.Width * 4;
            for (var y = 0; y < texture.Height; y++)
            {
                // Each row starts with its filter type; 0 means unfiltered.
                zlib.WriteByte(0);
                zlib.Write(texture.Pixels, y * row, row);
            }
        }
        WriteChunk(stream, "IDAT"u8, packed.GetBuffer().AsSpan(0, (int)packed.Length));
        WriteChunk(stream, "IEND"u8, []);
    }

    /// <summary>
    /// Returns false if a chunk claims more bytes than the file has, or if the pixels unpack to more than such a picture can
    /// need. A decoder would reserve memory for all of it.
    /// </summary>
    internal static bool HasPlausibleSizes(ReadOnlySpan<byte> file, int width, int height)
    {
        const int Head = 8;
        const int Checksum = 4;
        using var packed = new MemoryStream();
        var rest = file[Signature.Length..];
        while (rest.Length >= Head && !rest[4..Head].SequenceEqual("IEND"u8))
        {
            var length = BinaryPrimitives.ReadUInt32BigEndian(rest);
            // Past this check the length is below rest.Length, so the casts to int can't overflow.
            if (length > rest.Length - Head)
                return false;
            if (rest[4..Head].SequenceEqual("IDAT"u8))
                packed.Write(rest.Slice(Head, (int)length));
            // A last chunk may lack its checksum; Min then leaves rest empty, which ends the loop.
            rest = rest[Math.Min(rest.Length, Head + (int)length + Checksum)..];
        }
        packed.Position = 0;
        // The extra column and row leave room for filter bytes: 100 x 50 allows 41208 bytes, while
        // 16-bit RGBA needs 50 * 801 = 40050.
        return UnpacksToAtMost(packed, (width + 1L) * (height + 1L) * LargestPixel);
    }

    /// <summary>
    /// Counts the output without keeping it and stops once the limit is passed. Damaged data makes
    /// Read throw InvalidDataException.
    /// </summary>
    private static bool UnpacksToAtMost(Stream packed, long limit)
    {
        using var pixels = new ZLibStream(packed, CompressionMode.Decompress);
        Span<byte> part = stackalloc byte[4096];
        for (int count; (count = pixels.Read(part)) > 0;)
        {
            limit -= count;
            if (limit < 0)
                return false;
        }
        return true;
    }

    private static void WriteChunk(Stream stream, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> body)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, body.Length);
        stream.Write(number);
        stream.Write(kind);
        stream.Write(body);
        // The checksum covers kind and body, but not the length.
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Crc32.Append(Crc32.Append(uint.MaxValue, kind), body));
        stream.Write(number);
    }
}
