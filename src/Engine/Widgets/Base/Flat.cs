using System.Numerics;

namespace Engine.Widgets;

/// <summary>Widgets are seen along z: a screen point is projected onto a node's own plane, however that is rotated.</summary>
internal static class Flat
{
    /// <summary>Projects a world point onto a node's plane; returns NaN if the plane is seen edge-on.</summary>
    public static Vector2 ToLocal(Node node, Vector3 world)
    {
        ref readonly var m = ref node.WorldMatrix;
        var determinant = m.M11 * m.M22 - m.M12 * m.M21;
        var x = world.X - m.M41;
        var y = world.Y - m.M42;
        return determinant == 0
            ? new Vector2(float.NaN)
            : new Vector2((x * m.M22 - y * m.M21) / determinant, (y * m.M11 - x * m.M12) / determinant);
    }
}
