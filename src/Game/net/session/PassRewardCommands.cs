using brav.vrk.battle.logic.room.etc;
using brav.vrk.achievement.command;
using brav.vrk.achievement.etc;
using brav.vrk.item.command;
using game.ui.uidata.raid.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Takes the reward of a passed hunt and queues its popup.</summary>
public class HuntingPassRewardCommand(uint raidID) : ItemCommand
{
    protected override bool expectsRefusal(int code) => true;

    protected override void excute()
    {
        items.serverRewardData.clear();
        session.sendHuntingPassRewardReq(raidID);
    }

    protected override void registerCommand() => onAnswer<P_SC_HuntingPassReward_Ack>(ack =>
    {
        if (BattleModule.getInstance().getBattle() == null)
            onFailed(ack.code);
        else
            onResult(ack.code, ack.itemVersion);
    });

    protected override void onSuccessImp()
    {
        string name = HuntingInfoReader.getInstance().getItem(raidID)?.name.getText() ?? "";
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_HUNT, name, refresh: true);
        EventModule.raise<HuntingPassRewardEvent>(e => e.rewardItems = items.serverRewardData);
    }
}

/// <summary>For the moment of arrival in the camp, before the hero has the account's item version.</summary>
public sealed class NoCheckHuntingPassRewardCommand : HuntingPassRewardCommand
{
    public NoCheckHuntingPassRewardCommand(uint raidID) : base(raidID) => m_checkItemVersion = false;
}

/// <summary>Takes the reward of a passed challenge, which is an achievement, and queues its popup.</summary>
public class ChallengePassRewardCommand(uint achievementID) : TakeAchievementRewardCommand(achievementID)
{
    protected override void onAckImp()
    {
        // From the table, because the finish notice may have removed the achievement already.
        string name = AchievementReader.getInstance().getItem(m_achievementID)?.name.getText() ?? "";
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_CHALLENGE, name, refresh: true);
    }
}

public sealed class NoCheckChallengePassRewardCommand : ChallengePassRewardCommand
{
    public NoCheckChallengePassRewardCommand(uint achievementID) : base(achievementID) => m_checkItemVersion = false;
}
