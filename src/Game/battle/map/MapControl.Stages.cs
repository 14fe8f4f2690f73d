/*
 * Builds the floor out of stages, either from a fixed list or from a random layout.
 * MapControl.init picks one of the two generate methods; each loads its stages, hands them to
 * placeStage in turn and ends with finishMap. placeStage only queues a stage's grid in the map, so
 * the real cells don't exist before finishMap. When a save is loaded, the same seed gives the same
 * layout again, while everything that depends on m_shouldSpawn is skipped.
 */
using brav.vrk.battle.logic.map.etc;
using brav.vrk.battle.logic.randomEvent;

namespace brav.vrk.battle.logic.map;

// Two generators start from the battle's seed: one for the layout and one for what is placed on it. They don't advance
// the battle's own generator.
public sealed partial class MapControl
{
    /// <summary>The side of the largest floor in cells.</summary>
    private const int BIG_MAP_SIZE = 1000;

    private void generateStaticMap(FloorConfigInfo floor)
    {
        SubtractiveRandom spawnRandom = newRandom();
        foreach (StaticMapTileInfo place in floor.body.staticLevel.mapInfoList)
        {
            MapInfo? stage = MapInfoReader.getInstance().getItem(place.mapInfoID);
            debuger.assert(stage != null, $"no stage {place.mapInfoID}");
            MapConfigInfo data = loadStage(stage);
            // The offsets count stages, not cells; placeStage multiplies them by the tile's size.
            placeStage(new Tile((int)place.xOffset, (int)place.yOffset, data.width), stage, data, spawnRandom);
        }
        finishMap(spawnRandom);
    }

    private void generateRandomMap(FloorConfigInfo floor)
    {
        // Kept apart from spawnRandom because a load skips the spawn draws; with one shared
        // generator, the layout of a loaded floor would differ from the saved one.
        SubtractiveRandom layoutRandom = newRandom();
        SubtractiveRandom spawnRandom = newRandom();
        FloorConfigInfo.BODY.RandomLevel level = floor.body.randomLevel;
        // Must come before the flag is read below. On a load it changes nothing, and the value
        // that the floor already holds steers the choice of stages.
        rollMultiConfig(level, spawnRandom);
        bool needMultiConfig = getOwner().floor.isMultiConfig;

        byte ground = level.groundGroup[layoutRandom.next(0, level.groundGroup.Count)];
        LandformInfo? landform = LandformInfoReader.getInstance().getItem(ground);
        debuger.assert(landform != null, $"no ground {ground}");
        foreach (Tile tile in RandomMapGenerator.getRandomMaps(BIG_MAP_SIZE, landform.size, level.tileCount, layoutRandom))
        {
            MapInfo? stage = getRandomMapInfo(layoutRandom, ground, tile.getConnectionCode(), needMultiConfig);
            debuger.assert(stage != null, $"no stage on ground {ground} has the open sides {tile.getConnectionCode()}");
            placeStage(tile, stage, loadStage(stage), spawnRandom);
            // There is one such stage on a floor at most.
            needMultiConfig &= stage.isMultiConfig == 0;
        }
        finishMap(spawnRandom);
    }

    /// <summary>
    /// Draws only for a new adventure battle with team info; otherwise the floor's flag stays as it
    /// is and spawnRandom doesn't advance. With a multiConfigProb of 30, the draws 0 to 29 set the
    /// flag.
    /// </summary>
    private void rollMultiConfig(FloorConfigInfo.BODY.RandomLevel level, SubtractiveRandom spawnRandom)
    {
        BattleBuildParam param = getOwner().battleBuildParam;
        if (m_shouldSpawn && (BATTLEFIELD_TYPE)param.type == BATTLEFIELD_TYPE.BFT_ADVENTURE && param.body.adventure.teamInfo.Count > 0)
            getOwner().floor.isMultiConfig = spawnRandom.next(0, 100) < level.multiConfigProb;
    }

