using System.Numerics;

namespace Engine.Stage;

/// <summary>Smooth gradient noise, such as for the flicker of a fire.</summary>
public static class Noise
{
    /// <summary>Returns a value in [0, 1], and 0.5 wherever both coordinates are whole.</summary>
    public static float At(float x, float y)
    {
        var (left, bottom) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (x - left, y - bottom);
        var low = float.Lerp(Slope(left, bottom, u, v), Slope(left + 1, bottom, u - 1, v), Ease(u));
        var high = float.Lerp(Slope(left, bottom + 1, u, v - 1), Slope(left + 1, bottom + 1, u - 1, v - 1), Ease(u));
        return Math.Clamp(0.5f + float.Lerp(low, high, Ease(v)) / MathF.Sqrt(2), 0, 1);
    }

    private static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>Returns the dot product of a corner's gradient and the offset from that corner.</summary>
    private static float Slope(int x, int y, float fromX, float fromY)
    {
        var hash = unchecked((uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u);
        hash = (hash ^ hash >> 15) * 0xC2B2AE3Du;
        var (sin, cos) = MathF.SinCos((hash >> 8) * (MathF.Tau / (1 << 24)));
        return Vector2.Dot(new Vector2(cos, sin), new Vector2(fromX, fromY));
    }
}
