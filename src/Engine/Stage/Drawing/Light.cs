using Engine.Graphics;

namespace Engine.Stage;

public enum LightKind
{
    /// <summary>Parallel light that goes the way the node looks. There is one; the newest counts.</summary>
    Sun,
    /// <summary>Light around the node.</summary>
    Point,
}

public sealed partial class Light : Component
{
    private static readonly List<Light> Lit = [];

    [Stored] public LightKind Kind { get; set; }
    [Stored] public Color Color { get; set; } = Color.White;
    [Stored] public float Intensity { get; set; } = 1;
    [Stored] public float Range { get; set; } = 10;
    [Stored] public bool CastsShadows { get; set; }

    /// <summary>Brings the world's light up to date for a frame.</summary>
    internal static void Shine()
    {
        var lighting = Mood.Lighting;
        lighting.ClearPoints();
        var hasSun = false;
        foreach (var light in Lit)
        {
            if (light.Kind == LightKind.Point)
            {
                lighting.AddPoint(new PointLight(light.Node.WorldPosition, light.Color, light.Intensity, light.Range));
                continue;
            }
            lighting.Sun = new Sunlight(light.Node.Forward, light.Color, light.Intensity, light.CastsShadows);
            hasSun = true;
        }
        if (!hasSun)
            lighting.Sun = lighting.Sun with { Intensity = 0, CastsShadows = false };
    }

    protected override void OnEnabled() => Lit.Add(this);
    protected override void OnDisabled() => Lit.Remove(this);
}
