using brav.vrk.battle.logic.framesynchr.command;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Tells when a delayed action may be sent.</summary>
public interface IDelaySendCommandCondition
{
    bool passCheck();
}

/// <summary>Passes once the current battle has run a number of further frames.</summary>
public sealed class DelayFrameCount(uint count) : IDelaySendCommandCondition
{
    private readonly uint m_finishFrame = BattleModule.getInstance().getBattle()!.frame.currentFrame + count;

    public bool passCheck() => BattleModule.getInstance().getBattle()?.frame.currentFrame >= m_finishFrame;
}

/// <summary>Sends an action once a condition passes. The action is dropped if its battle ends first.</summary>
public sealed class DelaySendCommand(ProtoC.Action action, IDelaySendCommandCondition condition, string battleID) : Command
{
    private readonly ProtoC.Action m_action = action;
    private readonly IDelaySendCommandCondition m_condition = condition;
    private readonly string m_battleID = battleID;

    public override bool needRoutine => true;

    public override void start() => tryFinish();

    public override void routine() => tryFinish();

    private void tryFinish()
    {
        if (BattleModule.getInstance().getBattle()?.id == m_battleID)
        {
            if (!m_condition.passCheck())
                return;
            FrameCommandUtils.sendAction(m_action);
        }
        finish(true);
    }
}
