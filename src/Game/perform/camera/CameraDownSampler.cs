using Engine;

namespace brav.vrk.battle.perform.common;

/// <summary>Renders the world at a reduced resolution and scales it up, on the lower quality levels.</summary>
public static class CameraDownSampler
{
    private static float s_scale = 1;
    private static bool g_enabled;

    public static float scale
    {
        get => s_scale;
        set
        {
            s_scale = value;
            apply();
        }
    }

    public static bool Enabled
    {
        get => g_enabled;
        set
        {
            g_enabled = value;
            apply();
        }
    }

    private static void apply() =>
        Platform.Graphics.Quality = Platform.Graphics.Quality with { RenderScale = g_enabled ? s_scale : 1 };
}
