using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Text;

namespace Client;

/// <summary>What the player sees until the game itself has started.</summary>
static class FirstScreen
{
    static readonly Viewpoint s_view = new() { IsFlat = true, Height = VirtualScreen.Height, Near = -1, Far = 1, Background = new Color(0.05f, 0.05f, 0.08f) };
    static readonly Lighting s_lighting = new();

    public static void Show() => World.AddSystem(FrameStage.Draw, Draw);

    static void Draw()
    {
        var list = Platform.Frame.Add(s_view, s_lighting, DrawOrder.Added);
        var scale = Platform.Frame.Screen.Scale;
        list.AddText("烬灯远征", new Vector2(-300, 60), 150, new Rgba(250, 226, 180), scale);
        list.AddText("Emberlamp", new Vector2(-300, -20), 48, new Rgba(190, 170, 140), scale);
    }
}
