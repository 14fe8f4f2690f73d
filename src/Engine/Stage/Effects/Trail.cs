using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>A ribbon that follows the node and fades out behind it.</summary>
public sealed partial class Trail : Renderer, ILateFrameStep
{
    private const int MaxPoints = 64;

    // The newest point comes first.
    private readonly Vector3[] _points = new Vector3[MaxPoints];
    private readonly double[] _times = new double[MaxPoints];
    private int _count;

    /// <summary>A point's lifetime in seconds.</summary>
    [Stored] public float Time { get; set; } = 0.5f;
    [Stored] public float Width { get; set; } = 0.3f;
    [Stored] public float StepLength { get; set; } = 0.1f;
    [Stored] public Curve WidthAlong { get; set; } = new(new Curve.Key(0, 1, -1, -1), new Curve.Key(1, 0, -1, -1));
    [Stored] public Gradient Color { get; set; } = Gradient.White;
    [Stored] public Texture? Texture { get; set; }
    [Stored] public bool Additive { get; set; } = true;

    public int Count => _count;

    public void Clear() => _count = 0;

    public void OnLateFrame()
    {
        while (_count > 0 && World.Now - _times[_count - 1] > Time)
            _count--;
        var place = Node.WorldPosition;
        // The first point goes with the node until the next one is a step away.
        if (_count < 2 || Vector3.DistanceSquared(_points[1], place) >= StepLength * StepLength)
        {
            _count = Math.Min(_count + 1, MaxPoints);
            Array.Copy(_points, 0, _points, 1, _count - 1);
            Array.Copy(_times, 0, _times, 1, _count - 1);
        }
        (_points[0], _times[0]) = (place, World.Now);
    }

    public override void Draw(DrawList picture) =>
        Strip.Draw(picture, _points.AsSpan(0, _count), Width, WidthAlong, Color, Texture, Additive);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }
}
