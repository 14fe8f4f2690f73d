using brav.vrk.account.e;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.pay;
using brav.vrk.pay.e;
using game.ui.uidata.raid;

namespace game.ui.uidata.recharge;

/// <summary>The month card screen: buying the two cards, and claiming their daily rewards.</summary>
public sealed class YuekaUI : PaymentUIData
{
    private YueKaCommodity m_singleMonthYueka;
    private YueKaCommodity m_foreverYueKa;

    protected override void Initialize()
    {
        base.Initialize();
        m_singleMonthYueka = new YueKaCommodity(Node.Need("YueKa"), Node.Need("Tips"), onCommodityClick);
        m_foreverYueKa = new YueKaCommodity(Node.Need("ZhongShen"), Node.Need("Tips"), onCommodityClick);
        takeEvent<LoadRealMonthCardCommand.FinishEvent>(_ => setupCommodities());
        // Comes at midnight, when the next reward is due.
        registerEvent<CheckDailyRecordEvent>(_ => setupCommodities());
    }

    protected override void ShowImp()
    {
        base.ShowImp();
        setupCommodities();
    }

    private void setupCommodities()
    {
        var cards = LocalPlayer.account?.realMonthCardControl;
        m_singleMonthYueka.setData(cards?.getSingleMonthYueka());
        m_foreverYueKa.setData(cards?.getForeverYueka());
    }

    private void onCommodityClick(YueKaCommodityData card)
    {
        if (RealMonthCardControl.canTakeReward(card))
        {
            var title = ChongzhiStringTable.YueKaDailyRewardStr.format(card.row.name.getText());
            Requests.send(new TakeRealMonthCardRewardCommand(card.payInfoID, title));
        }
        else if (RealMonthCardControl.canBuy(card))
        {
            payment.doPay(card.payInfoID);
        }
    }

    private void showRewards()
    {
        showNewDiamonds(true);
        RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);
    }

    [RegisterEvent(typeof(PaySuccessEvent))]
    public sealed class onPaySuccessEvent()
        : ShownScreenEventHandler<YuekaUI, PaySuccessEvent>(static (screen, _) => screen.setupCommodities());

    [RegisterEvent(typeof(TakeMailRewardEvent))]
    public sealed class onTakeMailRewardEvent()
        : ShownScreenEventHandler<YuekaUI, TakeMailRewardEvent>(static (screen, _) => screen.showRewards());

    [RegisterEvent(typeof(TakeRealMonthCardRewardEvent))]
    public sealed class onTakeRealMonthCardRewardEvent()
        : ShownScreenEventHandler<YuekaUI, TakeRealMonthCardRewardEvent>(static (screen, e) =>
    {
        if (e.code == 0)
            screen.showRewards();
    });
}
