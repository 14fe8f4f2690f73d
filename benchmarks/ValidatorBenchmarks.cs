using BenchmarkDotNet.Attributes;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.common.etc;
using static ProtoC;

namespace Benchmarks;

/// <summary>Validates ten minutes in which a hero, who can't die, runs about a floor and strikes every second.</summary>
[InProcess]
[HideColumns("Error", "StdDev", "Median")]
public class ValidatorBenchmarks
{
    private const uint FRAMES = 10 * 60 * 1000 / 66;
    private const uint FRAMES_PER_TURN = 15;
    private const int PLAYER = 1;

    [GlobalSetup]
    public void SetUp() => SampleFight.StartGame();

    [Benchmark]
    public void TenMinutes()
    {
        var battle = new Battle("benchmark");
        battle.initByBuildParam(new BattleBuildParam
        {
            frameMode = FrameSynchr.FRAME_MODE.FM_VALIDATE,
            floor = 4,
            randomNum = 7,
            createrData = { playerID = PLAYER },
            body = { adventure = new() { teamInfo = [], unitHpInfo = [] } },
        });
        battle.open();
        addHero(battle);
        record(battle.frame);
        battle.frame.setSynchrRunning(true);
        if (!battle.frame.runUpTo(FRAMES))
            throw new InvalidOperationException("The battle stopped early.");
        battle.close();
        battle.stop();
    }

    [GlobalCleanup]
    public void CleanUp() => SampleFight.EndGame();

    private static void addHero(Battle battle)
    {
        var hero = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(1)!);
        battle.playerControl.getPlayerDataByPlayerId(PLAYER)!.handle = hero.handle;
        hero.playerID = PLAYER;
        hero.open();
        hero.camp.join(CAMP_TYPE.CT_PLAYER, PLAYER, notChangeMaterial: true);
        hero.location.enterMap(battle.mapControl.getEntrancePos()[0], minDistance: 0, autoPadding: false);
        hero.attribute.hp = int.MaxValue;
    }

    private static void record(FrameSynchr frames)
    {
        var (random, ahead) = (new Random(1), new SkillCastContext());
        ahead.type = ahead.body.setDirection(new(1, 0, 0));
        for (var frame = FRAMES_PER_TURN; frame < FRAMES; frame += FRAMES_PER_TURN)
        {
            push(frame, ActionType.AT_MOVE, new() { move = new() { degree = (short)random.Next(360) } });
            push(frame, ActionType.AT_USE_SKILL, new() { useSkill = new() { context = ahead } });
        }
        frames.setBuildEndFrame(FRAMES);
        frames.resetServerFrame(FRAMES);

        void push(uint frame, ActionType type, ProtoC.Action.BODY body) =>
            frames.pushFrameCommand_build(FrameCommand.take(frame, new ProtoC.Action { PlayerID = PLAYER, type = (byte)type, body = body }));
    }
}
