using StbImageSharp;

namespace Engine.Graphics;

/// <summary>Reads pictures that come from outside, PNG or JPEG: their first bytes tell which.</summary>
public static class PictureReader
{
    private static ReadOnlySpan<byte> JpegSignature => [0xFF, 0xD8, 0xFF];

    /// <exception cref="InvalidDataException">The data is damaged or of a kind that isn't read.</exception>
    public static Texture Read(byte[] data, string name = "") =>
        data.AsSpan().StartsWith(JpegSignature) ? ReadJpeg(data, name) : Png.Read(data, name);

    private static Texture ReadJpeg(byte[] data, string name)
    {
        try
        {
            var picture = ImageResult.FromMemory(data, ColorComponents.RedGreenBlueAlpha);
            return new Texture(picture.Width, picture.Height, pixels: picture.Data) { Name = name };
        }
        catch (Exception e) when (e is InvalidOperationException or ArgumentException or IndexOutOfRangeException)
        {
            throw new InvalidDataException($"The picture '{name}' is damaged.", e);
        }
    }
}
