/*
 * Collects coloured segments and draws each as its own ribbon through Strip. Boxes and spheres are
 * broken into segments when they are added, so drawing knows only lines, and a later change of
 * Width affects the ones already there.
 */
using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>Debug lines in the world; they stay until they are cleared.</summary>
public sealed partial class Wires : Renderer
{
    private const int RingCorners = 24;

    private readonly List<(Vector3 From, Vector3 To, Gradient Color)> _lines = [];

    [Stored] public float Width { get; set; } = 0.02f;

    public void Clear() => _lines.Clear();

    public void AddLine(Vector3 from, Vector3 to, Color color) => _lines.Add((from, to, new Gradient(color)));

    /// <summary>Three rings around the axes.</summary>
    public void AddSphere(Vector3 center, float radius, Color color)
    {
        // One gradient serves all the segments of a shape.
        var shade = new Gradient(color);
        AddRing(center, Vector3.UnitX * radius, Vector3.UnitY * radius, shade);
        AddRing(center, Vector3.UnitY * radius, Vector3.UnitZ * radius, shade);
        AddRing(center, Vector3.UnitZ * radius, Vector3.UnitX * radius, shade);
    }

    /// <summary>The twelve edges of a box.</summary>
    public void AddBox(Vector3 center, Vector3 size, Color color)
    {
        var shade = new Gradient(color);
        // Each bit of a corner number picks a side on one axis. Joining a corner only to those
        // with one more bit set yields each edge once: corner 5 (binary 101) adds just the edge to
        // 7.
        for (var corner = 0; corner < 8; corner++)
            for (var axis = 1; axis < 8; axis <<= 1)
                if ((corner & axis) == 0)
                    _lines.Add((Corner(corner), Corner(corner | axis), shade));

        Vector3 Corner(int bits) => center + size * new Vector3((bits & 1) - 0.5f, (bits >> 1 & 1) - 0.5f, (bits >> 2) - 0.5f);
    }

    public override void Draw(DrawList picture)
    {
        foreach (var (from, to, color) in _lines)
            Strip.Draw(picture, [from, to], Width, null, color, null, additive: false);
    }

    private void AddRing(Vector3 center, Vector3 right, Vector3 up, Gradient color)
    {
        // The last segment ends at corner 24, a full turn, which closes the ring. The two vectors
        // carry the radius and must be perpendicular and equally long for a circle.
        for (var i = 0; i < RingCorners; i++)
            _lines.Add((At(i), At(i + 1), color));

        Vector3 At(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / RingCorners);
            return center + right * cos + up * sin;
        }
    }
}
