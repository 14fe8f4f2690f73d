using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>Puts all panels into the picture, the lowest first.</summary>
public static class ScreenPainter
{
    private const float CameraDistance = 50;

    private static readonly Lighting FigureLight = new();
    private static readonly Viewpoint View = new()
    {
        IsFlat = true,
        Height = 2,
        Position = new Vector3(0, 0, -CameraDistance),
        Near = 0.1f,
        Far = 2 * CameraDistance,
        Backdrop = Backdrop.Keep,
    };

    private static bool s_isRegistered;

    /// <summary>Adds the widgets that lie in the world to the picture of one of its cameras.</summary>
    public static void DrawInWorld(DrawList list)
    {
        foreach (var panel in Panels.InOrder)
            if (panel.InWorld)
                Draw(panel, list, Platform.Frame.Screen.Scale);
    }

    internal static void Register()
    {
        if (s_isRegistered)
            return;
        s_isRegistered = true;
        World.AddSystem(FrameStage.Input, InputReader.Read);
        World.AddSystem(FrameStage.DrawScreens, static () => Draw(Platform.Frame));
    }

    internal static void Draw(Frame frame)
    {
        if (Panels.InOrder.IsEmpty)
            return;
        View.Backdrop = frame.Lists.IsEmpty ? Backdrop.Color : Backdrop.Keep;
        var list = frame.Add(View, FigureLight, DrawOrder.Added);
        foreach (var panel in Panels.InOrder)
            if (!panel.InWorld)
                Draw(panel, list, frame.Screen.Scale);
    }

    private static void Draw(Panel panel, DrawList list, float pixelsPerUnit)
    {
        var alpha = panel.FinalAlpha;
        if (alpha <= 0)
            return;
        var contents = panel.Contents;
        contents.Update();
        list.Clip = ClipOf(panel);
        var items = contents.Items;
        foreach (ref var item in items)
            item.Alpha = (item.Above < 0 ? alpha : items[item.Above].Alpha * items[item.Above].Widget.Alpha);
        for (var i = 0; i < contents.DrawnCount; i++)
        {
            ref readonly var item = ref items[contents.DrawnAt(i)];
            if (item.Alpha > 0 && item.Widget.Alpha > 0)
                item.Widget.Show(list, item.Alpha, pixelsPerUnit);
        }
    }

    /// <summary>What shows of a panel, in the axes of the world: its own region inside those of the panels above.</summary>
    private static ClipRegion ClipOf(Panel panel)
    {
        var clip = panel.Node.Parent is { } parent && Panel.Above(parent) is { } outer ? ClipOf(outer) : ClipRegion.None;
        if (!panel.Clips)
            return clip;
        var region = panel.Region.Through(panel.Node.WorldMatrix);
        var unit = region.Size / Vector2.Max(panel.ViewSize, Vector2.One);
        return clip.Intersect(new ClipRegion(region.Center, region.Size / 2, panel.Softness * unit));
    }
}
