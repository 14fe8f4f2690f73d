using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.item.command;
using game.ui.uidata.activity.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Waits in the server's queue for an activity battle. The main command queue is blocked meanwhile.</summary>
public sealed class JoinActivityCommand(ushort activityID) : SessionCommand
{
    private const int CANNOT_PAY = 3;

    public override bool shouldCheckTimeOut() => false;

    public override void start()
    {
        session.joinAcitivityInstance(activityID);
        onAnswer<P_SC_JoinActivityInstance_Ack>(onAck);
        onAnswer<P_SC_ActivityInstanceFull_Ntf>(onMatched);

        // The notice's global handler only notifies the screens, which would leave this command in the queue forever.
        onAnswer<P_SC_ActivityInstanceTimeOut_Ntf>(_ =>
        {
            toast(ActivityStringTable.MatchingEnded);
            giveUp();
        });
    }

    public override void interrupted()
    {
        base.interrupted();
        StopMatchActivityInstanceEvent.raise(shouldCloseUI: true);
    }

    private void onAck(P_SC_JoinActivityInstance_Ack ack)
    {
        if (ack.code == 0)
            return;
        toast(ack.code == CANNOT_PAY ? ActivityStringTable.MatiralNotEnough : $"{ActivityStringTable.JoinActivityDungeonError}{ack.code}");
        giveUp();
    }

    private void onMatched(P_SC_ActivityInstanceFull_Ntf match)
    {
        toast(ActivityStringTable.ActivityDungeonFight);
        Cmd_Frame.unitLeaveBattle.inviteBattle(leaveTeam: false, inviter: 0, match.address, match.battleID);
        finish(true);
    }

    private void giveUp()
    {
        StopMatchActivityInstanceEvent.raise(shouldCloseUI: false);
        finish(true);
    }
}

/// <param name="join">Has left the queue. It still handles a match that the server makes before it hears of the cancellation.</param>
public sealed class StopMatchActivityInstanceCommand(JoinActivityCommand join) : SessionCommand
{
    public override void start()
    {
        session.stopMatchAcitivityInstance();
        onAnswer<P_SC_LeaveActivityInstance_Ack>(ack =>
        {
            if (ack.code != 0)
                toast($"{ActivityStringTable.LeaveMatchActivityDungeonError}{ack.code}");
            StopMatchActivityInstanceEvent.raise(shouldCloseUI: false);
            finish(true);
        });
    }

    public override void interrupted()
    {
        base.interrupted();
        release();
    }

    public override void release() => join.unRegisterCommands();
}

/// <summary>Reports a passed activity battle from the debug console.</summary>
public sealed class PassActivityInstanceCommand(ushort activityID, int rank) : SessionCommand
{
    public override void start()
    {
        session.sendPassActivityInstance(activityID, rank);
        account?.activityInstance.passActivityInstance(activityID, rank);
        finish(true);
    }
}

/// <param name="rank">The rank, or 0 for participation only.</param>
public class TakeActivityInstanceRewardCommand(ushort activityID, int rank) : ItemCommand
{
    protected override bool expectsRefusal(int code) => true;

    protected override void excute()
    {
        items.serverRewardData.clear();
        session.takeAcitivityInstanceReward(activityID, rank);
    }

    protected override void registerCommand() => onAnswer<P_SC_TakeActivityInstanceReward_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE, getRewardTitleName(), refresh: true);
        EventModule.raise<TakeActivityInstanceRewardEvent>(e => e.rewardItems = items.serverRewardData);
    }

    private string getRewardTitleName() =>
        $"{ActivityInfoReader.getInstance().getItem(activityID)?.showName}·{ActivityStringTable.formatRank(rank)}";
}

/// <summary>The same request without the check of the item version, for right after the arrival in the camp.</summary>
public sealed class NoTakeActivityInstanceRewardCommand : TakeActivityInstanceRewardCommand
{
    public NoTakeActivityInstanceRewardCommand(ushort activityID, int rank) : base(activityID, rank) => m_checkItemVersion = false;
}
