namespace brav.vrk.battle.logic.collide;

public static partial class CollideVel
{
    /// <summary>Whether a unit stops another one as a wall does.</summary>
    public static bool isWall(BattleUnit focusUnit, BattleUnit collider) =>
        (focusUnit == LowWall.Instance && (UNIT_TYPE)collider.type == UNIT_TYPE.HT_PET) || defaultCheckUnitType(focusUnit, collider);

    /// <summary>The same, but pets pass low walls.</summary>
    public static bool defaultCheckUnitType(BattleUnit focusUnit, BattleUnit collider)
    {
        if (focusUnit == Wall.Instance)
            return true;
        if (focusUnit == LowWall.Instance)
            return collider.isHero();
        return (UNIT_TYPE)focusUnit.type is UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS or UNIT_TYPE.HT_ALTAR_SOUL
            or UNIT_TYPE.HT_DOOR or UNIT_TYPE.HT_TWO_SIDE_MECHANISM or UNIT_TYPE.HT_ALTAR_CURSE;
    }

    /// <param name="halfAngle">In degrees; 180 is all around.</param>
    public static bool checkSectorAngle(VInt2 point, VInt2 contact, VInt2 forward, VInt halfAngle) =>
        halfAngle == 180 || contact == point
        || VInt2.Dot((contact - point).normalized, forward) > VInt.FastCos(VInt.Deg2Rad * halfAngle);

    /// <summary>Where a move has to end for the unit to stay in the cell.</summary>
    public static VInt3 rayIntersectCell(Cell cell, VInt3 start, VInt3 destination)
    {
        VInt inside = Cell.CELL_SIZE_VINT - VInt.FromRaw(1);
        return new VInt3(
            TSMath.Clamp(destination.x, cell.getX(), cell.getX() + inside),
            destination.y,
            TSMath.Clamp(destination.z, cell.getY(), cell.getY() + inside));
    }

    /// <summary>Returns where a move leaves the cell: its start if that is on the border, zero if it doesn't leave.</summary>
    public static VInt3 rayIntersectCellWithDir(Cell cell, VInt3 start, VInt3 destination)
    {
        if (start.x == cell.getX() || start.x == cell.getX() + 1 || start.z == cell.getY() || start.z == cell.getY() + 1)
            return start;

        VInt2 center = cell.getCenterPos3().ToVInt2_xz();
        VInt2 from = start.ToVInt2_xz() - center;
        VInt2 way = destination.ToVInt2_xz() - center - from;
        VInt2X4 corners = wallBound.vertices;
        for (int i = 0; i < corners.Length; i++)
        {
            VInt2 edge = corners[(i + 1) % corners.Length] - corners[i];
            VInt part = MathUtils.Cross(from - corners[i], way) / MathUtils.Cross(edge, way);
            if (part < VInt.Zero || part >= VInt.One)
                continue;
            VInt2 crossing = corners[i] + edge * part;
            if (VInt2.Dot(crossing - from, way) >= VInt.Zero)
                return (center + crossing).ToVInt3_xz();
        }
        return VInt3.zero;
    }
}
