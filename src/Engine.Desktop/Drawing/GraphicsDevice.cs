using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws frames into the window.</summary>
sealed unsafe class GraphicsDevice : IGraphicsDevice
{
    readonly QuadPainter _quads = new();
    Frame? _shown;

    public VirtualScreen Screen => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    public GraphicsQuality Quality { get; set; } = GraphicsQuality.Default;

    public void Draw(Frame frame)
    {
        _shown = frame;
        Leftovers.Free();
        var lists = frame.Lists;
        for (var i = 0; i < lists.Length; i++)
            _quads.Load(i, lists[i]);

        Rlgl.Viewport(0, 0, frame.Screen.WindowWidth, frame.Screen.WindowHeight);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        for (var i = 0; i < lists.Length; i++)
            Draw(frame.Screen, i, lists[i]);
    }

    public Texture? Capture()
    {
        if (_shown == null)
            return null;
        Draw(_shown);       // what was shown is no longer in the driver's hands
        var screen = Screen;
        var pixels = Rlgl.ReadScreenPixels(screen.WindowWidth, screen.WindowHeight);
        var copy = new ReadOnlySpan<byte>(pixels, screen.WindowWidth * screen.WindowHeight * 4).ToArray();
        Raylib.MemFree(pixels);
        return new Texture(screen.WindowWidth, screen.WindowHeight, pixels: copy);
    }

    void Draw(VirtualScreen screen, int index, DrawList list)
    {
        var area = list.View.Area;
        var left = screen.PictureLeft + (int)(area.X * screen.PictureWidth);
        var bottom = screen.PictureTop + (int)(area.Y * screen.PictureHeight);
        var size = new Vector2((int)(area.Z * screen.PictureWidth), (int)(area.W * screen.PictureHeight));
        Rlgl.Viewport(left, bottom, (int)size.X, (int)size.Y);
        Clear(list.View, left, bottom, size);

        var toClip = list.View.View * list.View.Projection * s_depthToDriver;
        _quads.Begin(list, toClip, size);
        foreach (var batch in list.Batches)
            _quads.Draw(index, batch);
    }

    /// <summary>The driver wants distances from -1 to 1.</summary>
    static readonly Matrix4x4 s_depthToDriver = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    static void Clear(Viewpoint view, int left, int bottom, Vector2 size)
    {
        if (view.Backdrop == Backdrop.Keep)
            return;
        Rlgl.EnableDepthMask();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(left, bottom, (int)size.X, (int)size.Y);
        Rgba color = view.Background;
        Rlgl.ClearColor(color.R, color.G, color.B, 255);
        var keepsColor = view.Backdrop == Backdrop.Depth;
        Rlgl.ColorMask(!keepsColor, !keepsColor, !keepsColor, !keepsColor);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }
}
