using StbImageSharp;

namespace Engine.Graphics;

/// <summary>Decodes PNG and JPEG files, which may come from the web and be hostile.</summary>
public static class PictureReader
{
    public const int MaxBytes = 16 << 20;
    private const int MaxPixels = 4096 * 2048;

    private static ReadOnlySpan<byte> JpegSignature => [0xFF, 0xD8, 0xFF];

    /// <exception cref="InvalidDataException">The data is damaged, too large, or neither PNG nor JPEG.</exception>
    public static Texture Read(byte[] data, string name = "")
    {
        if (!data.AsSpan().StartsWith(JpegSignature) && !data.AsSpan().StartsWith(Png.Signature))
            throw new InvalidDataException($"'{name}' is not a PNG or JPEG file.");
        if (data.Length > MaxBytes)
            throw new InvalidDataException($"The picture '{name}' has more than {MaxBytes} bytes.");
        try
        {
            if (ImageInfo.FromStream(new BoundedStream(data)) is not { } info || (long)info.Width * info.Height is <= 0 or > MaxPixels)
                throw new InvalidDataException($"The picture '{name}' is damaged or has more than {MaxPixels} pixels.");
            if (data.AsSpan().StartsWith(Png.Signature) && !Png.HasPlausibleSizes(data, info.Width, info.Height))
                throw new InvalidDataException($"The picture '{name}' claims to be larger than it is.");
            var picture = ImageResult.FromStream(new BoundedStream(data), ColorComponents.RedGreenBlueAlpha);
            return new Texture(picture.Width, picture.Height, pixels: picture.Data) { Name = name };
        }
        catch (Exception e) when (e is InvalidOperationException or ArgumentException or IndexOutOfRangeException or IOException)
        {
            throw new InvalidDataException($"The picture '{name}' is damaged.", e);
        }
    }

    /// <summary>The decoder only notices the end at exactly the last byte, and would loop forever after seeking past it.</summary>
    private sealed class BoundedStream(byte[] data) : MemoryStream(data, writable: false)
    {
        public override long Seek(long offset, SeekOrigin loc) => Position = Math.Min(base.Seek(offset, loc), Length);
    }
}
