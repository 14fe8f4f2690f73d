namespace Engine.Graphics;

/// <summary>The quality settings for rendering the world.</summary>
public record struct GraphicsQuality(float RenderScale, int ShadowResolution, bool VerticalSync, int FramesPerSecond)
{
    public static GraphicsQuality Default { get; } = new(1, 2048, true, 60);
}

/// <summary>Renders frames.</summary>
public interface IGraphicsDevice
{
    VirtualScreen Screen { get; }
    GraphicsQuality Quality { get; set; }
    GraphicsInfo Info => GraphicsInfo.None;

    /// <summary>Of the display, in hertz; 0 without one.</summary>
    int RefreshRate => 0;

    void Draw(Frame frame);

    /// <summary>Returns the last rendered frame, or null if the device renders nothing.</summary>
    Texture? Capture();
}

/// <summary>Draws nothing, for tests, checks and servers.</summary>
public sealed class HeadlessGraphics : IGraphicsDevice
{
    public VirtualScreen Screen { get; set; } = new(VirtualScreen.Width, VirtualScreen.Height);
    public GraphicsQuality Quality { get; set; } = GraphicsQuality.Default;

    public void Draw(Frame frame)
    {
    }

    public Texture? Capture() => null;
}
