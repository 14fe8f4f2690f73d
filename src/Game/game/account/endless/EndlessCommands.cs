/*
 * Fetches the endless mode's data and claims its rewards from the server. Each command sends its
 * request through the session, handles one type of answer and ends by raising its own nested
 * FinishEvent, so a listener subscribes to the event of one command. The two claims hand the
 * answer's code and item version to onResult before they raise it, and their onSuccessImp updates
 * the account's endless state and queues the popup.
 */
using brav.vrk.item.command;

namespace brav.vrk.battle.logic.net.command;

public sealed class GetEndlessDataCommand : SingleAnswerCommand<P_SC_GetEndlessData_Ack>
{
    protected override void send() => session.sendGetEndlessData();

    protected override void handle(P_SC_GetEndlessData_Ack ack)
    {
        // Without an account the answer is dropped, yet FinishEvent still goes out, so the event
        // doesn't prove that anything was stored.
        account?.wujinControl.updateEndlessData(ack.data);
        account?.wujinControl.updatePassDataList(ack.passDataList);
        EventModule.raise<FinishEvent>();
    }

    public sealed class FinishEvent : EventBase;
}

/// <summary>Claims a checkpoint's first-clear reward and queues its popup.</summary>
public sealed class TakeFstKillRewardCommand(int checkPoint) : ItemCommand
{
    protected override void excute()
    {
        // Emptied before the request goes out, so entries left from an earlier claim don't mix
        // with this one's.
        items.serverRewardData.clear();
        session.sendTakeFstKillRewardData(checkPoint);
    }

    protected override void registerCommand() => onAnswer<P_SC_TakeFirstKillReward_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        // Refusals raise the event too: code 0 gives success = true, any other code false. The
        // checkpoint is the one given to the constructor, not one read from the answer.
        EventModule.raise<FinishEvent>(e => (e.success, e.checkPoint) = (ack.code == 0, checkPoint));
    });

    protected override void onSuccessImp()
    {
        account!.wujinControl.updateFirstKillReward(checkPoint, isTaken: true);
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_CHALLENGE, CommonStringTable.FirstPassReward!, refresh: true);
    }

    public sealed class FinishEvent : EventBase
    {
        public bool success;
        public int checkPoint;
    }
}

/// <summary>Claims the weekly reward of endless mode and queues its popup.</summary>
public sealed class TakeWeekRewardCommand : ItemCommand
{
    protected override void excute()
    {
        items.serverRewardData.clear();
        session.sendTakeWeekRewardData();
    }

    protected override void registerCommand() => onAnswer<P_SC_TakeWeekReward_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<FinishEvent>(e => e.success = ack.code == 0);
    });

    protected override void onSuccessImp()
    {
        // Changes the local state at once; the data command queued below replaces it later through
        // updateEndlessData.
        account!.wujinControl.takeWeeklyReward();

        // This week may have results already, because the reward only blocks the start from the chart.
        CommandModule.getInstance().addCommand(new GetEndlessDataCommand());
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_CHALLENGE, CommonStringTable.WeekReward!, refresh: true);
    }

    public sealed class FinishEvent : EventBase
    {
        public bool success;
    }
}
