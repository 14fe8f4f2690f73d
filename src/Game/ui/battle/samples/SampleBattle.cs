using brav.vrk.battle.perform.common;
using brav.vrk.item;
using Engine;
using game.ui.samples;

namespace game.ui.uidata.battle;

/// <summary>A battle without a server, with its screen open: for samples, tests and benchmarks of the HUD.</summary>
public sealed class SampleBattle
{
    public const int PLAYER = SamplePlayer.USER_ID;

    private const uint HERO = 1;
    [RowOf<UnitInfo>] private const uint DROPPED_ITEM = 16;
    private const uint BAG = 2002;

    public SampleBattle(BattleBuildParam param)
    {
        // The scene changes at the end of a frame, and would take the battle's nodes with it later.
        Scenes.Load("Scenes/BattleLighting");
        World.Step(0);
        SamplePlayer.signIn();
        param.randomNum = 7;
        param.frameMode = FrameSynchr.FRAME_MODE.FM_SINGLE;
        param.createrData.playerID = PLAYER;
        battle = new Battle("sample") { localPlayerID = PLAYER };
        BattleModule.getInstance().debugSetBattle(battle);
        battle.initByBuildParam(param);
        battle.open();
        battle.aiWorkingFlag = false;
        battle.frame.frameSpeed = 0;
        battle.frame.setSynchrRunning(true);

        hero = addHero(PLAYER, SamplePlayer.NICKNAME, battle.mapControl.getEntrancePos()[0]);
        hero.asHero().bag.initBag(0, createItem(BAG));
        new Node("Sample battle").Add(new Presenter { sample = this });
    }

    public Battle battle { get; }

    public BattleUnit hero { get; }

    public static SampleBattle onFloor(uint floor) => new(new BattleBuildParam
    {
        type = (byte)BATTLEFIELD_TYPE.BFT_ADVENTURE,
        difficulty = (byte)DIFFICULTY_TYPE.DT_NORMAL,
        floor = floor,
        body = { adventure = new() { mode = (byte)PlayMode.Classical, teamInfo = [], unitHpInfo = [] } },
    });

    public static SampleBattle inCamp() => new(new BattleBuildParam
    {
        type = (byte)BATTLEFIELD_TYPE.BFT_LOBBY,
        difficulty = (byte)DIFFICULTY_TYPE.DT_LOBBY,
        body = { lobby = new() },
    });

    public static BattleUIdata openScreen()
    {
        UIModule.getInstance().setUIReady(isFirst: false);
        return UIModule.getInstance().getUIData<BattleUIdata>()!;
    }

    /// <summary>Fills the hero's skill slots behind the basic attack.</summary>
    public void learn(params ReadOnlySpan<ushort> skills)
    {
        for (var i = 0; i < skills.Length; i++)
            hero.skill.getSlot(1 + i)!.setSkill(skills[i], level: 1, SkillSlot.INVALID_INDEX);
    }

    /// <summary>Puts items into the bag and onto the quick-use bar.</summary>
    public void carry(uint itemID, uint count)
    {
        var item = createItem(itemID);
        item.count = count;
        hero.asHero().bag.putItemIntoBagEx(item, BagControl.ANY_BAG);
        hero.asHero().bag.autoSetItemQuickUseSlot(itemID);
    }

    /// <summary>Brings another player's hero in, so many cells from the local one.</summary>
    public BattleUnit addPlayer(string nickname, int x, int z) =>
        addHero(PLAYER + battle.playerControl.playerList.Count, nickname, beside(x, z));

    /// <summary>Places a unit so many cells from the hero.</summary>
    public BattleUnit addUnit(uint unitID, int x, int z, CAMP_TYPE camp = CAMP_TYPE.CT_MONSTER) =>
        place(spawn(unitID), beside(x, z), camp);

    public BattleUnit drop(uint itemID, int x, int z)
    {
        var unit = spawn(DROPPED_ITEM);
        unit.asItem().item = createItem(itemID);
        return place(unit, beside(x, z), CAMP_TYPE.CT_NEUTRAL);
    }

    private static BattleUnit place(BattleUnit unit, VInt3 position, CAMP_TYPE camp)
    {
        unit.open();
        unit.camp?.join(camp, (uint)unit.playerID, notChangeMaterial: true);
        unit.location.enterMap(position, minDistance: 0, autoPadding: false);
        return unit;
    }

    private BattleUnit addHero(int playerID, string nickname, VInt3 position)
    {
        var players = battle.playerControl;
        if (!players.hasPlayerID(playerID))
            players.addPlayer(new BattlePlayer { characterId = (uint)playerID });

        var unit = spawn(HERO);
        players.getPlayerDataByPlayerId(playerID)!.handle = unit.handle;
        unit.playerID = playerID;
        unit.attribute.level = SamplePlayer.LEVEL;
        unit.asHero().charDetailData.nickname = nickname;
        unit.asHero().charDetailData.level = unit.attribute.level;
        unit.asHero().tutorialControl.flagMask = -1;
        unit.asHero().exitControl.setMaxFloor(SamplePlayer.character.charData.maxFloorData);
        return place(unit, position, CAMP_TYPE.CT_PLAYER);
    }

    private BattleUnit spawn(uint unitID) => battle.unitPool.spawnObject(UnitReader.getInstance().getItem(unitID)!);

    private VInt3 beside(int x, int z) => hero.location.position + new VInt3(x, 0, z);

    private Item createItem(uint itemID) => ItemManager.createItem((int)itemID, battle.randomGenerator)!;

    /// <summary>Runs the battle's presentation. Its logic stands still.</summary>
    private sealed class Presenter : Component, IFrameStep
    {
        public required SampleBattle sample;

        void IFrameStep.OnFrame()
        {
            // Dresses the hero and uncovers its tile, which a running battle does in its logic frames.
            sample.hero.getControl<Perform_EquipControl>()?.lateRoutine(0);
            sample.hero.getControl<ExplorationControl>()?.routine(0);
            sample.battle.routinePerform((int)(World.Delta * 1000));
        }
    }
}
