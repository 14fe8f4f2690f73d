namespace brav.vrk.battle.logic.collide;

public static partial class CollideVel
{
    private static VInt3 gCmpEndPosition;
    private static Battle? gCmpBattle;

    /// <summary>Frogs before walls; of all others whom the unit would be in the deepest comes first.</summary>
    public static int colliderCmpFunc(ProtoC.CollideInfo x, ProtoC.CollideInfo y)
    {
        int special = walltypeSpecial(x.target, y.target, gCmpBattle!);
        return special != 0 ? special : getDepth(x).CompareTo(getDepth(y));
    }

    /// <summary>Compares a frog with a wall, which has no place of its own; 0 for any others.</summary>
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
    /// Neighbours change places until none have to. It must be this way: frogs and walls make the order contradict
    /// itself, and another way of sorting would end elsewhere.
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
