/*
 * Drives the current battle and the moves between battles through one state field. On each call
 * routine acts on m_state: CREATE, LEAVE and ENTER hand commands to CommandModule, while BATTLE
 * advances the battle itself. Queueing a command doesn't change the state; that is left to the
 * request and finish methods. m_loadingBattle holds the destination until switchBattle makes it
 * m_battle.
 */
using brav.debug.profile;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.core;

/// <summary>
/// Owns the current battle and moves the player from one to the next. Requests to create, enter and leave a battle wait
/// here until the command queue is free; the commands report their results back.
/// </summary>
[RegisterModule(Load = true, Routine = true)]
public sealed partial class BattleModule : Module<BattleModule>
{
    private Data m_data = new();
    private Battle? m_battle;
    private Battle? m_loadingBattle;
    private STATE m_state;

    public enum STATE
    {
        NONE,
        CREATE,
        LEAVE,
        ENTER,

        /// <summary>The battle is there; its scene is loading.</summary>
        WAIT_BATTLE,
        BATTLE,
    }

    public override int start()
    {
        m_reportDamageMinValue = GlobalConfigReader.getInstance().report_damage_minValue;
        return base.start();
    }

    public override int routine(int deltaTime)
    {
        switch (m_state)
        {
            case STATE.CREATE when isQueueFree():
                // The state stays CREATE until onCreateBattleFinish changes it. After a failure
                // without a current battle it doesn't, so the same command is queued again once
                // the queue is free.
                create();
                break;
            case STATE.LEAVE when isQueueFree():
                foreach (var command in m_data.leave.commands)
                    CommandModule.getInstance().addCommand(command);
                break;
            case STATE.ENTER when isQueueFree():
                enter();
                break;
            case STATE.BATTLE:
                debuger.assert(m_loadingBattle == null);
                // The order stays set until onFollowFinish, so one that has dropped out of the
                // queue is queued again here, after the pause that queueFollow restarts each time.
                if (m_data.follow is { } refused && isQueueFree() && m_data.followPause.tick())
                    queueFollow(refused);
                if (m_battle != null && !m_battle.frame.isValidateMode())
                    performGuarded(m_battle, deltaTime);
                break;
        }
        return 0;
    }

    public override int stop()
    {
        closeBattle();
        NetLog.getInstance().clear();
        return base.stop();
    }

    public STATE getState() => m_state;

    /// <summary>
    /// Leaves m_data alone, so a create command must be set before CREATE and a battle ID before
    /// ENTER.
    /// </summary>
    public void setState(STATE state) => m_state = state;

    /// <summary>
    /// An empty queue isn't enough: without a signed-in account, requests keep waiting.
    /// </summary>
    private static bool isQueueFree() =>
        !CommandModule.getInstance().hasCommand() && GameDataCenter.getInstance().currentAccount is { isLogin: true };

    private void create()
    {
        if (m_battle != null && m_battle.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_MULTIPLE)
            CommandModule.getInstance().addCommand(new BattleBeckonCommand(m_battle));
        CommandModule.getInstance().addCommand(m_data.create.createCommand!);
    }

    private void enter()
    {
        var target = m_data.enter;
        debuger.assert(target.battleID != "");
        ConnectCommand.moveTo(target.server);

        // A battle prepared for loading must be the one entered, because switchBattle later makes
        // it current.
        debuger.assert(m_loadingBattle == null || m_loadingBattle.id == target.battleID);
        var command = new EnterBattleCommand(target.battleID, target.reason);
        command.setCreateCommand(target.failCommand);
        CommandModule.getInstance().addCommand(command);
    }

    private static void perform(Battle battle, int deltaTime)
    {
        if (!ProfileModule.getInstance().runtimeMonitorFlag)
        {
            battle.routinePerform(deltaTime);
            return;
        }

        var monitor = ClassObjectPool<RuntimeMonitor>.getInstance().get();
        monitor.start();
        battle.routinePerform(deltaTime);
        monitor.stopPerform(battle.frame.currentFrame);
    }
}
