using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Text;

namespace Client;

/// <summary>What the player sees until the game itself has started: its name in the light of a lamp.</summary>
static class FirstScreen
{
    const int EmberCount = 48;

    static readonly Viewpoint s_view = new() { IsFlat = true, Height = VirtualScreen.Height, Near = -1, Far = 1 };
    static readonly Lighting s_lighting = new();
    static readonly Texture s_glow = MakeGlow(64);

    public static void Show() => World.AddSystem(FrameStage.Draw, Draw);

    static void Draw()
    {
        var list = Platform.Frame.Add(s_view, s_lighting, DrawOrder.Added);
        var flicker = 1 + 0.03f * MathF.Sin((float)World.Now * 5) * MathF.Sin((float)World.Now * 1.7f);
        AddGradient(list, new Rgba(9, 10, 18), new Rgba(34, 22, 24));
        AddGlow(list, new Vector2(0, 90), 900 * flicker, new Rgba(255, 140, 60, 70));
        AddGlow(list, new Vector2(0, 90), 420 * flicker, new Rgba(255, 190, 110, 60));
        AddEmbers(list, (float)World.Now);
        AddLine(list, "烬灯远征", 40, 168, new Rgba(255, 232, 190));
        AddLine(list, "E M B E R L A M P", -70, 40, new Rgba(214, 160, 104));
        AddLine(list, "提起余烬之灯，走进没有光的地城", -200, 30, new Rgba(196, 186, 176));
    }

    static void AddGradient(DrawList list, Rgba top, Rgba bottom)
    {
        var corners = list.AddQuads(Texture.White, 1);
        corners.Write(new Vector2(-VirtualScreen.Width, -VirtualScreen.Height) / 2, new Vector2(VirtualScreen.Width, VirtualScreen.Height) / 2, Vector2.Zero, Vector2.One, top);
        corners[0].Color = corners[3].Color = bottom;
    }

    static void AddGlow(DrawList list, Vector2 center, float radius, Rgba color) =>
        list.AddQuads(s_glow, 1, QuadStyle.Additive).Write(center - new Vector2(radius), center + new Vector2(radius), Vector2.Zero, Vector2.One, color);

    /// <summary>Sparks that rise, sway and fade; each repeats its way at its own pace.</summary>
    static void AddEmbers(DrawList list, float time)
    {
        for (var i = 0; i < EmberCount; i++)
        {
            var life = (time * (0.06f + 0.01f * (i % 5)) + i * 0.618f) % 1;
            var sway = MathF.Sin(time * 0.7f + i) * 30;
            var place = new Vector2((i * 0.7548f % 1 - 0.5f) * 1800 + sway, -560 + 900 * life);
            var alpha = (byte)(200 * MathF.Sin(life * MathF.PI));
            AddGlow(list, place, 5 + i % 4 * 2, new Rgba(255, 150, 70, alpha));
        }
    }

    static void AddLine(DrawList list, string text, float baseline, float size, Rgba color)
    {
        var start = new Vector2(-Font.Default.Measure(text) * size / 2, baseline);
        list.AddText(text, start, size, color, Platform.Frame.Screen.Scale);
    }

    static Texture MakeGlow(int size)
    {
        var texture = new Texture(size, size) { Name = "glow" };
        for (var i = 0; i < size * size; i++)
        {
            var way = new Vector2(i % size + 0.5f, i / size + 0.5f) / size * 2 - Vector2.One;
            var light = Math.Max(1 - way.Length(), 0);
            texture.Pixels.AsSpan(i * 4, 3).Fill(255);
            texture.Pixels[i * 4 + 3] = (byte)(255 * light * light);
        }
        return texture;
    }
}