    /// <summary>Draws a stage with exactly these open sides by weight. Returns null if there is none.</summary>
    /// <param name="needMultiConfig">Includes stages with several configurations.</param>
    public static MapInfo? getRandomMapInfo(SubtractiveRandom random, byte type, int code, bool needMultiConfig)
    {
        if (MapInfoReader.getInstance().getMapInfoByTypeAndCode(type, code) is not { } stages)
            return null;

        uint total = 0;
        foreach (MapInfo stage in stages)
            total += weightOf(stage, needMultiConfig);

        // Walks the stages and subtracts each weight until the draw falls inside one. With weights
        // 10, 30 and 60, a draw of 35 passes the first stage, leaves 25, and picks the second
        // because 25 is below 30.
        var drawn = (uint)random.next(0, (int)total);
        foreach (MapInfo stage in stages)
        {
            uint weight = weightOf(stage, needMultiConfig);
            if (drawn < weight)
                return stage;
            drawn -= weight;
        }
        // Reached when all weights are 0, since no draw is below 0.
        return null;
    }

    /// <summary>
    /// A weight of 0 keeps a stage in the list but makes it impossible to draw.
    /// </summary>
    private static uint weightOf(MapInfo stage, bool needMultiConfig) =>
        needMultiConfig || stage.isMultiConfig == 0 ? stage.weight : 0;

    /// <summary>
    /// Each call reads a new record, so placeStage can rotate the data in place without turning
    /// another tile that uses the same stage.
    /// </summary>
    private static MapConfigInfo loadStage(MapInfo stage)
    {
        MapConfigInfo? data = null;
        MapGenerator.fillMapCollideData(stage.assetPath, ref data);
        debuger.assert(data != null, $"no map data for stage {stage.assetPath}");
        return data;
    }

    private void placeStage(Tile tile, MapInfo stage, MapConfigInfo data, SubtractiveRandom spawnRandom)
    {
        // Rotation and the cell index in setCollideData both rely on a square stage with exactly
        // one byte per cell.
        debuger.assert(data.width == tile.size && data.height == tile.size && data.cellData.Count == tile.size * tile.size,
            $"stage {stage.assetPath} isn't a square of {tile.size} cells");
        // Taken before the add, so it is this tile's own index in the list, the same number that
        // findTile returns.
        int index = m_mapTileList.Count;
        m_mapTileList.Add(new MapTile(tile, stage));
        // Comes before the grid is filled and anything is spawned, so that walls, objects and
        // areas all turn together.
        data.rotate(stage.rotAngle);

        var grid = new Map();
        grid.init(tile.size, tile.size, defaultUnit: null);
        setCollideData(grid, tile, data);
        // From slot to cells: a tile at x = 2 with size 40 starts at cell 80. findTile divides by
        // the size to get back.
        int xOffset = tile.x * tile.size;
        int yOffset = tile.y * tile.size;
        m_map.mergeMap(grid, xOffset, yOffset);
        if (!m_shouldSpawn)
            return;

        Battle battle = getOwner();
        // Monsters come before events. Both receive the same generator, so swapping the calls can
        // change what a seed produces.
        battle.getControl<SpawnMonsterControl>()!.preSpawnMonster(
            index, stage.assetPath, m_floorInfo!, stage, data, xOffset, yOffset, spawnRandom);
        battle.getControl<RandomEventControl>()!.preSpawnRandomEvent(
            index, stage.assetPath, stage, data, xOffset, yOffset, spawnRandom);
    }

    private static void setCollideData(Map grid, Tile tile, MapConfigInfo data)
    {
        for (int x = 0; x < tile.size; x++)
        {
            for (int y = 0; y < tile.size; y++)
            {
                // Columns lie one after another: with size 40, the cell x = 1, y = 2 is byte 42.
                // Any value other than the two walls leaves the cell free.
                switch ((MAP_CELL_TYPE)data.cellData[x * tile.size + y])
                {
                    case MAP_CELL_TYPE.MCT_WALL:
                        grid.getCellUnSafe(x, y).enter(Wall.Instance);
                        break;
                    case MAP_CELL_TYPE.MCT_LOW_WALL:
                        grid.getCellUnSafe(x, y).enter(LowWall.Instance);
                        break;
                }
            }
        }
    }

    /// <summary>
    /// Call it once, after the last placeStage: the cells are created for the whole floor, and
    /// events are rolled when every stage has been prepared.
    /// </summary>
    private void finishMap(SubtractiveRandom spawnRandom)
    {
        m_map.finishMergeMap();
        if (m_shouldSpawn)
            getOwner().getControl<RandomEventControl>()!.rollEvents(spawnRandom);
    }

    /// <summary>
    /// Each call starts again from the seed, so two generators made here yield equal sequences
    /// until their draws differ.
    /// </summary>
    private SubtractiveRandom newRandom() => new(getOwner().randomGenerator.randomSeed);
}
