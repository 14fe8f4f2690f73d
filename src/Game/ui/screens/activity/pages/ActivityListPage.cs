using brav.vrk.item;
using Engine;
using game.ui.uidata.achievement;

namespace game.ui.uidata.activity;

/// <summary>A list of rewards to claim. After a claim it stays covered until the answers have settled, and is then rebuilt.</summary>
public abstract class ActivityListPage : ActivityType
{
    private const float WAIT_CLAIM_DURATION = 1;
    private const float WAIT_CLAIM_TIMEOUT = 3;
    private const int NO_ROW = -1;

    protected readonly AchievementShowList m_achShowList;

    private readonly Node m_claimAchCollider;
    private TaskRun? m_claimWait;
    private int m_claimingAchWrapIndex = NO_ROW;

    /// <summary>Seconds since the claim or the last answer.</summary>
    private float m_waitClaimTime;

    protected ActivityListPage(Node go, ActivityUIData host) : base(go, host)
    {
        m_achShowList = new AchievementShowList(go.Need("List")) { onClickRewardNameInfoHandle = host.onClickRewardNameInfo };
        m_achShowList.setOnClaimListener(onClaimAchievemnt);
        m_claimAchCollider = go.Need("List/claimCollider");
    }

    public override void onRewardTaken(ServerRewardData rewards)
    {
        if (m_claimingAchWrapIndex != NO_ROW)
            m_achShowList.playClaimVfx(m_claimingAchWrapIndex);
        awaitRebuild();
    }

    /// <summary>Rebuilds the list a second from now. Also for an answer that arrives after the wait for it has ended.</summary>
    public void awaitRebuild()
    {
        m_waitClaimTime = 0;
        m_claimAchCollider.Active = true;
        m_claimWait ??= m_activityUIData.Run(claimWaitProcedure());
    }

    protected abstract List<AchievementUIItemData> listEntries();

    protected abstract void claim(uint entryID);

    protected override void showImp() => setupQuest();

    protected override void hideImp()
    {
        m_claimWait?.Stop();
        endClaimWait();
    }

    private void setupQuest() => m_achShowList.reset(listEntries());

    private void onClaimAchievemnt(AchievementUIDataItem row)
    {
        m_claimingAchWrapIndex = row.getIndex();
        awaitRebuild();
        claim(row.getAchID());
    }

    private IEnumerator<Wait> claimWaitProcedure()
    {
        float waited = 0;
        while (waited <= WAIT_CLAIM_TIMEOUT && m_waitClaimTime <= WAIT_CLAIM_DURATION)
        {
            waited += World.Delta;
            m_waitClaimTime += World.Delta;
            yield return Wait.NextFrame;
        }

        endClaimWait();
        if (waited > WAIT_CLAIM_TIMEOUT)
            Toast.middle(ActivityStringTable.CLAIM_ERROR);
        else
            setupQuest();
    }

    private void endClaimWait()
    {
        m_claimWait = null;
        m_claimingAchWrapIndex = NO_ROW;
        m_claimAchCollider.Active = false;
    }
}
