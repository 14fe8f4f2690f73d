using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>An off-screen framebuffer.</summary>
internal sealed unsafe class RenderTarget(bool hasDepth)
{
    private uint _buffer;
    private int _width;
    private int _height;
    private bool _highRange;

    public uint Texture { get; private set; }
    public int Width => _width;
    public int Height => _height;

    /// <summary>Draws go here until another target or the window is chosen.</summary>
    public void Use(int width, int height, bool highRange = false)
    {
        if ((width, height, highRange) != (_width, _height, _highRange))
            Resize(width, height, highRange);
        Rlgl.EnableFramebuffer(_buffer);
        Rlgl.Viewport(0, 0, width, height);
    }

    private void Resize(int width, int height, bool highRange)
    {
        if (_buffer != 0)
        {
            Rlgl.UnloadFramebuffer(_buffer);        // together with its depth buffer
            Rlgl.UnloadTexture(Texture);
        }
        (_width, _height, _highRange) = (width, height, highRange);
        var format = highRange ? PixelFormat.UncompressedR16G16B16A16 : PixelFormat.UncompressedR8G8B8A8;
        Texture = Rlgl.LoadTexture(null, width, height, format, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        _buffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_buffer, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (hasDepth)
        {
            var depth = Rlgl.LoadTextureDepth(width, height, true);
            Rlgl.FramebufferAttach(_buffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        }
    }
}
