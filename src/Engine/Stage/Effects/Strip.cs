/*
 * Turns a row of points into camera-facing quads for lines, trails and debug wires. Draw walks the
 * points once, asks EdgesAt for the two edges at each, and hands the last pair on to the next
 * quad, so that neighbouring quads join without gaps.
 */
using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>Draws a ribbon through points that always faces the camera.</summary>
internal static class Strip
{
    public static void Draw(DrawList picture, ReadOnlySpan<Vector3> points, float width, Curve? widthAlong, Gradient color, Texture? texture, bool additive)
    {
        if (points.Length < 2)
            return;
        // One quad spans each pair of points: three points make two quads, whose texture runs from
        // 0 to 0.5 and from 0.5 to 1.
        var corners = picture.AddQuads(texture ?? Texture.White, points.Length - 1, additive ? QuadStyle.Additive : QuadStyle.Normal);
        var (left, right) = EdgesAt(points, 0, picture.View.Position, width, widthAlong);
        Rgba shade = color.At(0);
        for (var i = 1; i < points.Length; i++)
        {
            var along = i / (points.Length - 1f);
            var (nextLeft, nextRight) = EdgesAt(points, i, picture.View.Position, width, widthAlong);
            Rgba nextShade = color.At(along);
            var before = (i - 1) / (points.Length - 1f);
            var quad = corners.Slice((i - 1) * 4, 4);
            Write(ref quad[0], right, before, 1, shade);
            Write(ref quad[1], left, before, 0, shade);
            Write(ref quad[2], nextLeft, along, 0, nextShade);
            Write(ref quad[3], nextRight, along, 1, nextShade);
            (left, right, shade) = (nextLeft, nextRight, nextShade);
        }
    }

    private static (Vector3 Left, Vector3 Right) EdgesAt(ReadOnlySpan<Vector3> points, int index, Vector3 viewer, float width, Curve? widthAlong)
    {
        var point = points[index];
        // An inner point takes its direction from both neighbours, which makes a bend share one
        // edge; an end point has only its own segment.
        var direction = points[Math.Min(index + 1, points.Length - 1)] - points[Math.Max(index - 1, 0)];
        var across = Vector3.Cross(direction, viewer - point);
        // The cross product vanishes when neighbours coincide or the ribbon points at the viewer.
        // Normalizing it would give NaN, so the ribbon narrows to the point here.
        if (across.LengthSquared() < 1e-12f)
            return (point, point);
        var half = Vector3.Normalize(across) * (width * (widthAlong?.At(index / (points.Length - 1f)) ?? 1) / 2);
        return (point + half, point - half);
    }

    private static void Write(ref QuadVertex corner, Vector3 position, float u, float v, Rgba color) =>
        (corner.Position, corner.Uv, corner.Color) = (position, new Vector2(u, v), color);
}
