using brav.vrk.battle.logic.core;
using brav.vrk.common.etc;
using Content;
using Engine;
using game;
using lumo.math;
using static ProtoC;

namespace Benchmarks;

/// <summary>A floor of the sample game on which heroes fight a crowd, without a server and on a clock of its own.</summary>
public sealed class SampleFight : Component, IFrameStep
{
    private const int PLAYER = 1;
    private const uint HERO = 1;
    private const int ENDLESS_HP = 100_000_000;

    private readonly List<BattleUnit> m_fighters = [];

    public Battle battle { get; private set; }

    public BattleUnit hero => m_fighters[0];

    /// <summary>Starts the game's core on the built content.</summary>
    public static void StartGame()
    {
        Folders.Writable = Directory.CreateTempSubdirectory().FullName;
        AssetStore.AddFolder(Path.Combine(Repository.Root, Repository.Output, "resources"));
        World.RealTime = static () => World.Now;
        GameCore.getInstance();
        Platform.RunFrame(0);
    }

    public static void EndGame()
    {
        World.Quit();
        Directory.Delete(Folders.Writable, recursive: true);
    }

    /// <summary>Changes to a floor and runs frames until its stages stand.</summary>
    public static SampleFight Enter(uint floor, int heroes, DIFFICULTY_TYPE difficulty = DIFFICULTY_TYPE.DT_NORMAL)
    {
        var module = BattleModule.getInstance();
        Battle battle = module.createLoadingBattle("sample");
        battle.localPlayerID = PLAYER;
        battle.initByBuildParam(new BattleBuildParam
        {
            type = (byte)(difficulty == DIFFICULTY_TYPE.DT_LOBBY ? BATTLEFIELD_TYPE.BFT_LOBBY : BATTLEFIELD_TYPE.BFT_ADVENTURE),
            difficulty = (byte)difficulty,
            floor = floor,
            randomNum = 1,
            frameMode = FrameSynchr.FRAME_MODE.FM_SINGLE,
            createrData = { playerID = PLAYER },
            body = { adventure = new() { teamInfo = [], unitHpInfo = [] }, lobby = new() },
        });
        Scenes.Load("Scenes/Battle");
        Platform.RunFrame(0);

        // The module would run the battle by the wall clock.
        module.setState(BattleModule.STATE.NONE);
        var fight = new Node("Fight").Add(new SampleFight { battle = battle });
        for (var i = 0; i < heroes; i++)
            fight.addHero((uint)(PLAYER + i));
        while (!battle.perfromMapControl!.isResLoaded)
            Platform.RunFrame(0.001f);
        return fight;
    }

    /// <summary>Enters a dark floor with 4 heroes and 60 monsters, and lets the fight get going.</summary>
    public static SampleFight EnterCrowded()
    {
        SampleFight fight = Enter(floor: 1, heroes: 4);
        fight.AddMonsters(60);
        for (var frame = 0; frame < 600; frame++)
        {
            Platform.Frame.Begin(Platform.Graphics.Screen);
            World.Step(1 / 60f);
        }
        return fight;
    }

    /// <summary>Puts monsters of the floor's kinds around the first hero.</summary>
    public void AddMonsters(int count)
    {
        List<UnitInfo> kinds = [];
        foreach (BattleUnit unit in battle.unitPool)
        {
            if ((UNIT_TYPE)unit.type == UNIT_TYPE.HT_WILDLING)
                kinds.Add(unit.getInfo()!);
        }
        for (var i = 0; i < count; i++)
            add(battle.unitPool.spawnObject(kinds[i % kinds.Count]), CAMP_TYPE.CT_MONSTER, 0, hero.location.position);
    }

    public void OnFrame()
    {
        foreach (BattleUnit fighter in m_fighters)
            fighter.attribute.hp = ENDLESS_HP;
        battle.routinePerform((int)MathF.Round(World.Delta * 1000));
    }

    private void addHero(uint player)
    {
        BattleUnit unit = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(HERO)!);
        if (!battle.playerControl.hasPlayerID(player))
            battle.playerControl.addPlayer(new BattlePlayer { characterId = player });
        battle.playerControl.getPlayerDataByPlayerId(player)!.handle = unit.handle;
        unit.body.hero.charDetailData.preData = new PreData { hair = 1, hairColor = 1, skin = 1, pupilColor = 1 };
        add(unit, CAMP_TYPE.CT_PLAYER, player, battle.mapControl.getEntrancePos()[0]);
    }

    private void add(BattleUnit unit, CAMP_TYPE camp, uint player, VInt3 near)
    {
        unit.camp.join(camp, player, notChangeMaterial: false);
        unit.open();
        unit.location.enterMap(near, minDistance: 0, autoPadding: true);
        m_fighters.Add(unit);
    }
}
