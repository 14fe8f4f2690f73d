using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A camera's viewport in window pixels, from the bottom left.</summary>
internal readonly record struct WindowArea(int Left, int Bottom, int Width, int Height)
{
    public Vector2 Size => new(Width, Height);

    public static WindowArea Of(Viewpoint view, VirtualScreen screen) => new(
        screen.PictureLeft + (int)(view.Area.X * screen.PictureWidth),
        screen.WindowHeight - screen.PictureTop - screen.PictureHeight + (int)(view.Area.Y * screen.PictureHeight),
        Math.Max((int)(view.Area.Z * screen.PictureWidth), 1),
        Math.Max((int)(view.Area.W * screen.PictureHeight), 1));

    /// <summary>Returns the area of an off-screen target that is smaller by a factor.</summary>
    public WindowArea Scaled(float scale) => new(0, 0, Math.Max((int)(Width * scale), 1), Math.Max((int)(Height * scale), 1));

    /// <summary>Draws go here until another target is chosen.</summary>
    public void Use()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(Left, Bottom, Width, Height);
    }
}
