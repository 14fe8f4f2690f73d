public static partial class ProtoC
{
    // The cells that the unit is on its way along, the next one first.
    public partial class AIControl
    {
        public void clearPath() => pathList.Clear();

        public void pushPathNode(Cell cell) => pathList.Add(cell);

        public void setPath(List<Cell> path) => pathList.AddRange(path);

        public Cell peekPathList() => pathList[0];

        public Cell dequeuePathList()
        {
            Cell next = pathList[0];
            pathList.RemoveAt(0);
            return next;
        }

        public int getPathLength() => pathList.Count;

        public Cell getPathDest() => pathList[^1];
    }
}
