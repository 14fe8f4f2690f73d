/*
 * Holds the drawable collision cases. The scene runs the chosen one on each frame, so a case
 * recomputes its contacts, draws them through m_gizmos and returns the point for the camera. Some
 * cases are fixed arrangements, while cases 4, 7 and 8 use the circle that the keys move. touch
 * supplies the contacts between circles and boxes, and findHit the ray hits.
 */
using brav.vrk.battle.logic.collide;
using Engine;
using Engine.Graphics;
using static game.scenes.CollideGizmos;
using CollideInfo = brav.vrk.battle.logic.collide.CollideInfo;

namespace game.scenes;

public sealed partial class TestCollideScene
{
    /// <summary>
    /// case2 runs on each frame it is shown; this limits its log line to the first.
    /// </summary>
    private bool m_hasLoggedCase2;

    /// <summary>
    /// Zero when the vectors are parallel, otherwise signed by the side on which b lies: (1, 0) and
    /// (0, 1) give 1.
    /// </summary>
    private static VInt cross(VInt2 a, VInt2 b) => a.x * b.y - a.y * b.x;

    /// <summary>Where a ray first crosses an edge of a box around the origin.</summary>
    private static VInt2? findHit(Bound2D bound, VInt2 start, VInt2 end, VInt minShare)
    {
        var direction = end - start;
        // Edges are tried in vertex order and the first hit that passes ends the search. The end
        // gives just the direction, so a hit beyond it counts too.
        for (var i = 0; i < 4; i++)
        {
            var (corner, edge) = (bound.vertices[i], bound.vertices[(i + 1) % 4] - bound.vertices[i]);
            // A parallel edge has no single crossing, and the division below would be by zero.
            if (cross(edge, direction) == 0)
                continue;
            // Crossing both line equations with the direction removes the ray's unknown. For the
            // corner (1.5, -1.5), edge (0, 3), start (-1, -1) and direction (5, 2) this is -7.5 /
            // -15 = 0.5, and the hit is (1.5, 0).
            var share = cross(start - corner, direction) / cross(edge, direction);
            var hit = corner + edge * share;
            // A share of 1 is the next edge's first corner and is left to that edge. The dot
            // product drops crossings behind the start.
            if (share >= minShare && share < 1 && VInt2.Dot(hit - start, direction) >= 0)
                return hit;
        }
        return null;
    }

    /// <summary>A circle against the seam between two boxes.</summary>
    private VInt2 case2()
    {
        var center = thousandths(104_780, 65_060);
        m_gizmos.color = Blue;
        m_gizmos.drawGizmos(s_smallCircle, center);
        // The boxes meet at y = 65 and their left sides lie at x = 105. The centre is 0.22 left of
        // that and 0.06 above the seam, so a circle of radius 0.5 reaches both.
        var (first, second) = (drawBox(tenths(1055, 645), Cyan), drawBox(tenths(1055, 655), Red));
        if (!m_hasLoggedCase2)
            Log.Info($"result 0 : {first.collidePoint} result 1 :{second.collidePoint} distance 1 :{distance(first)} distance 2 :{distance(second)}");
        m_hasLoggedCase2 = true;
        return center;

        // The centre's distance from the contact point, measured along the normal.
        VInt distance(CollideInfo contact) => VInt2.Dot(contact.normal, center - contact.collidePoint);

        CollideInfo drawBox(VInt2 boxCenter, Color shade)
        {
            var contact = touch(s_smallCircle, center, s_unitBox, boxCenter) ?? default;
            m_gizmos.drawContact(contact, shade);
            m_gizmos.drawGizmos(s_unitBox, boxCenter);
            m_gizmos.drawLine(center, contact.collidePoint, shade);
            return contact;
        }
    }

    /// <summary>A sweeping ray that leaves a box.</summary>
    private VInt2 case3()
    {
        // The time's thousandths are used as radians, so 1.5 becomes 1500 and then an angle of
        // 1.5. The start lies inside the box, whose sides are 1.5 from the origin.
        var (bound, start, turn) = (box(3, 3, angle: 0), new VInt2(-1, -1), new Rot((int)(World.RealTime() * 1000) * VInt.EN3));
        // The offset (-4, -3) has length 5, so the end circles at that distance, outside the box,
        // and the ray has an edge to cross at each angle.
        var end = turn.GetXAxis() * -4 + turn.GetYAxis() * -3;
        m_gizmos.drawLine(start, end, Green);
        m_gizmos.drawGizmos(bound, default);
        if (findHit(bound, start, end, VInt.Epsilon) is { } hit)
            m_gizmos.drawSphere(hit, 0.1f, Cyan);
        return default;
    }

