using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>A ribbon through world points that code sets.</summary>
public sealed partial class Line : Renderer
{
    private Vector3[] _points = new Vector3[2];

    [Stored] public float Width { get; set; } = 0.1f;
    [Stored] public Gradient Color { get; set; } = Gradient.White;
    [Stored] public Texture? Texture { get; set; }
    [Stored] public bool Additive { get; set; } = true;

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

    public override void Draw(DrawList picture) => Strip.Draw(picture, _points, Width, null, Color, Texture, Additive);
}
