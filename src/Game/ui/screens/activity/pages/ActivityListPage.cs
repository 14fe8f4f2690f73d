using brav.vrk.item;
using Engine;
using game.ui.uidata.achievement;

namespace game.ui.uidata.activity;

/// <summary>A list of rewards to claim. After a claim it stays covered until the answers have settled, and is then rebuilt.</summary>
public abstract class ActivityListPage : ActivityType
{
    protected readonly AchievementShowList m_achShowList;

    private readonly ClaimWait m_claimWait;

    protected ActivityListPage(Node go, ActivityUIData host) : base(go, host)
    {
        m_achShowList = new AchievementShowList(go.Need("List")) { onClickRewardNameInfoHandle = host.onClickRewardNameInfo };
        m_achShowList.setOnClaimListener(onClaimAchievemnt);
        m_claimWait = new(host, m_achShowList, go.Need("List/claimCollider"), onClaimWaitEnded);
    }

    public override void onRewardTaken(ServerRewardData rewards)
    {
        m_claimWait.tryShowClaimVfx();
        awaitRebuild();
    }

    /// <summary>Rebuilds the list a second from now. Also for an answer that arrives after the wait for it has ended.</summary>
    public void awaitRebuild() => m_claimWait.start();

    protected abstract List<AchievementUIItemData> listEntries();

    protected abstract void claim(uint entryID);

    protected override void showImp() => setupQuest();

    protected override void hideImp() => m_claimWait.stop();

    private void setupQuest() => m_achShowList.reset(listEntries());

    private void onClaimAchievemnt(AchievementUIDataItem row)
    {
        m_claimWait.start(row.getIndex());
        claim(row.getAchID());
    }

    private void onClaimWaitEnded(bool hasSettled)
    {
        if (hasSettled)
            setupQuest();
        else
            Toast.middle(ActivityStringTable.CLAIM_ERROR);
    }
}
