using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.net;
using lumo.pyxo;
using static brav.vrk.battle.logic.framesynchr.FrameSyncData;
using static ProtoC;
using static ProtoC.FrameSynchr;
using Action = ProtoC.Action;

namespace Game.Tests.battle.framesync;

public class FrameSynchrTests : FrameFixture
{
    [Fact]
    public void The_same_actions_give_the_same_battle_in_single_and_multiplayer_mode()
    {
        byte[] start = save(battle);
        foreach (var (frame, action) in walk())
        {
            while (synchr.currentFrame + 1 < frame)
                pass(0.066);
            synchr.pushFrameCommand_single(FrameCommand.take(0, action));
        }
        while (synchr.currentFrame < 60)
            pass(0.066);
        byte[] alone = save(battle);
        Assert.Equal(LocationControl.getDirFromAngle(270), hero.location.moveDirection);

        Battle other = load(start);
        other.frame.reset(FRAME_MODE.FM_MULTIPLE);
        other.frame.setReadyFrame(1_000);
        other.frame.setSynchrRunning(true);
        var actions = walk().ToLookup(step => step.frame, step => step.action);
        for (uint frame = 1; frame <= 60; frame++)
        {
            other.frame.setServerFrame(frame, (ushort)actions[frame].Count(), PUSH_TYPE.PT_TCP);
            foreach (Action action in actions[frame])
                other.frame.pushFrameCommand_tcp(FrameCommand.take(frame, action));
        }
        other.frame.updateFrame();

        Assert.Equal(60u, other.frame.currentFrame);
        Assert.Equal(alone, save(other));
    }

    [Theory]
    [InlineData(3, 45)]
    [InlineData(6.54, 99)]
    [InlineData(6.61, 0)] // the game was in the background
    public void In_single_player_mode_frames_follow_the_clock(double seconds, uint frames)
    {
        pass(seconds);
        Assert.Equal(frames, synchr.currentFrame);
        pass(0.067);
        Assert.Equal(frames + 1, synchr.currentFrame);
    }

    [Fact]
    public void In_multiplayer_mode_a_frame_waits_for_its_time_and_all_its_actions()
    {
        run(FRAME_MODE.FM_MULTIPLE);
        synchr.setReadyFrame(1_000);
        pass(1);
        Assert.Equal(0u, synchr.currentFrame);

        announce(1);
        synchr.setServerFrame(2, 2, PUSH_TYPE.PT_TCP);
        synchr.pushFrameCommand_tcp(FrameCommand.take(2, move(90, index: 1)));
        pass(1);
        Assert.Equal(1u, synchr.currentFrame);

        synchr.pushFrameCommand_udp(FrameCommand.take(2, move(90, index: 1)));
        synchr.pushFrameCommand_udp(FrameCommand.take(2, move(90, index: 1))); // repeated
        pass(0);
        Assert.Equal(1u, synchr.currentFrame);
        synchr.pushFrameCommand_udp(FrameCommand.take(2, move(180, index: 2)));
        pass(0);
        Assert.Equal(2u, synchr.currentFrame);
        Assert.Equal(LocationControl.getDirFromAngle(180), hero.location.moveDirection);

        for (uint frame = 3; frame <= 300; frame++)
            announce(frame);
        pass(100);
        Assert.Equal(102u, synchr.currentFrame); // a hundred at a time
    }

    [Fact]
    public void A_recorded_battle_is_built_up_to_its_ready_frame()
    {
        synchr.setDefaultMode(FRAME_MODE.FM_MULTIPLE);
        run(FRAME_MODE.FM_BUILD);
        synchr.loadActions(file((3, move(90)), (7, stopMove())));
        synchr.setBuildEndFrame(250);
        synchr.setReadyFrame(250);

        foreach (uint reached in new uint[] { 100, 200, 250 })
        {
            pass(0);
            Assert.Equal(reached, synchr.currentFrame);
        }
        Assert.Equal(FRAME_MODE.FM_MULTIPLE, synchr.getFrameMode());
        Assert.Equal(0u, synchr.getServerFrame());
        Assert.True(synchr.isRunning());
        Assert.Equal(LocationControl.getDirFromAngle(90), hero.location.moveDirection);
        Assert.True(synchr.getCommandBank().empty());

        // The next frames may come by UDP first.
        new UdpFrameSyncData(battle).add(new() { frameNum = 252, size = 1, index = 1, actions1 = [], actions2 = [], actions3 = [] });
        Assert.Equal(252u, synchr.getServerFrame());
    }