    /// <summary>The movable circle against a turned box.</summary>
    private VInt2 case4()
    {
        var (circle, bound, center) = (new Circle2D(VInt.One), box(9, 6, angle: 50), new VInt2(-5, 0));
        if (touch(circle, m_circleCenter, bound, center) is { } contact)
        {
            m_gizmos.drawSphere(contact.collidePoint, 0.5f, Red);
            m_gizmos.drawContact(contact, Red);
            // Without a contact the colour stays the white that clear has set, so blue marks a
            // touch.
            m_gizmos.color = Blue;
        }
        m_gizmos.drawGizmos(circle, m_circleCenter);
        m_gizmos.drawGizmos(bound, center);
        return m_circleCenter;
    }

    /// <summary>A ray against a cell. One that starts on the cell's border, as this one does, is not tested.</summary>
    private VInt2 case5()
    {
        var center = tenths(645, 165);
        var start = new VInt2(VInt.FromRaw(277_866_412_497), VInt.FromRaw(68_719_476_736));
        var end = new VInt2(VInt.FromRaw(277_025_845_608), VInt.FromRaw(68_143_797_484));
        // The cell of size 1 around (64.5, 16.5) has its borders at these values. Returning here
        // draws nothing, but the camera still gets its point.
        if (start.x == 64 || start.x == 65 || start.y == 16 || start.y == 17)
            return center;

        m_gizmos.drawSphere(center, 0.01f, Color.White);
        m_gizmos.drawGizmos(s_unitBox, center);
        m_gizmos.drawLine(start, end, Color.White);
        // findHit expects a box around the origin, so the centre is subtracted from the ray and
        // added to the hit again.
        if (findHit(s_unitBox, start - center, end - center, minShare: 0) is { } hit)
            m_gizmos.drawSphere(center + hit, 0.05f, Color.White);
        return center;
    }

    /// <summary>Where each box of the wall's two rows would push a large circle.</summary>
    private VInt2 case6()
    {
        var (circle, center, target) = (new Circle2D(VInt.Two), thousandths(12_226, 31_667), thousandths(12_461, 31_986));
        m_gizmos.drawSphere(target, 0.02f, Color.White);
        m_gizmos.drawLine(target, center, Color.Black);
        // Leaves the boxes at y = 32.5 and 33.5, nine of the wall's thirteen.
        foreach (var boxCenter in s_wall.Where(static point => point.y > 32))
        {
            var touched = touch(circle, center, s_unitBox, boxCenter);
            if (touched is { } contact)
            {
                // One radius along the normal from the contact is where the circle just touches
                // the box. Each push starts from the same centre, so the results can be compared;
                // doCollideMoveCase7 chains them instead.
                var pushed = contact.collidePoint + contact.normal * circle.radius;
                m_gizmos.drawLine(pushed, target, Red);
                m_gizmos.color = Green;
                m_gizmos.drawGizmos(circle, pushed);
            }
            m_gizmos.drawGizmos(s_unitBox, boxCenter);
            // For a box that isn't touched the line runs to the origin.
            m_gizmos.drawLine(center, touched?.collidePoint ?? default, Cyan);
        }
        m_gizmos.color = Blue;
        m_gizmos.drawGizmos(circle, center);
        return center;
    }

    /// <summary>The movable circle and the wall that pushes it out.</summary>
    private VInt2 case7()
    {
        foreach (var center in s_wall)
        {
            // The frame step has already pushed the circle out, so this shows the contacts that
            // remain after the whole wall was handled.
            if (touch(s_smallCircle, m_circleCenter, s_unitBox, center) is { } contact)
                m_gizmos.drawContact(contact, Cyan);
            m_gizmos.drawGizmos(s_unitBox, center);
        }
        m_gizmos.drawGizmos(s_smallCircle, m_circleCenter);
        return m_circleCenter;
    }

    /// <summary>Red while the bounding boxes overlap.</summary>
    private VInt2 case8()
    {
        var (circle, bound) = (new Circle2D(VInt.Three), box(10, 10, angle: 30));
        // Bounding boxes can overlap while the shapes are still apart. The colour shows on the
        // circle and its bounds, as a Bound2D is drawn in fixed colours.
        m_gizmos.color = AABB.intersects(m_circleCenter, circle.aabb, default(VInt2), bound.aabb) ? Red : Blue;
        return drawPair(circle, m_circleCenter, bound, default);
    }

    /// <summary>The shapes of the benchmark.</summary>
    private VInt2 case9() => drawPair(new Circle2D(VInt.Three), new VInt2(8, 0), box(4, 4, angle: 50), new VInt2(1, 0));

    /// <summary>A box at an exact right angle.</summary>
    private VInt2 case10() => drawPair(s_smallCircle, tenths(215, 965),
        new Bound2D(new VInt2(2, 4), new Rot { s = -1, c = 0 }), new VInt2(205_191 * VInt.EN4, 996_310 * VInt.EN4));

    private VInt2 drawPair(Circle2D circle, VInt2 circleCenter, Bound2D bound, VInt2 boundCenter)
    {
        m_gizmos.drawGizmos(circle, circleCenter);
        m_gizmos.drawGizmos(bound, boundCenter);
        // The camera looks at the circle, not at the box.
        return circleCenter;
    }
}
