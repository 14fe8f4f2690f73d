using brav.vrk.battle.logic.map.pathfinder;

public static partial class ProtoC
{
    // The cells that the unit still has to walk, the next one first.
    public partial class AIControl
    {
        // A failed search is the most expensive kind, so the next one has to wait for some frames.
        private const int MIN_RETRY_FRAMES = 15;
        private const int MAX_RETRY_FRAMES = 30;

        public void clearPath() => pathList.Clear();

        public void pushPathNode(Cell cell) => pathList.Add(cell);

        public void setPath(List<Cell> path)
        {
            pathList.AddRange(path);
            afterSetPath();
        }

        public Cell peekPathList() => pathList[0];

        public Cell dequeuePathList()
        {
            Cell next = pathList[0];
            pathList.RemoveAt(0);
            return next;
        }

        public int getPathLength() => pathList.Count;

        public Cell getPathDest() => pathList[^1];

        /// <summary>Keeps the current path if it still ends within the two distances of the goal, else searches a new one.</summary>
        /// <param name="targetUnit">The goal; if null, the goal is the cell at <paramref name="targetPos"/>.</param>
        /// <returns>Whether the unit has a path.</returns>
        public bool updatePath(BattleUnit? targetUnit, VInt3 targetPos, VInt minDistance, VInt maxDistance)
        {
            if (pathList.Count == 0)
                return findPath(targetUnit, targetPos, minDistance, maxDistance);
            if (getGoalCell(targetUnit, targetPos) is not { } goal)
                return false;

            VInt distance = targetUnit == null
                ? Utils.getCellDistance(getPathDest(), goal)
                : Utils.getDistance(getOwner(), getPathDest(), targetUnit);
            return (distance >= minDistance && distance <= maxDistance) || findPath(targetUnit, targetPos, minDistance, maxDistance);
        }

        /// <summary>Replaces the path with a new one. The path is empty afterwards if this returns false.</summary>
        public bool findPath(BattleUnit? targetUnit, VInt3 targetPos, VInt minDistance, VInt maxDistance)
        {
            pathList.Clear();
            BattleUnit unit = getOwner();
            if (currentFrame < pathFrameLock || unit.location.getCell() == null || getGoalCell(targetUnit, targetPos) is not { } goal)
                return false;

            var finder = AStarFinderEx.getInstance();
            if (targetUnit == null)
                finder.setParameter(unit, goal, minDistance.AsInt(), maxDistance.AsInt());
            else
                finder.setParameter(unit, targetUnit, minDistance.AsInt(), maxDistance.AsInt());
            if (!finder.doFindPath())
            {
                pathFrameLock = currentFrame + (uint)battle.randomGenerator.getNextRandomNumber(MIN_RETRY_FRAMES, MAX_RETRY_FRAMES);
                return false;
            }
            setPath(finder.pathReturn);
            return pathList.Count > 0;
        }

        public void afterSetPath()
        {
            if (battle.writeLogFlag)
                getOwner().addLog($"set path:{string.Join(" -> ", pathList.Prepend(getOwner().location.getCell()))}");
        }

        private Cell? getGoalCell(BattleUnit? targetUnit, VInt3 targetPos) =>
            targetUnit == null ? battle.mapControl.getMap().getCell(targetPos) : targetUnit.location?.getCell();

        /// <summary>A save holds copies of the cells, but cells are compared by reference.</summary>
        private void bindPathToMap()
        {
            Map map = battle.mapControl.getMap();
            for (var i = 0; i < pathList.Count; i++)
                pathList[i] = map.getCell(pathList[i].getX(), pathList[i].getY())
                    ?? throw new InvalidDataException($"path cell {pathList[i]} is outside the map");
        }
    }
}
