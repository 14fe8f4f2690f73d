using brav.vrk.battle.logic.core;
using Content;
using Engine;
using game;
using game.ui.samples;
using game.ui.uidata.battle;
using static ProtoC;

namespace Benchmarks;

/// <summary>Four heroes who fight sixty monsters on a dark floor for ever, with the battle screen open.</summary>
internal sealed class SampleFight(List<BattleUnit> heroes) : Component, IFrameStep
{
    private const int MONSTERS = 60;
    private const int ROW_LENGTH = 12;
    private const int ENDLESS_HP = 1_000_000;
    private const int WARM_UP_FRAMES = 900;

    private readonly SkillCastContext m_ahead = new() { type = (byte)SKILL_CAST_TYPE.SCT_DIRECTION, body = { SKillCastDirection = new() } };

    /// <summary>Starts the game's core on the built content, with a clock that goes by frames.</summary>
    public static void StartGame()
    {
        ContentTool.Build(Repository.Root);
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
    public static SampleBattle Enter(uint floor)
    {
        BattleModule.getInstance().closeBattle();
        var sample = SamplePlayer.onFloor(floor);
        sample.battle.frame.frameSpeed = 1;
        sample.battle.frame.resetStartTime(0);
        while (!sample.battle.perfromMapControl!.isResLoaded)
            runUnseen();
        return sample;
    }

    /// <summary>Sets the fight up and lets it get going.</summary>
    public static void Begin()
    {
        SampleBattle sample = Enter(floor: 1);
        List<BattleUnit> heroes = [sample.hero, sample.addPlayer("二", 2, 0), sample.addPlayer("三", -2, 0), sample.addPlayer("四", 0, -2)];
        foreach (BattleUnit hero in heroes.Skip(1))
        {
            hero.equip.copyFrom(sample.hero.equip);
            hero.attribute.setDuty();
        }
        addMonsters(sample);
        // A hit first cuts the hit points down to their maximum, so refilling alone wouldn't keep anyone alive.
        foreach (BattleUnit unit in sample.battle.unitPool)
        {
            if (isFighter(unit))
                unit.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MAX_HP, ENDLESS_HP, percent: 0);
        }
        sample.battle.aiWorkingFlag = true;
        SampleBattle.openScreen();
        new Node("Fight").Add(new SampleFight(heroes));
        for (var frame = 0; frame < WARM_UP_FRAMES; frame++)
            runUnseen();
    }

    public void OnFrame()
    {
        foreach (BattleUnit unit in heroes[0].getBattle().unitPool)
        {
            if (isFighter(unit))
                unit.attribute.hp = ENDLESS_HP;
        }
        foreach (BattleUnit hero in heroes)
        {
            m_ahead.body.SKillCastDirection.direction = hero.location.forward;
            if (hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND, UNIT_ACTION_TYPE.UAT_IDLE))
                hero.skill.useSkill(0, m_ahead);
        }
    }

    private static bool isFighter(BattleUnit unit) => unit.isHero() || unit.getMonsterInfo() != null;

    private static void addMonsters(SampleBattle sample)
    {
        List<uint> kinds = [];
        foreach (BattleUnit unit in sample.battle.unitPool)
        {
            if (unit.getMonsterInfo() != null)
                kinds.Add(unit.id);
        }
        for (var i = 0; i < MONSTERS; i++)
            sample.addUnit(kinds[i % kinds.Count], i % ROW_LENGTH - ROW_LENGTH / 2, i / ROW_LENGTH + 1);
    }

    private static void runUnseen()
    {
        Platform.Frame.Begin(Platform.Graphics.Screen);
        World.Step(1 / 60f);
    }
}
