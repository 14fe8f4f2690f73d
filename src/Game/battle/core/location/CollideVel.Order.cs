namespace brav.vrk.battle.logic.collide;

public static partial class CollideVel
{
    private static VInt3 gCmpEndPosition;
    private static Battle? gCmpBattle;

    /// <summary>Frogs come before walls; all other hits are ordered by penetration, the deepest first.</summary>
    public static int colliderCmpFunc(ProtoC.CollideInfo x, ProtoC.CollideInfo y)
    {
        int special = walltypeSpecial(x.target, y.target, gCmpBattle!);
        return special != 0 ? special : getDepth(x).CompareTo(getDepth(y));
    }

    /// <summary>Compares a frog with a wall, which has no position. Returns 0 for other pairs.</summary>
    public static int walltypeSpecial(Handle x, Handle y, Battle battle)
    {
        if (x.handle >= 1 && y.handle >= 1)
            return 0;

        LocationControl? first = battle.unitPool.findActiveUnit(x)?.location;
        LocationControl? second = battle.unitPool.findActiveUnit(y)?.location;
        if (first == null)
            return second?.isFrogWall() == true ? 1 : 0;
        return second == null && first.isFrogWall() ? -1 : 0;
    }

    private static VInt getDepth(ProtoC.CollideInfo hit) => VInt3.Dot(gCmpEndPosition - hit.collidePosition, hit.normal);

    /// <summary>
    /// A bubble sort. The comparison isn't transitive for frogs and walls, so any other algorithm would give a different
    /// order.
    /// </summary>
    private static void sortResult(Battle battle, VInt3 endPosition)
    {
        gCmpBattle = battle;
        gCmpEndPosition = endPosition;
        for (bool isSorted = false; !isSorted;)
        {
            isSorted = true;
            for (int i = 1; i < collideCount; i++)
            {
                if (colliderCmpFunc(collideResult[i - 1]!, collideResult[i]!) <= 0)
                    continue;
                (collideResult[i - 1], collideResult[i]) = (collideResult[i], collideResult[i - 1]);
                isSorted = false;
            }
        }
    }
}