    [Fact]
    public void A_running_battle_merges_the_frames_that_it_missed()
    {
        run(FRAME_MODE.FM_MULTIPLE);
        synchr.setReadyFrame(1_000);
        announce(1);
        announce(2);
        pass(1);

        synchr.mergeActions(file((2, move(0)), (4, move(90)), (6, stopMove())));
        Assert.Equal(6u, synchr.getServerFrame());
        pass(1);
        Assert.Equal(6u, synchr.currentFrame);
        Assert.Equal(LocationControl.getDirFromAngle(90), hero.location.moveDirection);
    }

    [Fact]
    public void A_loaded_battle_continues_its_clock_from_the_saved_frame()
    {
        pass(1);
        Battle loaded = load(save(battle));
        loaded.frame.setSynchrRunning(true);
        pass(loaded, 0.01);
        Assert.Equal(synchr.currentFrame, loaded.frame.currentFrame);
        pass(loaded, 0.06);
        Assert.Equal(synchr.currentFrame + 1, loaded.frame.currentFrame);
    }

    [Theory]
    [InlineData(1, 1, 4)]
    [InlineData(4)] // also counts for the frames before
    public void Single_player_actions_are_kept_until_the_server_confirms_them(params int[] confirmations)
    {
        FrameCommandBank bank = synchr.getCommandBank();
        synchr.pushFrameCommand_single(FrameCommand.take(0, move(90)));
        pass(0.2);
        synchr.pushFrameCommand_single(FrameCommand.take(0, stopMove()));
        pass(0.2);

        foreach (uint confirmed in confirmations)
        {
            Assert.False(bank.empty());
            bank.onSaveCommandAck(confirmed);
            Assert.Equal(confirmed, bank.serverSingleConfirmFrame);
            pass(0.07);
        }
        Assert.True(bank.empty());
    }

    [Fact]
    public void A_truncated_action_file_is_read_up_to_the_cut()
    {
        byte[] whole = bytes((3, move(90)), (7, stopMove()));
        var cut = new StreamMessage();
        cut.writeData(whole.AsSpan(0, whole.Length - 5));
        synchr.loadActions(cut);
        Assert.Single(synchr.getCommandBank().findBuildData(3).getActions());
    }

    [Fact]
    public void Actions_sent_during_a_mode_switch_run_after_it()
    {
        run(FRAME_MODE.FM_MULTIPLE);
        synchr.singleLock(true);
        synchr.pushFrameCommand_single(FrameCommand.take(0, move(90)));
        run(FRAME_MODE.FM_SINGLE);
        synchr.singleLock(false);
        pass(0.067);
        Assert.Equal(LocationControl.getDirFromAngle(90), hero.location.moveDirection);
        Assert.ThrowsAny<Exception>(() => synchr.singleLock(false));
    }

    private static IEnumerable<(uint frame, Action action)> walk() =>
    [
        (5, move(90)),
        (12, move(45)),
        (12, move(200)),
        (30, stopMove()),
        (31, move(-90)),
        (50, new Action { PlayerID = 99, type = (byte)ActionType.AT_MOVE, body = { move = new() } }), // an unknown player
    ];

    private static StreamMessage file(params (uint frame, Action action)[] actions)
    {
        var file = new StreamMessage();
        file.writeData(bytes(actions));
        return file;
    }

    /// <summary>Writes actions in the format of the battle log: time, direction and length precede each record.</summary>
    private static byte[] bytes(params (uint frame, Action action)[] actions)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        foreach (var (frame, action) in actions)
        {
            Message record = new Message().ID(CB_TESTACTIONDATA_NTF);
            record.pack(new P_CB_TestActionData_Ntf { frameNum = frame, action = [action] });
            record.refreshHead();
            writer.Write(0L);
            writer.Write((byte)1);
            writer.Write(record.getSize());
            writer.Write(record.copyData());
        }
        return file.ToArray();
    }
}
