using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws frames into the window.</summary>
internal sealed unsafe class GraphicsDevice : IGraphicsDevice
{
    /// <summary>Depth is in [0, 1] in the engine and in [-1, 1] in the driver.</summary>
    public static readonly Matrix4x4 DepthToDriver = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    private readonly QuadPainter _quads = new();
    private readonly SurfacePainter _surfaces = new();
    private readonly ScreenPainter _screen = new();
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

    public GraphicsInfo Info => DriverInfo.Read();

    public int RefreshRate => Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());

    public void Draw(Frame frame)
    {
        _shown = frame;
        Leftovers.Free();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, frame.Screen.WindowWidth, frame.Screen.WindowHeight);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        for (var i = 0; i < frame.Lists.Length; i++)
            Draw(i, frame.Lists[i], WindowArea.Of(frame.Lists[i].View, frame.Screen));
        Rlgl.DisableVertexArray();
    }

    public Texture? Capture()
    {
        if (_shown == null)
            return null;
        Draw(_shown);       // the back buffer is undefined after a swap
        var (width, height) = (_shown.Screen.WindowWidth, _shown.Screen.WindowHeight);
        var pixels = Rlgl.ReadScreenPixels(width, height);
        var copy = new ReadOnlySpan<byte>(pixels, width * height * 4).ToArray();
        Raylib.MemFree(pixels);
        return new Texture(width, height, pixels: copy);
    }

    private void Draw(int index, DrawList list, in WindowArea area)
    {
        var view = list.View;
        var toClip = view.View * view.Projection * DepthToDriver;
        _quads.Load(index, list);
        _surfaces.Load(index, list, toClip, _quality);
        if (list.Order == DrawOrder.Added)
        {
            area.Use();
            Clear(view, area);
            DrawAsAdded(index, list, toClip, area);
            return;
        }

        _surfaces.DrawShadows(index, list, _quality);
        var target = area;
        var effects = ScreenPainter.IsNeeded(list.Effects, _quality) ? list.Effects : null;
        if (effects != null)
        {
            target = new WindowArea(0, 0, (int)(area.Width * _quality.RenderScale), (int)(area.Height * _quality.RenderScale));
            _screen.Begin(target.Width, target.Height, effects);
        }
        else
        {
            area.Use();
        }
        Clear(view, target);
        DrawByDepth(index, list, toClip, target);
        if (effects != null)
            _screen.Finish(effects, area);
    }

    private void DrawByDepth(int index, DrawList list, in Matrix4x4 toClip, in WindowArea area)
    {
        if (!list.Meshes.IsEmpty)
        {
            _surfaces.Begin(index, list, toClip);
            _surfaces.DrawAll(index);
        }
        if (list.Batches.IsEmpty)
            return;
        list.SortBatches();
        _quads.Begin(list, toClip, area.Size);
        foreach (var batch in list.Batches)
            _quads.Draw(index, list, batch);
    }

    private void DrawAsAdded(int index, DrawList list, in Matrix4x4 toClip, in WindowArea area)
    {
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
                    _surfaces.Begin(index, list, toClip);
                _surfaces.DrawOne(list, step.Index);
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
