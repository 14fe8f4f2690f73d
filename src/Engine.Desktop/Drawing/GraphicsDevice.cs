using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws frames into the window.</summary>
/// <param name="isSmooth">Whether what is drawn off-screen first is anti-aliased, too.</param>
internal sealed unsafe class GraphicsDevice(bool isSmooth) : IGraphicsDevice
{
    /// <summary>Depth is in [0, 1] in the engine and in [-1, 1] in the driver.</summary>
    private static readonly Matrix4x4 s_depthToDriver = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    private readonly QuadPainter _quads = new();
    private readonly SurfacePainter _surfaces = new();
    private readonly ScreenPainter _screen = new(isSmooth);
    private GraphicsQuality _quality = GraphicsQuality.Default;
    private Frame? _shown;

    public VirtualScreen Screen => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    public GraphicsQuality Quality
    {
        get => _quality;
        set
        {
            if (value.VerticalSync && !_quality.VerticalSync)
                Raylib.SetWindowState(ConfigFlags.VSyncHint);
            else if (!value.VerticalSync && _quality.VerticalSync)
                Raylib.ClearWindowState(ConfigFlags.VSyncHint);
            _quality = value;
        }
    }

    public GraphicsInfo Info => Driver.ReadInfo();

    public int RefreshRate
    {
        get
        {
            // Reading the rate of a monitor that was just switched off crashes the library. Its width is 0 then.
            var monitor = Raylib.GetCurrentMonitor();
            return Raylib.GetMonitorWidth(monitor) > 0 ? Raylib.GetMonitorRefreshRate(monitor) : 0;
        }
    }

    public static Matrix4x4 ToClip(Viewpoint view) => view.View * view.Projection * s_depthToDriver;

    public void Draw(Frame frame)
    {
        _shown = frame;
        Leftovers.Free();
        if (!Raylib.IsWindowMinimized())
            Paint(frame);
    }

    public Texture? Capture()
    {
        if (_shown == null)
            return null;
        Paint(_shown);      // the back buffer is undefined after a swap
        var (width, height) = (_shown.Screen.WindowWidth, _shown.Screen.WindowHeight);
        var pixels = Rlgl.ReadScreenPixels(width, height);
        var copy = new ReadOnlySpan<byte>(pixels, width * height * 4).ToArray();
        Raylib.MemFree(pixels);
        return new Texture(width, height, pixels: copy);
    }

    private void Paint(Frame frame)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, frame.Screen.WindowWidth, frame.Screen.WindowHeight);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        for (var i = 0; i < frame.Lists.Length; i++)
        {
            var list = frame.Lists[i];
            var area = WindowArea.Of(list.View, frame.Screen);
            _quads.Load(i, list);
            if (list.Order == DrawOrder.Added)
                DrawAsAdded(i, list, area);
            else
                DrawByDepth(i, list, area);
        }
        Rlgl.DisableVertexArray();
    }

    private void DrawByDepth(int index, DrawList list, in WindowArea area)
    {
        var toClip = ToClip(list.View);
        var effects = list.Effects;
        var isOffScreen = effects != null && (effects.Bloom || effects.HighRange || _quality.RenderScale < 1);
        var target = isOffScreen ? area.Scaled(_quality.RenderScale) : area;
        _surfaces.Load(index, list, toClip, target.Height, _quality.ShadowResolution);
        if (effects is { Vignette: true })
            _screen.PrepareVignette(effects, area);
        if (isOffScreen)
            _screen.BeginOffScreen(effects!, target);
        else
            area.Use();

        Clear(list.View, target);
        _surfaces.Begin();
        _surfaces.DrawAll();
        list.SortBatches();
        _quads.Begin(list, toClip, target.Size);
        foreach (var batch in list.Batches)
            _quads.Draw(index, list, batch);

        if (effects is { Vignette: true })
            _screen.DrawVignette();
        if (isOffScreen)
            _screen.CopyToWindow(effects!, area);
    }

    private void DrawAsAdded(int index, DrawList list, in WindowArea area)
    {
        var toClip = ToClip(list.View);
        _surfaces.Load(index, list, toClip, area.Height, shadowResolution: 0);
        area.Use();
        Clear(list.View, area);
        DrawKind? last = null;
        foreach (var step in list.Steps)
        {
            if (step.Kind == DrawKind.Quads)
            {
                if (last != DrawKind.Quads)
                    _quads.Begin(list, toClip, area.Size);
                _quads.Draw(index, list, list.Batches[step.Index]);
            }
            else if (step.Kind == DrawKind.Mesh)
            {
                if (last != DrawKind.Mesh)
                    _surfaces.Begin();
                _surfaces.DrawOne(step.Index);
            }
            else
            {
                Clear(Backdrop.Depth, default, area);
            }
            last = step.Kind;
        }
    }

    private static void Clear(Viewpoint view, in WindowArea area) => Clear(view.Backdrop, view.Background, area);

    private static void Clear(Backdrop backdrop, Rgba color, in WindowArea area)
    {
        if (backdrop == Backdrop.Keep)
            return;
        Rlgl.EnableDepthMask();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(area.Left, area.Bottom, area.Width, area.Height);
        Rlgl.ClearColor(color.R, color.G, color.B, 255);
        var clearsColor = backdrop == Backdrop.Color;
        Rlgl.ColorMask(clearsColor, clearsColor, clearsColor, clearsColor);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }
}
