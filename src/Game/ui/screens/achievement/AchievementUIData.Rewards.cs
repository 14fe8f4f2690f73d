using Assets.Scripts.game.ui.uidata.achievement;
using brav.audio;
using brav.vrk.achievement.e;
using Engine;
using game.ui.uidata.guild;

namespace game.ui.uidata.achievement;

// Claiming a list entry. The list is blocked until no achievement has changed for a second, and is then rebuilt.
public sealed partial class AchievementUIData
{
    private const float WAIT_CLAIM_DURATION = 1;
    private const float WAIT_CLAIM_TIMEOUT = 3;
    private const int NO_ROW = -1;

    private Node m_claimAchCollider;
    private TaskRun? m_claimWait;
    private int m_claimingAchWrapIndex = NO_ROW;

    /// <summary>Seconds since the claim or the last change of an achievement.</summary>
    private float m_waitClaimTime;

    private void onClaimAchievemnt(AchievementUIDataItem row)
    {
        UISfxModule.getInstance().playByName("takeAchievementReward");
        startClaimWaitProcedure(row.getIndex());

        // By the entry and not by the tab, because the guild's list has both kinds.
        if (row.getType() == AchievementUIItemData.Type.ACHIEVEMENT)
            AchievementCommand.onTakeAchievementReward(row.getAchID());
        else if (CurrTab != Tab.Guild || AchievementLists.canDoGuildQuests())
            AchievementCommand.onTakeQuestReward(row.getAchID());
        else if (LocalPlayer.account?.guildControl.checkHaveMyGuild() == true)
            Toast.middle(GuildStringTable.NewMemberQuestLimit);
    }

    private void startClaimWaitProcedure(int rowIndex)
    {
        if (m_claimingAchWrapIndex != NO_ROW)
            return;
        m_claimingAchWrapIndex = rowIndex;
        m_claimAchCollider.Active = true;
        resetWaitClaimTime();
        m_claimWait = Run(claimWaitProcedure());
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
        if (waited <= WAIT_CLAIM_TIMEOUT)
        {
            refresh();
            yield break;
        }
        Toast.middle(AchievementStringTables.GetRewardsError);
        closeSelf();
    }

    private void endClaimWait()
    {
        m_claimingAchWrapIndex = NO_ROW;
        m_claimAchCollider.Active = false;
    }

    private void resetWaitClaimTime() => m_waitClaimTime = 0;

    private void tryShowClaimVfx()
    {
        if (shown && m_claimingAchWrapIndex != NO_ROW)
            m_achShowList.playClaimVfx(m_claimingAchWrapIndex);
    }

    [RegisterEvent(typeof(TakeAchievementEvent))]
    public sealed class onTakeAchievementEvent()
        : ScreenEventHandler<AchievementUIData, TakeAchievementEvent>(static (screen, _) => screen.tryShowClaimVfx());

    [RegisterEvent(typeof(NewAchievementEvent))]
    public sealed class onNewAchievementEvent()
        : ScreenEventHandler<AchievementUIData, NewAchievementEvent>(static (screen, _) => screen.resetWaitClaimTime());

    [RegisterEvent(typeof(UpdateAchievementEvent))]
    public sealed class onUpdateAchievementEvent()
        : ScreenEventHandler<AchievementUIData, UpdateAchievementEvent>(static (screen, _) => screen.resetWaitClaimTime());
}
