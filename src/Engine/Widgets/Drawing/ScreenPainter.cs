/*
 * Register hooks input reading and panel drawing into the frame stages, once however often it is
 * called. Each Draw then opens a single list for the panels that aren't in the world, and
 * PanelPainter fills it in the order of Panels.InOrder.
 */
using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>Adds all panels to the frame, the lowest first.</summary>
internal static class ScreenPainter
{
    /// <summary>
    /// Centres the depth range on z = 0: seen from z = -50, near 0.1 and far 100 reach from -49.9
    /// to 50.
    /// </summary>
    private const float CameraDistance = 50;

    /// <summary>Warm and from the front, so that a figure's face is not in shadow.</summary>
    private static readonly Lighting FigureLight = new()
    {
        Ambient = new Color(0.52f, 0.48f, 0.54f),
        Sun = new Sunlight(Vector3.Normalize(new Vector3(-0.5f, -0.55f, 0.7f)), new Color(1, 0.92f, 0.8f), 0.68f, CastsShadows: false),
    };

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

    public static void Register()
    {
        if (s_isRegistered)
            return;
        s_isRegistered = true;
        World.AddSystem(FrameStage.Input, InputReader.Read);
        World.AddSystem(FrameStage.DrawScreens, static () => Draw(Platform.Frame));
    }

    public static void Draw(Frame frame)
    {
        if (Panels.InOrder.IsEmpty)
            return;
        // With no earlier list in the frame there is no picture to keep, so the backdrop is set
        // anew each time.
        View.Backdrop = frame.Lists.IsEmpty ? Backdrop.Color : Backdrop.Keep;
        var list = frame.Add(View, FigureLight, DrawOrder.Added);
        foreach (var panel in Panels.InOrder)
            if (!panel.InWorld)
                PanelPainter.Draw(panel, list, frame.Screen.Scale);
    }
}
