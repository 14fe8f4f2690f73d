/*
 * Loads a character's achievements and takes their rewards. The load resets the control, sends its
 * request, passes log notices on as they come and ends with the info answer. Taking a reward fills
 * the shared items.serverRewardData, which a success hands to listeners through
 * TakeAchievementEvent.
 */
using brav.vrk.achievement.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item.command;

namespace brav.vrk.achievement.command;

public sealed class LoadAchievementCommand : SessionCommand
{
    public override void start()
    {
        character?.achievement.reset();
        session.doLoadAchievement();
        onAnswer<P_SC_LoadAchievementLogBody_Ntf>(notice => character?.achievement.initAchievementLog(notice.infos));
        onAnswer<P_SC_LoadAchievementInfo_Ack>(onLoaded);
    }

    private void onLoaded(P_SC_LoadAchievementInfo_Ack ack)
    {
        // A refused load leaves the control as the reset and any log notices made it.
        if (ack.code != 0)
        {
            fail("load achievement failed");
            return;
        }
        character?.achievement.initAchievement(ack.vecAchievementInfo);
        finish(true);
    }
}

/// <summary>Takes a reward. The achievement leaves the active list with the server's finish notice, not here.</summary>
public class TakeAchievementRewardCommand(uint achievementID) : ItemCommand
{
    protected readonly uint m_achievementID = achievementID;

    protected override bool expectsRefusal(int code) => true;

    protected override void excute()
    {
        // Cleared before the request, so that the event doesn't report rewards left by an earlier
        // command.
        items.serverRewardData.clear();
        session.doTakeAchievementReward(m_achievementID);
    }

    protected override void registerCommand()
    {
        onAnswer<P_SC_TakeAchievementReward_Ack>(ack =>
        {
            onResult(ack.code, ack.itemVersion);
            // Comes after onResult, so an override runs when the result has already been handled.
            onAckImp();
        });
    }

    protected override void onSuccessImp() => TakeAchievementEvent.raise(m_achievementID, items.serverRewardData);

    /// <summary>Called after every answer, whatever its code.</summary>
    protected virtual void onAckImp() { }
}
