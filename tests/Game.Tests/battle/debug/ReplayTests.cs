using brav.vrk.battle.logic;
using game.scenes;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.debug;

public sealed class ReplayTests : RecordedBattleFixture
{
    private const uint MIDDLE_FRAME = 60;

    [Fact]
    public void A_replay_finds_the_frame_of_a_changed_action()
    {
        goToFloor(1);
        type("Log on");
        type("record on");
        for (short degree = 0; battle.frame.currentFrame < 130; degree += 70)
            act(ActionType.AT_MOVE, new() { move = new() { degree = degree } });
        var folder = battle.log.getDir();
        Assert.True(File.Exists($"{folder}/101.bytes"));

        Assert.Null(replay(folder));
        var changed = turnAMove(Path.Combine(folder, NetLogControl.FILE_NAME));
        Assert.Equal(changed, replay(folder));
        Assert.Contains(reportedErrors, error => error.Contains("(HT_HERO 1) LocationControl.forward: "));
        Assert.Equal(Path.GetFullPath(folder), Path.GetFullPath(BattleLogDebugScene.findLatestBattle()));
    }

    [Fact]
    public void An_unwritable_snapshot_stops_only_the_recording()
    {
        goToFloor(1);
        File.WriteAllText($"{battle.log.getDir()}/101.bytes", "");
        type("record on");
        runUntil(() => battle.frame.currentFrame > 110);
        Assert.False(battle.recordFlag);
        Assert.Single(reportedErrors, error => error.StartsWith("error filename:"));
    }

    /// <summary>Returns the frame of the changed action.</summary>
    private static uint turnAMove(string actionLog)
    {
        var (stream, frames) = (new StreamMessage(packetLength: 1), new List<P_CB_TestActionData_Ntf>());
        stream.load(File.ReadAllBytes(actionLog), frames);
        var changed = frames.First(frame => frame.frameNum > MIDDLE_FRAME + 20);
        changed.action[0].body.move.degree += 90;

        using var file = File.Create(actionLog);
        foreach (var frame in frames)
        {
            stream.reset();
            frame.dump(stream);
            stream.save(file, CB_TESTACTIONDATA_NTF);
        }
        return changed.frameNum;
    }

    /// <summary>Returns the first frame that differs from its snapshot.</summary>
    private uint? replay(string folder)
    {
        restartClient();
        Engine.Scenes.Load("Scenes/BattleLogDebug");
        step(2);
        var frames = BattleLogDebugScene.loadReplay(folder, MIDDLE_FRAME, writeLog: false)!.frame;
        Assert.Equal(MIDDLE_FRAME, frames.currentFrame);
        frames.setSynchrRunning(true);
        runUntil(() => frames.currentFrame == frames.getServerFrame());
        return battle.log.firstMismatch;
    }
}
