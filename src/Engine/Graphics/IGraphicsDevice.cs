namespace Engine.Graphics;

/// <summary>How much work the pictures of the world may take.</summary>
public record struct GraphicsQuality(float RenderScale, int ShadowResolution, bool VerticalSync, int FramesPerSecond)
{
    public static GraphicsQuality Default { get; } = new(1, 2048, true, 60);
}

/// <summary>Shows frames.</summary>
public interface IGraphicsDevice
{
    VirtualScreen Screen { get; }
    GraphicsQuality Quality { get; set; }
    GraphicsInfo Info => GraphicsInfo.None;

    /// <summary>Of the display, in hertz; 0 without one.</summary>
    int RefreshRate => 0;

    void Draw(Frame frame);

    /// <summary>The picture that was drawn last; none where nothing is drawn.</summary>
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
