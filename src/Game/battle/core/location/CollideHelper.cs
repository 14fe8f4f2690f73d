/*
 * Pure geometry for the collision query: circle against circle, and circle against a convex
 * polygon with outward edge normals. Each test writes the contact only when it returns true, so
 * the caller's value survives a miss.
 */
namespace brav.vrk.battle.logic.collide;

/// <summary>Tests whether two shapes overlap, and finds the contact. Touching counts as overlapping.</summary>
public static class CollideHelper
{
    /// <param name="contact">Lies on the second circle; its normal points to the first.</param>
    public static bool TestCircleAndCircle(in Circle2D circle1, VInt2 center1, in Circle2D circle2, VInt2 center2, ref CollideInfo contact)
    {
        VInt2 way = center1 - center2;
        // Comparing squares needs no root. Radii of 1 and 2 with centres 3 apart give 9 > 9, which
        // is false, so touching is a hit.
        if (way.LengthSquared() > (circle1.radius + circle2.radius).Square())
            return false;

        contact.normal = way.normalized;
        contact.collidePoint = center2 + contact.normal * circle2.radius;
        return true;
    }

    /// <param name="contact">Lies on the edge of the rectangle; its normal points to the circle.</param>
    public static bool TestCircleAndPolygon(in Circle2D circle, VInt2 circleCenter, in Bound2D polygon, VInt2 polygonCenter, ref CollideInfo contact)
    {
        VInt radius = circle.radius;
        VInt2 center = circleCenter - polygonCenter;
        int edge = 0;
        VInt separation = -VInt.MaxValue;
        for (int i = 0; i < polygon.vertices.Length; i++)
        {
            // The signed distance to the line through an edge, negative on the inner side. One
            // edge farther away than the radius proves a gap; otherwise the edge with the largest
            // distance is the one nearest to the circle.
            VInt distance = VInt2.Dot(polygon.edgeNormal[i], center - polygon.vertices[i]);
            if (distance > radius)
                return false;
            if (distance > separation)
                (separation, edge) = (distance, i);
        }

        VInt2 normal = polygon.edgeNormal[edge];
        VInt2 from = polygon.vertices[edge];
        VInt2 to = polygon.vertices[(edge + 1) % polygon.vertices.Length];
        // Only a centre outside the polygon can be nearest to a corner. A centre inside goes
        // straight to the projection onto the chosen edge.
        if (separation >= VInt.Epsilon)
        {
            if (VInt2.Dot(center - from, to - from) <= VInt.Zero)
                return testCorner(radius, center, from, polygonCenter, ref contact);
            if (VInt2.Dot(center - to, from - to) <= VInt.Zero)
                return testCorner(radius, center, to, polygonCenter, ref contact);
            if (VInt2.Dot(center - VInt.Half * (from + to), normal) > radius)
                return false;
        }

        VInt2 direction = (to - from).normalized;
        contact.collidePoint = polygonCenter + from + direction * VInt2.Dot(center - from, direction);
        contact.normal = normal;
        return true;
    }

    /// <summary>
    /// The edge distances alone are too generous at corners. With a corner at (1, 1), a centre at
    /// (2, 2) and a radius of 1.2, both edges are only 1 away, but the squared distance 2 exceeds
    /// 1.44, so it is a miss.
    /// </summary>
    private static bool testCorner(VInt radius, VInt2 center, VInt2 corner, VInt2 polygonCenter, ref CollideInfo contact)
    {
        if (VInt2.DistanceSquared(center, corner) > radius.Square())
            return false;

        contact.collidePoint = polygonCenter + corner;
        contact.normal = (center - corner).normalized;
        return true;
    }
}
