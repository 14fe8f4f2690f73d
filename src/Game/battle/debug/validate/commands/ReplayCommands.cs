using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.debug.command;

/// <summary>Opens the loading battle as a replay, paused at its start.</summary>
public sealed class ReplayBattleCommand : ValidatorCommand
{
    public bool writeLog = true;
    public int localPlayerID;

    public override void start()
    {
        battles.switchBattle();
        var battle = battles.getBattle()!;
        (battle.writeLogFlag, battle.localPlayerID) = (writeLog, localPlayerID);
        if (tryRun(() => open(battle, FrameSynchr.FRAME_MODE.FM_REPLAY, battle.frame.getServerFrame())))
            finish(true);
    }
}

/// <summary>Holds a test script back until a battle runs and has a hero.</summary>
public sealed class WaitBattleCommand : Command
{
    public override bool needRoutine => true;

    public override void start() { }

    public override void routine()
    {
        if (BattleModule.getInstance().getBattle() is { frame.currentFrame: > 0 } battle && battle.unitPool.getHeroCount() > 0)
            finish(true);
    }
}

public sealed class EnterHomeBattleCommand : Command
{
    public override void start()
    {
        BattleModule.getInstance().createBattle(new CreateHomeBattleCommand(BattleReason.LOGIN));
        finish(true);
    }
}
