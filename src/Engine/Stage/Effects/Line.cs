using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>A ribbon through world points that code sets.</summary>
public sealed partial class Line : Renderer
{
    private const int ZigzagPoints = 12;
    private const int ZigzagsPerSecond = 20;

    private Vector3[] _points = new Vector3[2];

    [Stored] public float Width { get; set; } = 0.1f;
    [Stored] public Gradient Color { get; set; } = Gradient.White;
    [Stored] public Texture? Texture { get; set; }
    [Stored] public bool Additive { get; set; } = true;

    /// <summary>Above 0, the line is a bolt of lightning between its ends that strays by up to this distance.</summary>
    [Stored] public float Zigzag { get; set; }

    /// <summary>Setting it keeps the first points.</summary>
    public int PointCount
    {
        get => _points.Length;
        set => Array.Resize(ref _points, value);
    }

    public Vector3 this[int index]
    {
        get => _points[index];
        set => _points[index] = value;
    }

    public override void Draw(DrawList picture)
    {
        var points = Zigzag > 0 ? MakeBolt(stackalloc Vector3[ZigzagPoints]) : _points;
        Strip.Draw(picture, points, Width, null, Color, Texture, Additive);
    }

    /// <summary>The shape depends only on the time, so that the lines of a bolt's core and of its glow agree.</summary>
    private Span<Vector3> MakeBolt(Span<Vector3> points)
    {
        var moment = (int)(World.Now * ZigzagsPerSecond) % 1000 + 0.5f;
        (points[0], points[^1]) = (_points[0], _points[^1]);
        for (var i = 1; i < points.Length - 1; i++)
        {
            var stray = new Vector3(Noise.At(i, moment), Noise.At(i, -moment), Noise.At(-i, moment)) - new Vector3(0.5f);
            points[i] = Vector3.Lerp(points[0], points[^1], i / (points.Length - 1f)) + stray * Zigzag;
        }
        return points;
    }
}
