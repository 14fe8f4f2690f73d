using brav.debug.profile;
using brav.vrk.battle.logic;

namespace Benchmarks;

/// <summary>The calls that a logic frame makes to logs, timers and monitors while all of them are switched off.</summary>
internal sealed class IdleDiagnostics(ProtoC.Battle battle)
{
    private SecondStatistic m_timer;

    public void RunFrame()
    {
        // Two sections for each control owner and one for each skill, plus those of the frame and the skill pool.
        int sections = 2 * (battle.unitPool.Count + 1) + battle.skillPool.Count + 2;
        for (var i = 0; i < sections; i++)
            RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_ROUTINE)?.stop();

        // The battle and the skill pool time themselves.
        for (var i = 0; i < 2; i++)
        {
            m_timer.startRoutine();
            m_timer.stopRoutine();
        }
        battle.log.lateRoutine(deltaTime: 0);
    }
}
