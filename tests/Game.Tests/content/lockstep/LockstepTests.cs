using brav;
using brav.core;
using brav.vrk.battle.logic.core;
using Engine;
using game.ui.samples;
using game.ui.uidata.battle;
using static ProtoC;
using static ProtoC.FrameSynchr;

namespace Game.Tests.content.lockstep;

/// <summary>
/// The same actions give the same battle, however it is run. Each seed is another floor with other characters; the variable
/// LOCKSTEP_SEEDS names a range to run instead of the usual few, such as "0-999". From 1000 on, units also start
/// <see cref="RandomScripts"/>. LOCKSTEP_AGAINST names the Game.Tests.dll of an earlier build to compare this one with.
/// </summary>
[Trait("Category", "Slow")]
public sealed class LockstepTests : ScreenTest
{
    private const int FRAMES_AFTER_LOAD = 150;
    private const int YEAR = 365 * 24 * 3600;

    // Shadows and listening templates get what happens through events.
    public LockstepTests() => EventModule.getInstance().start();

    public static TheoryData<int> seeds =>
        Environment.GetEnvironmentVariable("LOCKSTEP_SEEDS")?.Split('-').Select(int.Parse).ToArray() is [var first, var last]
            ? [.. Enumerable.Range(first, last - first + 1)]
            : [2, 9, 39, 40, 43, 1000, 1002];

    public override void Dispose()
    {
        BattleModule.getInstance().closeBattle();
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(seeds))]
    public void A_replay_and_a_loaded_battle_stay_equal_to_the_first_run(int seed)
    {
        using var otherProcess = new LockstepProcess(seed, program: Environment.GetEnvironmentVariable("LOCKSTEP_AGAINST"));
        var run = new LockstepRun(seed);
        run.scripts?.assertAllRan();

        // From here on, battles reuse the units of those before them.
        run.assertFollows(run.open(FRAME_MODE.FM_VALIDATE), LockstepRun.FRAMES, "replayed");

        foreach (int frame in run.savedFrames)
            run.assertFollows(run.load(frame), frame + FRAMES_AFTER_LOAD, $"loaded at frame {frame}");
        run.assertSameAs(otherProcess);
    }

    [Theory]
    [MemberData(nameof(seeds))]
    public void A_player_who_watches_on_another_date_has_the_same_battle(int seed)
    {
        var run = new LockstepRun(seed);
        BattleModule.getInstance().closeBattle();
        Scenes.Load("Scenes/BattleLighting");
        step();
        SamplePlayer.signIn();
        time.reset(40 * YEAR, timeZone: 0);

        Battle battle = run.open(FRAME_MODE.FM_SINGLE, LockstepRun.FIRST_PLAYER);
        battle.frame.frameSpeed = 0;
        run.assertFollows(battle, lastFrame: 1, "shown");
        SampleBattle.openScreen();
        run.assertFollows(battle, LockstepRun.FRAMES, "shown", () =>
        {
            battle.routinePerform(LOGIC_FRAME);
            step();
        });
    }
}
