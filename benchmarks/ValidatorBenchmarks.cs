using BenchmarkDotNet.Attributes;
using brav.vrk.battle.logic.framesynchr;
using static ProtoC;

namespace Benchmarks;

/// <summary>Validates ten minutes in which a hero, who can't die, runs about a floor and strikes every second.</summary>
[InProcess]
[HideColumns("Error", "StdDev", "Median")]
public class ValidatorBenchmarks
{
    private const uint FRAMES = 10 * 60 * 1000 / 66;
    private const uint FRAMES_PER_TURN = 15;

    [GlobalSetup]
    public void SetUp() => SampleFight.StartGame();

    [Benchmark]
    public void TenMinutes()
    {
        using var run = new ValidatedBattle(floor: 4);
        record(run.Battle.frame);
        run.RunUpTo(FRAMES);
    }

    [GlobalCleanup]
    public void CleanUp() => SampleFight.EndGame();

    private static void record(FrameSynchr frames)
    {
        var (random, ahead) = (new Random(1), new SkillCastContext());
        ahead.type = ahead.body.setDirection(new(1, 0, 0));
        for (var frame = FRAMES_PER_TURN; frame < FRAMES; frame += FRAMES_PER_TURN)
        {
            push(frame, ActionType.AT_MOVE, new() { move = new() { degree = (short)random.Next(360) } });
            push(frame, ActionType.AT_USE_SKILL, new() { useSkill = new() { context = ahead } });
        }

        void push(uint frame, ActionType type, ProtoC.Action.BODY body) =>
            frames.pushFrameCommand_build(
                FrameCommand.take(frame, new ProtoC.Action { PlayerID = ValidatedBattle.PLAYER, type = (byte)type, body = body }));
    }
}
