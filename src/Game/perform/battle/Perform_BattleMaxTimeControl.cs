using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.perform.common;

/// <summary>Counts down the last seconds of a battle's time limit and then sends the player home.</summary>
[RegisterControl(typeof(Battle), LateRoutine = true)]
public sealed class Perform_BattleMaxTimeControl(Battle owner) : BattlePerformControl(owner)
{
    /// <summary>Each warning is shown while the remaining time is below its seconds and not below the next entry.</summary>
    private static readonly int[] WARNING_SECONDS = [30, 20, 15, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0];

    private int m_nextWarning;
    private bool m_hasSentPass;
    private bool m_hasLeft;

    public override void lateRoutine(int deltaTime)
    {
        bool isLive = battle.frame.getFrameMode() is not (FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_BUILD);
        if (!isLive || battle.floor.isLobby())
            return;
        if (!battle.requestedReady)
        {
            // The server takes the player back only once the client is ready. What was sent before may have been lost.
            (m_hasSentPass, m_hasLeft) = (false, false);
            return;
        }
        if (m_hasLeft)
            return;
        long frames = Math.Max(0L, (long)GlobalConfigReader.getInstance().battle_max_frame_count - battle.frame.currentFrame);
        warn(frames * battle.frame.m_frameDelta);
        if (frames == 0 && battle.playerControl.getLocalPlayerBattleUnit() is { } hero)
            leave(hero);
    }

    /// <summary>A floor that is passed counts, even if its pass screen is still open. The hero leaves after its pass is recorded.</summary>
    private void leave(BattleUnit hero)
    {
        if (!hero.asHero().passControl.isDue())
        {
            m_hasLeft = true;
            if (battle.floor.isPassed)
                InstanceResultCommand.sendFor(battle);
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        }
        else if (!m_hasSentPass)
        {
            m_hasSentPass = true;
            Cmd_Frame.sendPass(battle.floor);
        }
    }

    private void warn(long remaining)
    {
        if (m_nextWarning + 1 == WARNING_SECONDS.Length)
            return;
        int seconds = WARNING_SECONDS[m_nextWarning];
        if (remaining >= seconds * 1000 || remaining < WARNING_SECONDS[m_nextWarning + 1] * 1000)
            return;
        m_nextWarning++;
        string text = xstring.get().format(CommonStringTable.BattleOutTimeAndAutoClose.getText()!, seconds);
        ToastModule.getInstance().show(text, ToastLocation.High, ToastLength.Long);
    }
}
