using System.Numerics;

namespace Engine.Graphics;

/// <summary>
/// The screen that the game is made for: 1920 x 1080 units, origin in the centre, y up. The window shows it as
/// large as it fits, with bars where its shape differs.
/// </summary>
public readonly record struct VirtualScreen(int WindowWidth, int WindowHeight)
{
    public const int Width = 1920;
    public const int Height = 1080;
    public const float Aspect = Width / (float)Height;

    /// <summary>Pixels of the window for one unit.</summary>
    public float Scale => Math.Max(Math.Min(WindowWidth / (float)Width, WindowHeight / (float)Height), 1e-3f);

    public int PictureWidth => Math.Max((int)MathF.Round(Width * Scale), 1);
    public int PictureHeight => Math.Max((int)MathF.Round(Height * Scale), 1);
    public int PictureLeft => (WindowWidth - PictureWidth) / 2;
    public int PictureTop => (WindowHeight - PictureHeight) / 2;

    /// <summary>From a pixel of the window (origin top left, y down) to the virtual screen.</summary>
    public Vector2 FromWindow(Vector2 pixel) => new(
        (pixel.X - PictureLeft) / Scale - Width / 2f,
        Height / 2f - (pixel.Y - PictureTop) / Scale);

    public Vector2 ToWindow(Vector2 point) => new(
        (point.X + Width / 2f) * Scale + PictureLeft,
        (Height / 2f - point.Y) * Scale + PictureTop);
}
