/*
 * Sends the command for a claimed list entry and follows the answer through events. The claim
 * starts the wait, later achievement events show its effect or extend it, and its end either
 * refreshes the screen or closes it with an error.
 */
using Assets.Scripts.game.ui.uidata.achievement;
using brav.audio;
using brav.vrk.achievement.e;
using game.ui.uidata.guild;

namespace game.ui.uidata.achievement;

// Claiming a list entry. The list is blocked until no achievement has changed for a second, and is then rebuilt.
public sealed partial class AchievementUIData
{
    private ClaimWait m_claimWait;

    /// <summary>
    /// A guild quest is sent only if the player may do guild quests. Otherwise a member gets a
    /// message, and someone without a guild gets none.
    /// </summary>
    private void onClaimAchievemnt(AchievementUIDataItem row)
    {
        UISfxModule.getInstance().playByName("takeAchievementReward");
        // A wait that is already running keeps its row; a second claim does not start it anew.
        if (!m_claimWait.isWaiting)
            m_claimWait.start(row.getIndex());

        // By the entry and not by the tab, because the guild's list has both kinds.
        if (row.getType() == AchievementUIItemData.Type.ACHIEVEMENT)
            AchievementCommand.onTakeAchievementReward(row.getAchID());
        else if (CurrTab != Tab.Guild || AchievementLists.canDoGuildQuests())
            AchievementCommand.onTakeQuestReward(row.getAchID());
        else if (LocalPlayer.account?.guildControl.checkHaveMyGuild() == true)
            Toast.middle(GuildStringTable.NewMemberQuestLimit);
    }

    /// <summary>
    /// Without a settled result the lists may be out of date, so the screen closes instead of
    /// showing them.
    /// </summary>
    private void onClaimWaitEnded(bool hasSettled)
    {
        if (hasSettled)
        {
            refresh();
            return;
        }
        Toast.middle(AchievementStringTables.GetRewardsError);
        closeSelf();
    }

    [RegisterEvent(typeof(TakeAchievementEvent))]
    public sealed class onTakeAchievementEvent()
        : ScreenEventHandler<AchievementUIData, TakeAchievementEvent>(static (screen, _) => screen.m_claimWait.tryShowClaimVfx());

    /// <summary>
    /// Further changes push the end of the wait back, so a burst of them leads to one rebuild.
    /// </summary>
    [RegisterEvent(typeof(NewAchievementEvent))]
    public sealed class onNewAchievementEvent()
        : ScreenEventHandler<AchievementUIData, NewAchievementEvent>(static (screen, _) =>
            screen.m_claimWait.resetWaitClaimTime());

    [RegisterEvent(typeof(UpdateAchievementEvent))]
    public sealed class onUpdateAchievementEvent()
        : ScreenEventHandler<AchievementUIData, UpdateAchievementEvent>(static (screen, _) =>
            screen.m_claimWait.resetWaitClaimTime());
}
