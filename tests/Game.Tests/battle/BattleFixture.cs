using brav.vrk.battle.logic.map;
using lumo.math;
using static ProtoC;

/// <summary>
/// The base of the tests that need a battle: a small one, built in memory from sample rows, with a hero and a monster
/// in it. Extend it rather than building another.
/// </summary>
public abstract class BattleFixture : TableFixture
{
    protected const int LOCAL_PLAYER = 7;
    protected const uint HERO = 1;
    protected const uint MONSTER = 2;
    protected const int STAGE_SIZE = 40;

    private const uint ENTRANCE = 3000;
    private const ushort ENTRANCES = 1;

    protected readonly Battle battle;
    protected readonly BattleUnit hero;
    protected readonly BattleUnit monster;

    protected BattleFixture()
    {
        Put([.. unitRows(), unitRow(ENTRANCE, UNIT_TYPE.HT_EVENT)]);
        putFloor();
        putAssets();
        battle = build(newParam());
        hero = spawn(HERO);
        monster = spawn(MONSTER);
    }

    protected static BattleBuildParam newParam() => new()
    {
        type = (byte)BATTLEFIELD_TYPE.BFT_LOBBY,
        body = { lobby = new() },
        randomNum = 1234,
        createrData = { playerID = LOCAL_PLAYER },
    };

    /// <summary>Adds the assets that the battle needs, before it opens.</summary>
    protected virtual void putAssets() { }

    /// <summary>The rows of the unit table.</summary>
    protected virtual UnitInfo[] unitRows() =>
    [
        unitRow(HERO, UNIT_TYPE.HT_HERO),
        unitRow(MONSTER, UNIT_TYPE.HT_WILDLING),
        unitRow(16, UNIT_TYPE.HT_ITEM),
    ];

    /// <summary>Writes the only floor, which has one stage without walls.</summary>
    private void putFloor()
    {
        var floor = new FloorConfigInfo
        {
            name = new LangText(),
            landform = new Landform(),
            monsterLevel = 1,
            monsterAtkStrength = 100,
            monsterDefStrength = 100,
            lifeRate = 1000,
            body = { staticLevel = new() { mapInfoList = [new StaticMapTileInfo { mapInfoID = 1 }] } },
        };
        List<FloorDetailInfo> details = [new FloorDetailInfo { homeInfo = new(), configs = [floor] }];
        Put(new FloorInfo { details = details }, new FloorInfo { id = (uint)DIFFICULTY_TYPE.DT_LOBBY, details = details });
        Put(new MapInfo { id = 1, assetPath = "stage", connectCode = [0, 0, 0, 0], randomEvents = [ENTRANCES] });
        Put(new RandomEventGroup
        {
            id = ENTRANCES,
            groupName = "entrances",
            eventList = [new() { eventType = (ushort)RANDOM_EVENT_TYPE.RET_ENTRANCE, eventID = ENTRANCE }],
        });
        PutResource(MapGenerator.DataPath + "stage", mapFile(new MapConfigInfo
        {
            width = STAGE_SIZE,
            height = STAGE_SIZE,
            cellData = [.. new byte[STAGE_SIZE * STAGE_SIZE]],
            mapItems = [new() { unitID = ENTRANCE, tag = "entrance", randomGrpID = ENTRANCES }],
        }));
    }

    private static byte[] mapFile(MapConfigInfo stage)
    {
        var file = new MemoryStream();
        MapGenerator.saveBytes(stage, file);
        return file.ToArray();
    }

    protected static UnitInfo unitRow(uint id, UNIT_TYPE type) => new()
    {
        id = id,
        heroType = (byte)type,
        volume = 1,
        name = new LangText(),
        modelPath = "",
        modelCombineInfo = new ModelCombineInfo(),
        particleInfo = new ParticleInfo(),
        baseAttribute = new BattleAttribute { maxHp = 1000, maxMp = 100 },
        life = 1,
    };

    protected static Battle build(BattleBuildParam param)
    {
        var built = new Battle("sample") { localPlayerID = LOCAL_PLAYER };
        built.initByBuildParam(param);
        built.open();
        return built;
    }

    /// <summary>Spawns and opens a unit, without putting it on the map. A shadow becomes the hero's.</summary>
    protected BattleUnit spawn(uint id)
    {
        BattleUnit unit = battle.unitPool.spawnObject(unitRows().Single(row => row.id == id));
        if (unit.isShadow())
            unit.asShadow().control.owner = hero.handle;
        unit.open();
        return unit;
    }

    /// <summary>Spawns a unit and puts it on the map.</summary>
    protected BattleUnit place(uint id, VInt x, VInt z)
    {
        BattleUnit unit = spawn(id);
        put(unit, x, z);
        return unit;
    }

    /// <summary>Puts a unit onto the map.</summary>
    protected static void put(BattleUnit unit, VInt x, VInt z) =>
        Assert.True(unit.location.enterMap(new VInt3(x, 0, z), minDistance: 0, autoPadding: false));

    /// <summary>Like <see cref="put"/>, with the position in thousandths of a cell.</summary>
    protected static void putExactly(BattleUnit unit, int x, int z) => put(unit, thousandths(x), thousandths(z));

    protected static VInt thousandths(int value) => VInt.One * value / 1000;

    protected Cell cell(int x, int y) => battle.getControl<MapControl>()!.getMap().getCell(x, y)!;
}
