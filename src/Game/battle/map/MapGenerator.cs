using brav.conf;

namespace brav.vrk.battle.logic.map;

/// <summary>Reads and writes the map data of stages, and rotates their objects.</summary>
public static class MapGenerator
{
    public const string DataPath = Config.MapDataPath;

    private const int SIZED_BY_SIDES = 100;

    /// <summary>All stages share these buffers, so loading can't be nested.</summary>
    private static readonly StreamMessage g_Message = new();

    private static readonly List<MapConfigInfo> g_configLoadedList = [];
    private static readonly List<VInt3> g_occupiedCells = [];

    /// <summary>Reads a stage's map data into a new record. Without a file, the given record is kept.</summary>
    public static void fillMapCollideData(string stageName, ref MapConfigInfo? info)
    {
        if (DataResLoader.getDataAsset(DataPath + stageName) is not { } bytes)
            return;

        g_configLoadedList.Clear();
        DataResLoader.readRecords(stageName, () =>
        {
            g_Message.load(bytes, g_configLoadedList);
            if (g_configLoadedList.Count == 0)
                throw new OutOfBoundException("it holds no stage");
        });
        info = g_configLoadedList[0];
    }

    /// <summary>Writes a map data file.</summary>
    public static void saveBytes(MapConfigInfo info, Stream file)
    {
        g_Message.reset();
        info.dump(g_Message);
        g_Message.save(file, id: 0);
    }

    /// <summary>Rotates an offset by one, two or three quarter turns.</summary>
    public static VInt2 getRotatedOffset(VInt2 offset, ushort angle) => angle switch
    {
        90 => new VInt2(offset.y, -offset.x),
        180 => -offset,
        270 => new VInt2(-offset.y, offset.x),
        _ => offset,
    };

    /// <summary>Returns the centres of the cells that an object covers, in a shared list.</summary>
    public static List<VInt3> getOccupiedCells(UnitInfo unit, MapConfigObject item)
    {
        g_occupiedCells.Clear();
        int volume = unit.volume;
        if (volume >= SIZED_BY_SIDES)
            occupy(item, volume % SIZED_BY_SIDES, volume / SIZED_BY_SIDES, (ushort)(item.rotateOffset * 90));
        else if (volume is 1 or 4 or 9 or 25)
            occupy(item, sideOf(volume), sideOf(volume), angle: 0);
        return g_occupiedCells;
    }

    private static void occupy(MapConfigObject item, int width, int height, ushort angle)
    {
        for (int i = 0; i < width; i++)
        {
            for (int j = 0; j < height; j++)
            {
                VInt2 offset = getRotatedOffset(new VInt2(i, j), angle) + new VInt2(VInt.Half);
                g_occupiedCells.Add(item.centerPos + new VInt3(offset.x, 0, offset.y));
            }
        }
    }

    private static int sideOf(int square) => square switch
    {
        1 => 1,
        4 => 2,
        9 => 3,
        _ => 5,
    };
}
