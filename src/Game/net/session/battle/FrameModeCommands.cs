using brav.vrk.battle.logic.framesynchr.command;
using static ProtoC.FrameSynchr.FRAME_MODE;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Switches a battle from single mode back to the server's frames.</summary>
public sealed class BattleBeckonCommand(Battle battle) : SessionCommand
{
    private bool m_holdsActions;

    private FrameSynchr frame => battle.frame;

    public override bool needRoutine => true;

    public override void start()
    {
        // Another beckon may have been ahead in the queue.
        if (frame.getFrameMode() != FM_SINGLE || battle != BattleModule.getInstance().getBattle())
        {
            finish(true);
            return;
        }

        runStoredFrames();
        frame.getCommandBank().forceSaveAllSingleCommands();
        holdActions(true);
        frame.reset(FM_MULTIPLE);
        frame.resetServerFrame(frame.currentFrame);
        frame.resetStartTime(frame.currentFrame);
        frame.setSynchrRunning(true);
        frame.setReadyFrame(Math.Max(frame.currentFrame, 1) - 1);
    }

    /// <summary>Waits until the server has confirmed every frame that the player ran alone.</summary>
    public override void routine()
    {
        if (!frame.getCommandBank().empty())
            return;
        session.acknowleBeckon(frame.currentFrame, battle.id);
        holdActions(false);
        FrameCommandUtils.sendMulAction();
        finish(true);
    }

    /// <summary>The connection is lost. The battle may go on after a reconnect, so it must take actions again.</summary>
    public override void interrupted()
    {
        base.interrupted();
        holdActions(false);
        release();
    }

    public override void release() => FrameCommandUtils.dropMulAction();

    public override string ToString() => nameof(BattleBeckonCommand);

    private void holdActions(bool hold)
    {
        if (hold != m_holdsActions)
            frame.mutiLock(hold);
        m_holdsActions = hold;
    }

    private void runStoredFrames()
    {
        while (frame.getCommandBank().findData(frame.currentFrame + 1, autoAdd: false) != null)
        {
            if (!frame.runUpTo(frame.currentFrame + 1))
                return;
        }
    }
}

/// <summary>Asks the server to switch a battle to single mode. The synchroniser reuses one instance.</summary>
public sealed class BattleIdleCommand(Battle battle) : SessionCommand
{
    /// <summary>Two seconds. The server refuses while another player is on the way into the battle.</summary>
    private const uint PAUSE = 30;

    private bool m_holdsActions;

    /// <summary>After a refusal, the battle shouldn't ask again before this frame.</summary>
    public uint retryFrame { get; private set; }

    private FrameSynchr frame => battle.frame;

    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        // The player may have left while this waited in the queue.
        if (frame.getFrameMode() != FM_MULTIPLE || !frame.isRunning())
        {
            finish(true);
            return;
        }

        session.requestIdle();
        holdActions(true);
        onAnswer<P_BC_BattleIdel_Ack>(ack =>
        {
            if (ack.code == 0)
                goOnAlone(ack.frameNum);
            else
                retryFrame = frame.currentFrame + PAUSE;
            holdActions(false);
            finish(true);
        });
    }

    public override void interrupted()
    {
        base.interrupted();
        holdActions(false);
    }

    public override string ToString() => nameof(BattleIdleCommand);

    private void holdActions(bool hold)
    {
        if (hold != m_holdsActions)
            frame.singleLock(hold);
        m_holdsActions = hold;
    }

    private void goOnAlone(uint lastServerFrame)
    {
        if (!frame.runUpTo(lastServerFrame))
        {
            // The server sends no more frames, so only a new connection can bring a missing one.
            if (frame.isRunning())
                CommandModule.getInstance().insertCommand(new DisconnectCommand());
            return;
        }

        var isRunning = frame.isRunning(); // false if the last frame made the player leave
        frame.reset(FM_SINGLE);
        frame.resetStartTime(frame.currentFrame);
        frame.setSynchrRunning(isRunning);
        frame.getCommandBank().localSingleConfirmFrame = lastServerFrame;
        frame.getCommandBank().serverSingleConfirmFrame = lastServerFrame;
    }
}

/// <summary>Switches the sending of local actions off or on. Fails outside a battle.</summary>
public abstract class SwitchFrameActionCommand(bool enable) : Command
{
    public override void start()
    {
        var hasBattle = BattleModule.getInstance().getBattle() != null;
        if (hasBattle)
            FrameCommandUtils.setActionEnable(enable);
        finish(hasBattle);
    }
}

public sealed class LockFrameActionCommand() : SwitchFrameActionCommand(enable: false);

public sealed class UnLockFrameActionCommand() : SwitchFrameActionCommand(enable: true);
