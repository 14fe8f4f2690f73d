using brav.vrk.battle.logic.randomEvent;

namespace brav.vrk.battle.logic.map;

/// <summary>Assembles the map when the battle opens, and manages its entrances.</summary>
[RegisterControl(typeof(Battle))]
public sealed partial class MapControl : BattleControlBase
{
    private const string NO_FLOOR = "floorInfo is null, difficulty = ";

    private Map m_map = new();
    private readonly List<MapTile> m_mapTileList = [];
    private FloorConfigInfo? m_floorInfo;

    /// <summary>False for a battle that is read from a save: it has its units already.</summary>
    private bool m_shouldSpawn = true;

    public bool isInited { get; private set; }

    public Map getMap() => m_map;

    public FloorConfigInfo? getFloorInfo() => m_floorInfo;

    /// <summary>The stages in the order in which they were placed.</summary>
    public List<MapTile> getMapTileList() => m_mapTileList;

    /// <summary>Returns the index of the tile at a position, or -1 off the floor.</summary>
    public int findTile(VInt3 position)
    {
        if (m_map.getCell(position) is not { } cell)
            return -1;
        for (int i = 0; i < m_mapTileList.Count; i++)
        {
            Tile tile = m_mapTileList[i].ti;
            if (tile.x == cell.getX() / tile.size && tile.y == cell.getY() / tile.size)
                return i;
        }
        return -1;
    }

    /// <summary>Waits for the controls that take part in building the map.</summary>
    public override bool checkStart()
    {
        Battle battle = getOwner();
        return battle.getControl<SpawnMonsterControl>()!.isStarted() && battle.getControl<RandomGenerator>()!.isStarted();
    }

    public override void open() => init(autoSpawn: true);

    public override void openFromBuff()
    {
        init(autoSpawn: false);
        tempEntrancePosList.AddRange(getEntrancePos()); // all count as free unless the save's tail says otherwise
    }

    private void init(bool autoSpawn)
    {
        initMap();
        m_shouldSpawn = autoSpawn;
        FloorControl floor = getOwner().floor;
        m_floorInfo = floor.getFloorInfo();
        debuger.assert(m_floorInfo != null,
            $"{NO_FLOOR}{floor.difficulty}, level = {floor.currentFloor}, optionIndex = {floor.optionIndex}");

        switch ((FLOOR_TYPE)m_floorInfo.type)
        {
            case FLOOR_TYPE.FT_STATIC:
                generateStaticMap(m_floorInfo);
                break;
            case FLOOR_TYPE.FT_RANDOM:
                generateRandomMap(m_floorInfo);
                break;
        }

        if (autoSpawn)
            spawn();
        isInited = true;
    }

    private void initMap()
    {
        m_map = new Map();
        m_mapTileList.Clear();
    }

    private void spawn()
    {
        Battle battle = getOwner();
        bool isArena = battle.floor.isArena();
        battle.getControl<RandomEventControl>()!.spawn(spawnExit: !isArena);
        if (!isArena)
            battle.getControl<SpawnMonsterControl>()!.spawn();
        tryPutCorpse();
    }

    /// <summary>A stage and the slot where it lies.</summary>
    public readonly record struct MapTile(Tile ti, MapInfo info);
}
