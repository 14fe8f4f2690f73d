using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine.Graphics;

/// <summary>Reads and writes PNG pictures. Interlaced ones and those with 16 bits a colour aren't read.</summary>
public static class Png
{
    private const int MaxSide = 16384;
    private static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    private enum ColorType : byte
    {
        Gray = 0,
        Rgb = 2,
        Palette = 3,
        GrayAlpha = 4,
        Rgba = 6,
    }

    /// <exception cref="InvalidDataException">The data is damaged or of a kind that isn't read.</exception>
    public static Texture Read(ReadOnlySpan<byte> data, string name = "")
    {
        if (!data.StartsWith(Signature))
            throw new InvalidDataException($"'{name}' is no PNG picture.");
        try
        {
            return ReadChunks(data[Signature.Length..], name);
        }
        catch (Exception e) when (e is ArgumentException or IndexOutOfRangeException or EndOfStreamException)
        {
            throw new InvalidDataException($"The picture '{name}' is damaged.", e);
        }
    }

    /// <summary>Writes a picture with red, green, blue and alpha.</summary>
    public static void Write(Texture texture, Stream stream)
    {
        if (texture.Format != PixelFormat.Rgba)
            throw new ArgumentException("Only pictures with colours can be written.", nameof(texture));
        stream.Write(Signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, texture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], texture.Height);
        header[8] = 8;
        header[9] = (byte)ColorType.Rgba;
        WriteChunk(stream, "IHDR"u8, header);

        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            var row = texture.Width * 4;
            for (var y = 0; y < texture.Height; y++)
            {
                zlib.WriteByte(0);
                zlib.Write(texture.Pixels, y * row, row);
            }
        }
        WriteChunk(stream, "IDAT"u8, packed.GetBuffer().AsSpan(0, (int)packed.Length));
        WriteChunk(stream, "IEND"u8, []);
    }

    private static Texture ReadChunks(ReadOnlySpan<byte> data, string name)
    {
        var (width, height, bits, type) = (0, 0, 0, ColorType.Rgba);
        ReadOnlySpan<byte> palette = default, alphas = default;
        using var packed = new MemoryStream();
        while (!data.IsEmpty)
        {
            var length = BinaryPrimitives.ReadInt32BigEndian(data);
            var kind = data.Slice(4, 4);
            var body = data.Slice(8, length);
            data = data[(length + 12)..];
            if (kind.SequenceEqual("IHDR"u8))
            {
                width = BinaryPrimitives.ReadInt32BigEndian(body);
                height = BinaryPrimitives.ReadInt32BigEndian(body[4..]);
                (bits, type) = (body[8], (ColorType)body[9]);
                if (width is <= 0 or > MaxSide || height is <= 0 or > MaxSide || body[12] != 0 || bits > 8)
                    throw new InvalidDataException($"The picture '{name}' is of a kind that isn't read ({width} x {height}, {bits} bits, interlace {body[12]}).");
            }
            else if (kind.SequenceEqual("PLTE"u8))
            {
                palette = body;
            }
            else if (kind.SequenceEqual("tRNS"u8))
            {
                alphas = body;
            }
            else if (kind.SequenceEqual("IDAT"u8))
            {
                packed.Write(body);
            }
            else if (kind.SequenceEqual("IEND"u8))
            {
                break;
            }
        }
        if (width == 0)
            throw new InvalidDataException($"The picture '{name}' has no header.");
        var channels = type switch { ColorType.Rgb => 3, ColorType.GrayAlpha => 2, ColorType.Rgba => 4, _ => 1 };
        packed.Position = 0;
        var rows = Unpack(packed, width, height, bits, channels);
        return new Texture(width, height, pixels: Expand(rows, width, height, bits, type, palette, alphas)) { Name = name };
    }

    /// <summary>Unpacks the rows and takes back the filter of each.</summary>
    private static byte[] Unpack(Stream packed, int width, int height, int bits, int channels)
    {
        var stride = (width * bits * channels + 7) / 8;
        var step = Math.Max(1, bits * channels / 8);
        var rows = new byte[stride * height];
        using var zlib = new ZLibStream(packed, CompressionMode.Decompress);
        var above = new byte[stride];
        for (var y = 0; y < height; y++)
        {
            var filter = zlib.ReadByte();
            var row = rows.AsSpan(y * stride, stride);
            zlib.ReadExactly(row);
            for (var x = 0; x < stride; x++)
            {
                var left = x >= step ? row[x - step] : 0;
                var corner = x >= step ? above[x - step] : 0;
                row[x] += (byte)(filter switch
                {
                    0 => 0,
                    1 => left,
                    2 => above[x],
                    3 => (left + above[x]) / 2,
                    4 => Paeth(left, above[x], corner),
                    _ => throw new InvalidDataException($"Row {y} of a picture has the unknown filter {filter}."),
                });
            }
            row.CopyTo(above);
        }
        return rows;
    }

    private static int Paeth(int left, int above, int corner)
    {
        var guess = left + above - corner;
        var (toLeft, toAbove, toCorner) = (Math.Abs(guess - left), Math.Abs(guess - above), Math.Abs(guess - corner));
        if (toLeft <= toAbove && toLeft <= toCorner)
            return left;
        return toAbove <= toCorner ? above : corner;
    }

    private static byte[] Expand(byte[] rows, int width, int height, int bits, ColorType type, ReadOnlySpan<byte> palette, ReadOnlySpan<byte> alphas)
    {
        if (type == ColorType.Rgba)
            return rows;
        var pixels = new byte[width * height * 4];
        var stride = rows.Length / height;
        for (var i = 0; i < width * height; i++)
        {
            var row = rows.AsSpan(i / width * stride, stride);
            var x = i % width;
            var pixel = pixels.AsSpan(i * 4, 4);
            pixel[3] = 255;
            switch (type)
            {
                case ColorType.Rgb:
                    row.Slice(x * 3, 3).CopyTo(pixel);
                    break;
                case ColorType.GrayAlpha:
                    pixel[..3].Fill(row[x * 2]);
                    pixel[3] = row[x * 2 + 1];
                    break;
                case ColorType.Palette:
                    var index = Sample(row, x, bits);
                    palette.Slice(index * 3, 3).CopyTo(pixel);
                    if (index < alphas.Length)
                        pixel[3] = alphas[index];
                    break;
                default:
                    pixel[..3].Fill((byte)(Sample(row, x, bits) * 255 / ((1 << bits) - 1)));
                    break;
            }
        }
        return pixels;
    }

    private static int Sample(ReadOnlySpan<byte> row, int x, int bits)
    {
        var at = x * bits;
        return row[at / 8] >> (8 - bits - at % 8) & ((1 << bits) - 1);
    }

    private static void WriteChunk(Stream stream, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> body)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, body.Length);
        stream.Write(number);
        stream.Write(kind);
        stream.Write(body);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Crc32.Append(Crc32.Append(uint.MaxValue, kind), body));
        stream.Write(number);
    }
}
