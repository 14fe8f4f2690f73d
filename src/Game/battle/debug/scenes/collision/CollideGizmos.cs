/*
 * Turns the logic's fixed-point collision shapes into lines, boxes and spheres of a Wires
 * component. Shapes are given relative to a centre, which is added before toWorld lays the point
 * on the ground plane. The wires stay until clear, so a caller that redraws must call it first.
 */
using System.Numerics;
using brav.vrk.battle.logic.collide;
using Engine.Graphics;
using Engine.Stage;
using CollideInfo = brav.vrk.battle.logic.collide.CollideInfo;

namespace game.scenes;

/// <summary>Draws collision shapes as wires. A point (x, y) of the logic lies at (x, 0, y) in the world.</summary>
public sealed class CollideGizmos(Wires wires)
{
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0.2f, 0.4f, 1), Cyan = new(0, 1, 1), Yellow = new(1, 0.92f, 0);

    /// <summary>For everything that has no colour of its own.</summary>
    public Color color = Color.White;

    public static Vector3 toWorld(VInt2 point) => (Vector3)new VInt3(point.x, 0, point.y);

    public void clear()
    {
        wires.Clear();
        // Keeps a colour set for one frame's drawing from leaking into the next.
        color = Color.White;
    }

    public void drawLine(VInt2 from, VInt2 to, Color shade) => wires.AddLine(toWorld(from), toWorld(to), shade);

    public void drawSphere(VInt2 center, float radius, Color shade) => wires.AddSphere(toWorld(center), radius, shade);

    public void drawContact(CollideInfo contact, Color shade) => drawLine(contact.collidePoint, contact.collidePoint + contact.normal, shade);

    public void drawGizmos(AABB aabb, VInt2 center) => drawBox(aabb, center, color);

    public void drawGizmos(Bound2D bound, VInt2 center)
    {
        for (var i = 0; i < 4; i++)
        {
            var corner = center + bound.vertices[i];
            // The remainder closes the outline: edge 3 runs from vertex 3 back to vertex 0.
            drawLine(corner, center + bound.vertices[(i + 1) % 4], Blue);
            // The normal starts at the edge's first corner, not at its middle.
            drawLine(corner, corner + bound.edgeNormal[i], Yellow);
        }
        drawBox(bound.aabb, center, Yellow);
    }

    public void drawGizmos(Circle2D circle, VInt2 center)
    {
        drawSphere(center, (float)circle.radius, color);
        drawGizmos(circle.aabb, center);
    }

    public void drawGizmos(Cell cell) => wires.AddBox((Vector3)cell.getCenterPos3(), new Vector3(1, 0, 1) * (float)Cell.CELL_SIZE_VINT, color);

    private void drawBox(AABB box, VInt2 center, Color shade)
    {
        var (min, max) = (toWorld(center + new VInt2(box.xMin, box.yMin)), toWorld(center + new VInt2(box.xMax, box.yMax)));
        // The middle is computed from the corners, so the bounds needn't be symmetrical about the
        // shape's centre.
        wires.AddBox((min + max) / 2, max - min, shade);
    }
}
