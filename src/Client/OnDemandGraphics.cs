using Engine.Graphics;

namespace Client;

/// <summary>Draws only the frames that are captured, because a software renderer is too slow to keep up with a server.</summary>
internal sealed class OnDemandGraphics(IGraphicsDevice device) : IGraphicsDevice
{
    private Frame? _latest;

    public VirtualScreen Screen => device.Screen;
    public GraphicsQuality Quality { get => device.Quality; set => device.Quality = value; }
    public GraphicsInfo Info => device.Info;

    public void Draw(Frame frame) => _latest = frame;

    public Texture? Capture()
    {
        if (_latest != null)
            device.Draw(_latest);
        return device.Capture();
    }
}
