using Engine;

namespace game.ui.uidata.achievement;

/// <summary>Covers a list from a claim until the server's changes have settled, which is when none has come for a second.</summary>
/// <param name="onEnded">Gets false if the changes did not settle in time.</param>
public sealed class ClaimWait(Component screen, AchievementShowList list, Node cover, Action<bool> onEnded)
{
    private const float WAIT_CLAIM_DURATION = 1;
    private const float WAIT_CLAIM_TIMEOUT = 3;

    private TaskRun? m_claimWait;

    /// <summary>The row whose reward is being claimed.</summary>
    private int? m_claimingAchWrapIndex;

    /// <summary>Seconds since the claim or the last change.</summary>
    private float m_waitClaimTime;

    public bool isWaiting => m_claimWait != null;

    /// <summary>Starts the wait, or prolongs the one that is running.</summary>
    /// <param name="rowIndex">The claimed row; null for a change that comes without a claim.</param>
    public void start(int? rowIndex = null)
    {
        m_claimingAchWrapIndex = rowIndex ?? m_claimingAchWrapIndex;
        resetWaitClaimTime();
        cover.Active = true;
        m_claimWait ??= screen.Run(claimWaitProcedure());
    }

    /// <summary>Ends the wait without calling back.</summary>
    public void stop()
    {
        m_claimWait?.Stop();
        endClaimWait();
    }

    public void resetWaitClaimTime() => m_waitClaimTime = 0;

    public void tryShowClaimVfx()
    {
        if (m_claimingAchWrapIndex is { } row)
            list.playClaimVfx(row);
    }

    private IEnumerator<Wait> claimWaitProcedure()
    {
        float waited = 0;
        while (waited <= WAIT_CLAIM_TIMEOUT && m_waitClaimTime <= WAIT_CLAIM_DURATION)
        {
            // The queue has a time-out of its own.
            if (!AssetsCommandModule.getInstance().hasCommand())
            {
                waited += World.Delta;
                m_waitClaimTime += World.Delta;
            }
            yield return Wait.NextFrame;
        }

        endClaimWait();
        onEnded(waited <= WAIT_CLAIM_TIMEOUT);
    }

    private void endClaimWait()
    {
        m_claimWait = null;
        m_claimingAchWrapIndex = null;
        cover.Active = false;
    }
}
