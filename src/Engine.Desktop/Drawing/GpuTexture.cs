using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Graphics;
using Raylib_cs;
using PixelFormat = Engine.Graphics.PixelFormat;

namespace Engine.Desktop.Drawing;

/// <summary>
/// The GPU copy of a texture. Colours are premultiplied by their alpha, so that filtering never bleeds
/// the invisible colours around a shape into its edge.
/// </summary>
internal sealed unsafe class GpuTexture
{
    private readonly uint _id;

    private GpuTexture(Texture texture)
    {
        if (texture.Mipmaps)
        {
            var content = Mipmaps.Append(Stored(texture, texture.Pixels), texture.Width, texture.Height, out var levels);
            fixed (byte* pixels = content)
                _id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, FormatOf(texture), levels);
        }
        else
        {
            // The lower part of a partly filled page is empty, and is uploaded once it is used.
            var used = texture.Pixels.AsSpan().LastIndexOfAnyExcept((byte)0) + 1;
            _id = Rlgl.LoadTexture(null, texture.Width, texture.Height, FormatOf(texture), 1);
            Update(texture, 0, (int)MathF.Ceiling(used / (float)StrideOf(texture)));
        }
        var filter = texture.Smooth ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_MIN_FILTER, texture.Mipmaps ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : filter);
        var wrap = texture.Repeat ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(_id, Rlgl.TEXTURE_WRAP_T, wrap);
    }

    ~GpuTexture() => Leftovers.AddTexture(_id);

    public static void Bind(int slot, uint id)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(id);
    }

    public static void Bind(int slot, Texture texture)
    {
        // An upload unbinds the active slot's texture, so it must happen in the slot that is about to be set.
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(IdOf(texture));
    }

    /// <summary>Returns the texture's GPU handle, and uploads or updates it if necessary.</summary>
    private static uint IdOf(Texture texture)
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

    private void Update(Texture texture, int from, int to)
    {
        var stride = StrideOf(texture);
        fixed (byte* pixels = Stored(texture, texture.Pixels.AsSpan(from * stride, (to - from) * stride)))
            Rlgl.UpdateTexture(_id, 0, from, texture.Width, to - from, FormatOf(texture), pixels);
    }

    private static int StrideOf(Texture texture) => texture.Pixels.Length / texture.Height;

    private static ReadOnlySpan<byte> Stored(Texture texture, ReadOnlySpan<byte> pixels) =>
        texture.Format == PixelFormat.Rgba ? Multiplied(pixels) : pixels;

    private static Raylib_cs.PixelFormat FormatOf(Texture texture) => texture.Format == PixelFormat.Rgba
        ? Raylib_cs.PixelFormat.UncompressedR8G8B8A8
        : Raylib_cs.PixelFormat.UncompressedGrayscale;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static byte[] Multiplied(ReadOnlySpan<byte> pixels)
    {
        var result = new byte[pixels.Length];
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var to = MemoryMarshal.Cast<byte, uint>(result.AsSpan());
        for (var i = 0; i < from.Length; i++)
        {
            // Most of a page that still fills up is empty.
            if (from[i] == 0)
                continue;
            var (color, alpha) = (from[i], from[i] >> 24);
            to[i] = alpha == 255 ? color
                : Part(color, 0, alpha) | Part(color, 8, alpha) | Part(color, 16, alpha) | alpha << 24;
        }
        return result;
    }

    private static uint Part(uint color, int shift, uint alpha) => ((color >> shift & 255) * alpha + 127) / 255 << shift;
}
