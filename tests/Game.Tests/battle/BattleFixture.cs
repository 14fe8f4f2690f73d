using brav.vrk.battle.logic.map;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

/// <summary>
/// The base of the tests that need a battle: a small one, built in memory from sample rows, with a hero and a monster
/// in it. Extend it rather than building another.
/// </summary>
public abstract class BattleFixture : TableFixture
{
    protected const int FRAME = 66;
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

    /// <summary>Adds what the battle is to show, before it opens.</summary>
    protected virtual void putAssets() { }

    /// <summary>The kinds of units that there are.</summary>
    protected virtual UnitInfo[] unitRows() =>
    [
        unitRow(HERO, UNIT_TYPE.HT_HERO),
        unitRow(MONSTER, UNIT_TYPE.HT_WILDLING),
        unitRow(16, UNIT_TYPE.HT_ITEM),
    ];

    /// <summary>An open floor of one stage, which is all that there is.</summary>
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

    /// <summary>Puts a unit of a kind into play.</summary>
    protected BattleUnit spawn(uint id)
    {
        BattleUnit unit = battle.unitPool.spawnObject(unitRows().Single(row => row.id == id));
        unit.open();
        return unit;
    }

    /// <summary>Puts a unit of a kind into play and onto the map.</summary>
    protected BattleUnit place(uint id, VInt x, VInt z)
    {
        BattleUnit unit = spawn(id);
        Assert.True(unit.location.enterMap(new VInt3(x, 0, z), minDistance: 0, autoPadding: false));
        return unit;
    }

    protected Cell cell(int x, int y) => battle.getControl<MapControl>()!.getMap().getCell(x, y)!;

    /// <summary>Runs so many logic frames.</summary>
    protected static void step(Battle battle, int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            battle.frame.currentFrame++;
            battle.routine(FRAME);
        }
    }

    protected static byte[] save(Battle battle)
    {
        var message = new StreamMessage();
        battle.dump(message);
        return message.getCacheData(out int start).AsSpan(start, message.getSize()).ToArray();
    }

    /// <summary>The battle that a save holds, ready to go on.</summary>
    protected static Battle load(byte[] save)
    {
        var message = new StreamMessage();
        message.writeData(save);
        var loaded = new Battle();
        loaded.load(message);
        loaded.start();
        return loaded;
    }
}
