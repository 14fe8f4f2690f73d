using Engine.Graphics;

namespace Engine.Stage;

/// <summary>
/// The world's lighting, fog and background. Scenes set them; effects change and restore them.
/// </summary>
public static class Mood
{
    public static Lighting Lighting { get; } = new();

    /// <summary>The clear colour of cameras that have none of their own.</summary>
    public static Color Background { get; set; } = new(0.05f, 0.05f, 0.08f);
}

/// <summary>Applies a scene's lighting and fog to the world.</summary>
[Stored("mood")]
public sealed partial class SceneMood : Component
{
    [Stored] public Color Ambient { get; set; } = new(0.45f, 0.47f, 0.55f);
    [Stored] public Color Background { get; set; } = new(0.05f, 0.05f, 0.08f);
    [Stored] public bool Fog { get; set; }
    [Stored] public FogMode FogMode { get; set; }
    [Stored] public Color FogColor { get; set; } = new(0.05f, 0.05f, 0.08f);
    [Stored] public float FogStart { get; set; } = 20;
    [Stored] public float FogEnd { get; set; } = 60;
    [Stored] public float FogDensity { get; set; } = 0.02f;

    protected override void OnEnabled()
    {
        Mood.Background = Background;
        Mood.Lighting.Ambient = Ambient;
        Mood.Lighting.Fog = new Fog(Fog, FogMode, FogColor, FogStart, FogEnd, FogDensity);
    }
}
