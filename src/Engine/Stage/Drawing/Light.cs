using Engine.Graphics;

namespace Engine.Stage;

public enum LightKind
{
    /// <summary>A directional light along the node's forward axis. Only the newest one counts.</summary>
    Sun,
    /// <summary>A point light at the node.</summary>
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

    /// <summary>Updates the world's lighting for a frame, with the point lights that reach into a view.</summary>
    internal static void Shine(Viewpoint view)
    {
        var lighting = Mood.Lighting;
        lighting.ClearPoints();
        var hasSun = false;
        foreach (var light in Lit)
        {
            if (light.Kind == LightKind.Point)
            {
                if (view.Contains(light.Node.WorldPosition, light.Range))
                    lighting.AddPoint(new PointLight(light.Node.WorldPosition, light.Color, light.Intensity, light.Range), view);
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
