using brav.vrk.battle.logic.map.pathfinder;

namespace brav.vrk.battle.logic.ai;

/// <summary>The executors of the strategies. Each takes a unit that has an AI control.</summary>
public static class StrategyFuncs
{
    // The distance that a hunter keeps from its target, in cells.
    private const int MIN_DISTANCE = 3;
    private const int MAX_DISTANCE = 6;

    public static void Hunt(BattleUnit aiObject)
    {
        AIControl ai = aiObject.ai!;
        if (aiObject.getBattle().unitPool.findActiveObject(ai.target) is not { } target
            || Utils.getCell(aiObject) is not { } from || Utils.getCell(target) is not { } to)
            return;

        if (!Utils.isSameMap(from, to) || isInRange(from, to))
        {
            aiObject.action.requestIdle();
            ai.clearPath();
        }
        else if (updatePath(aiObject, target))
            aiObject.action.requestMove(isAI: false);
    }

    /// <summary>Targets the first hero within two cells, unless the unit has a target already.</summary>
    public static void SearchTarget(BattleUnit aiObject)
    {
        AIControl ai = aiObject.ai!;
        if (ai.target != Handle.INVALID || Utils.getCell(aiObject) is not { } own)
            return;
        foreach (Cell? cell in own.getNeighbors2())
        {
            if (cell?.getCellUnit() is not { } unit || !unit.isHero())
                continue;
            ai.target = unit.handle;
            return;
        }
    }

    /// <summary>Keeps the current path if it still ends in range of the target, else searches a new one.</summary>
    public static bool updatePath(BattleUnit aiObject, BattleUnit target)
    {
        AIControl ai = aiObject.ai!;
        return (ai.getPathLength() > 0 && isInRange(ai.getPathDest(), Utils.getCell(target)!)) || findPath(aiObject, target);
    }

    public static bool findPath(BattleUnit aiObject, BattleUnit target)
    {
        AIControl ai = aiObject.ai!;
        ai.clearPath();
        var finder = AStarFinderEx.getInstance();
        finder.setParameter(aiObject, target, MIN_DISTANCE, MAX_DISTANCE);
        if (!finder.doFindPath())
            return false;
        ai.setPath(finder.pathReturn);
        return ai.getPathLength() > 0;
    }

    private static bool isInRange(Cell from, Cell to) => Utils.getCellDistance(from, to) is >= MIN_DISTANCE and <= MAX_DISTANCE;
}
