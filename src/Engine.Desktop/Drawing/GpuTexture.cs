using Engine.Graphics;
using Raylib_cs;
using PixelFormat = Engine.Graphics.PixelFormat;

namespace Engine.Desktop.Drawing;

/// <summary>
/// The driver's copy of a texture. Colours are stored multiplied by their alpha, so that smoothing never draws
/// the invisible colours around a shape into its edge.
/// </summary>
sealed unsafe class GpuTexture
{
    readonly uint _id;

    GpuTexture(Texture texture)
    {
        var format = FormatOf(texture);
        fixed (byte* pixels = texture.Format == PixelFormat.Rgba ? Multiplied(texture.Pixels) : texture.Pixels)
            _id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, format, 1);
        if (texture.Mipmaps)
        {
            int levels;
            Rlgl.GenTextureMipmaps(_id, texture.Width, texture.Height, format, &levels);
        }
        var filter = texture.Smooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_MIN_FILTER, texture.Mipmaps ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : filter);
        var wrap = texture.Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_T, wrap);
    }

    ~GpuTexture() => Leftovers.AddTexture(_id);

    /// <summary>The driver's number of the texture, made or brought up to date when needed.</summary>
    public static uint IdOf(Texture texture)
    {
        if (texture.DeviceCopy is not GpuTexture copy)
        {
            texture.DeviceCopy = copy = new GpuTexture(texture);
            texture.ClearChanges();
        }
        else if (texture.ChangedRows is var (from, to) && to > from)
        {
            copy.Update(texture, from, to);
            texture.ClearChanges();
        }
        return copy._id;
    }

    void Update(Texture texture, int from, int to)
    {
        var stride = texture.Pixels.Length / texture.Height;
        var rows = texture.Pixels.AsSpan(from * stride, (to - from) * stride);
        fixed (byte* pixels = texture.Format == PixelFormat.Rgba ? Multiplied(rows) : rows)
            Rlgl.UpdateTexture(_id, 0, from, texture.Width, to - from, FormatOf(texture), pixels);
    }

    static Raylib_cs.PixelFormat FormatOf(Texture texture) => texture.Format == PixelFormat.Rgba
        ? Raylib_cs.PixelFormat.UncompressedR8G8B8A8
        : Raylib_cs.PixelFormat.UncompressedGrayscale;

    static Span<byte> Multiplied(ReadOnlySpan<byte> pixels)
    {
        var result = pixels.ToArray();
        for (var i = 0; i < result.Length; i += 4)
        {
            var alpha = result[i + 3];
            if (alpha == 255)
                continue;
            for (var c = i; c < i + 3; c++)
                result[c] = (byte)((result[c] * alpha + 127) / 255);
        }
        return result;
    }
}
