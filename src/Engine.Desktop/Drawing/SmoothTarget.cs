using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>An off-screen framebuffer with depth and anti-aliasing. Its picture has to be copied before it can be used as a texture.</summary>
internal sealed class SmoothTarget
{
    private const int ReadBuffer = 0x8CA8;
    private const int Rgba8 = 0x8058, Rgba16F = 0x881A, Depth24 = 0x81A6;

    private uint _buffer;
    private uint _color;
    private (int Width, int Height, bool HighRange) _size;

    /// <summary>Draws go here until another target or the window is chosen.</summary>
    public void Use(int width, int height, bool highRange)
    {
        if ((width, height, highRange) != _size)
            Resize(width, height, highRange);
        Rlgl.EnableFramebuffer(_buffer);
        Rlgl.Viewport(0, 0, width, height);
    }

    /// <summary>Copies the picture into a target of the same size and range.</summary>
    public void CopyTo(RenderTarget target)
    {
        var (width, height, highRange) = _size;
        target.Use(width, height, highRange);
        Rlgl.BindFramebuffer(ReadBuffer, _buffer);
        Driver.CopyPicture(width, height);
    }

    private void Resize(int width, int height, bool highRange)
    {
        if (_buffer != 0)
        {
            Rlgl.UnloadFramebuffer(_buffer);        // together with its depth buffer
            Driver.FreeSmoothBuffer(_color);
        }
        _size = (width, height, highRange);
        _buffer = Rlgl.LoadFramebuffer();
        _color = Driver.LoadSmoothBuffer(highRange ? Rgba16F : Rgba8, width, height);
        Attach(_color, FramebufferAttachType.ColorChannel0);
        Attach(Driver.LoadSmoothBuffer(Depth24, width, height), FramebufferAttachType.Depth);
    }

    private void Attach(uint part, FramebufferAttachType place) =>
        Rlgl.FramebufferAttach(_buffer, part, place, FramebufferAttachTextureType.Renderbuffer, 0);
}
