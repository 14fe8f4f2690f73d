namespace Engine.Desktop.Drawing;

/// <summary>Generates mipmaps. A software driver would compile shaders of its own to do so.</summary>
internal static class Mipmaps
{
    /// <summary>Returns the pixels followed by those of each mipmap level, down to a single pixel.</summary>
    public static byte[] Append(ReadOnlySpan<byte> pixels, int width, int height, out int levels)
    {
        var channels = pixels.Length / (width * height);
        var all = new List<byte>(pixels.Length * 4 / 3 + channels);
        all.AddRange(pixels);
        for (levels = 1; width > 1 || height > 1; levels++)
        {
            pixels = Halve(pixels, ref width, ref height, channels);
            all.AddRange(pixels);
        }
        return [.. all];
    }

    private static byte[] Halve(ReadOnlySpan<byte> pixels, ref int width, ref int height, int channels)
    {
        var stride = width * channels;
        var (right, below) = (width > 1 ? channels : 0, height > 1 ? stride : 0);
        (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        var half = new byte[width * height * channels];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width * channels; x++)
            {
                var at = y * 2 * stride + x / channels * 2 * channels + x % channels;
                half[y * width * channels + x] = (byte)((pixels[at] + pixels[at + right] + pixels[at + below] + pixels[at + right + below] + 2) / 4);
            }
        }
        return half;
    }
}
