using brav.vrk.battle.logic.net.command;
using brav.vrk.item.command;
using brav.vrk.pay.e;

namespace brav.vrk.pay;

/// <param name="openUI">Whether to open the month card screen once the cards have arrived.</param>
public sealed class LoadRealMonthCardCommand(bool openUI) : SingleAnswerCommand<P_SC_LoadRealMonthCardData_Ack>
{
    private readonly UIBaseData? m_askedOn = UIModule.getInstance().getTop();

    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.sendLoadRealMonthCardReq();

    protected override void handle(P_SC_LoadRealMonthCardData_Ack ack)
    {
        account?.realMonthCardControl.loadRealMonthCards(ack.cards);
        if (openUI)
            UIModule.getInstance().openLate(UIPaths.MONTH_CARD, m_askedOn);
        EventModule.raise<FinishEvent>();
    }

    public sealed class FinishEvent : EventBase;
}

/// <summary>Claims a month card's reward for today, then loads the cards again.</summary>
public sealed class TakeRealMonthCardRewardCommand(uint id, string rewardTitle) : ItemCommand
{
    private const int NOT_OWNED = 1;
    private const int ALREADY_TAKEN = 2;

    protected override void excute()
    {
        items.serverRewardData.clear();
        session.sendTakeRealMonthCardRewardReq(id);
    }

    protected override void registerCommand() => onAnswer<P_SC_TakeRealMonthCardReward_Ack>(ack =>
    {
        // Before the result: that starts the next command, which may clear the collected rewards.
        items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, rewardTitle, refresh: true);
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<TakeRealMonthCardRewardEvent>(e => e.code = ack.code);
        CommandModule.getInstance().addCommand(new LoadRealMonthCardCommand(openUI: false));
    });

    protected override void onFailedImp(int code) => toast(code switch
    {
        NOT_OWNED => CommonStringTable.RealMonthCardInvalid.getText(),
        ALREADY_TAKEN => CommonStringTable.RealMonthCardToken.getText(),
        _ => "",
    });
}
