using System.Numerics;

namespace Engine.Graphics;

public enum FogMode : byte
{
    /// <summary>From <see cref="Fog.Start"/> to <see cref="Fog.End"/>.</summary>
    Linear,

    /// <summary>Thickens with the distance, as <see cref="Fog.Density"/> says.</summary>
    Exponential,
}

public record struct Fog(bool IsOn, FogMode Mode, Color Color, float Start, float End, float Density);

/// <summary>A directional light; <paramref name="Direction"/> is the way the light travels.</summary>
public record struct Sunlight(Vector3 Direction, Color Color, float Intensity, bool CastsShadows);

/// <summary>A point light that ends at <paramref name="Range"/>.</summary>
public record struct PointLight(Vector3 Position, Color Color, float Intensity, float Range);

/// <summary>The lights and fog of one draw list.</summary>
public sealed class Lighting
{
    public const int MaxPoints = 8;

    private readonly PointLight[] _points = new PointLight[MaxPoints];
    private int _pointCount;

    /// <summary>Plain fields: effects read, write and blend them at any time.</summary>
    public Color Ambient = new(0.45f, 0.47f, 0.55f);
    public Sunlight Sun = new(Vector3.Normalize(new Vector3(-0.4f, -1, 0.5f)), Color.White, 0.8f, false);
    public Fog Fog = new(false, FogMode.Linear, Color.Black, 20, 60, 0.02f);

    public ReadOnlySpan<PointLight> Points => _points.AsSpan(0, _pointCount);

    public void ClearPoints() => _pointCount = 0;

    /// <summary>Adds a light for this frame. When there are too many, those nearest to the line of sight are kept.</summary>
    public void AddPoint(in PointLight light, Viewpoint view)
    {
        if (_pointCount < MaxPoints)
        {
            _points[_pointCount++] = light;
            return;
        }
        var farthest = 0;
        for (var i = 1; i < MaxPoints; i++)
        {
            if (DistanceFromSight(_points[i], view) > DistanceFromSight(_points[farthest], view))
                farthest = i;
        }
        if (DistanceFromSight(light, view) < DistanceFromSight(_points[farthest], view))
            _points[farthest] = light;
    }

    private static float DistanceFromSight(in PointLight light, Viewpoint view) =>
        Vector3.Cross(light.Position - view.Position, Vector3.Transform(Vector3.UnitZ, view.Rotation)).Length();
}
