using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>Stretches a sprite between two nodes. All three have the same parent; the sprite's height is the line's width.</summary>
public sealed partial class NodeLine : Component
{
    [Stored] public Node head = null!;
    [Stored] public Node tail = null!;
    [Stored] public Sprite body = null!;

    public void setEnds(Vector2 from, Vector2 to)
    {
        head.LocalPosition = new Vector3(from, 0);
        tail.LocalPosition = new Vector3(to, 0);
        Vector2 way = to - from;
        body.Width = way.Length();
        body.Node.LocalPosition = new Vector3(from + (way / 2), 0);
        body.Node.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
    }
}
