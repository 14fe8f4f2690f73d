public static partial class ProtoC
{
    /// <summary>A stage as its map data file describes it.</summary>
    [Record]
    public partial class MapConfigInfo
    {
        private const int QUARTER = 90;

        public ushort width;
        public ushort height;
        public List<byte> cellData; // MAP_CELL_TYPE, column by column
        public List<MapConfigObject> mapItems;
        public List<MapConfigArea> mapAreas;

        /// <summary>Rotates the stage by the whole quarter turns of an angle.</summary>
        public void rotate(int angle)
        {
            for (; angle >= QUARTER; angle -= QUARTER)
                rotateMatrixOnce();
        }

        /// <summary>Rotates the stage, which must be square, by a quarter turn. Positions are truncated.</summary>
        public void rotateMatrixOnce()
        {
            var turned = new List<byte>(cellData);
            for (int column = 0; column < width; column++)
                for (int row = 0; row < height; row++)
                    turned[column * width + row] = cellData[(height - 1 - row) * width + column];
            cellData = turned;

            foreach (MapConfigObject item in mapItems)
            {
                item.centerPos = turnOnce(item.centerPos);
                item.rotateOffset = (byte)((item.rotateOffset + 1) % 4);
            }
            foreach (MapConfigArea area in mapAreas)
                area.centerPos = turnOnce(area.centerPos);
        }

        private VInt3 turnOnce(VInt3 position) => new(position.z.AsInt(), 0, width - position.x.AsInt());
    }

    /// <summary>An object placed on a stage.</summary>
    [Record]
    public partial class MapConfigObject
    {
        [RowOf<UnitInfo>] public uint unitID;
        public string tag; // its name within the stage
        [RowOf<RandomEventGroup>] public ushort randomGrpID; // 0 for none
        public VInt3 centerPos;
        public byte rotateOffset; // in quarter turns
    }

    public enum MAP_CELL_TYPE : byte
    {
        MCT_FREE,
        MCT_WALL,
        MCT_LOW_WALL,
    }
}
