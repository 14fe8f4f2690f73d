using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Graphics;

public static class TexturePacker
{
    /// <summary>Scales textures into the cells of one square texture. One that is null or has no colours becomes white.</summary>
    /// <param name="areas">Where each one lies: x, y, width and height from 0 to 1.</param>
    public static Texture Pack(IReadOnlyList<Texture?> textures, int size, out Vector4[] areas)
    {
        var packed = new Texture(size, size) { Mipmaps = true };
        var columns = Math.Max(1, (int)MathF.Ceiling(MathF.Sqrt(textures.Count)));
        var cell = size / columns;
        areas = new Vector4[textures.Count];
        for (var i = 0; i < textures.Count; i++)
        {
            var (left, top) = (i % columns * cell, i / columns * cell);
            Copy(textures[i] is { Format: PixelFormat.Rgba } texture ? texture : Texture.White, packed, left, top, cell);
            areas[i] = new Vector4(left, top, cell, cell) / size;
        }
        return packed;
    }

    private static void Copy(Texture source, Texture target, int left, int top, int cell)
    {
        var from = MemoryMarshal.Cast<byte, Rgba>(source.Pixels.AsSpan());
        var to = MemoryMarshal.Cast<byte, Rgba>(target.Pixels.AsSpan());
        for (var y = 0; y < cell; y++)
        {
            for (var x = 0; x < cell; x++)
                to[(top + y) * target.Width + left + x] = from[y * source.Height / cell * source.Width + x * source.Width / cell];
        }
    }
}
