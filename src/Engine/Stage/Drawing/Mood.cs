using Engine.Graphics;

namespace Engine.Stage;

/// <summary>
/// The light, air and background of the world. Scenes set them; effects read them, change them and put them back.
/// </summary>
public static class Mood
{
    public static Lighting Lighting { get; } = new();

    /// <summary>What cameras see where nothing is, unless they have a colour of their own.</summary>
    public static Color Background { get; set; } = new(0.05f, 0.05f, 0.08f);
}

/// <summary>Gives the world the light and air of a scene.</summary>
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
