/*
 * Fills the product and season card cells of the recharge screen and starts payments from them.
 * Initialize wraps the existing nodes, and showProducts gives them their data both on opening and
 * after the events that can change it. These are loaded pay records, a successful payment and
 * rewards taken from mail. The handlers for the last two reach the screen through
 * ShownScreenEventHandler and call refresh.
 */
using brav.vrk.battle.logic.mail.e;
using brav.vrk.pay;
using brav.vrk.pay.e;
using game.ui.uidata.raid;

namespace game.ui.uidata.recharge;

/// <summary>The recharge screen: diamonds and season cards for money.</summary>
public sealed class ChongzhiUI : PaymentUIData
{
    private Commodity[] m_commodities;
    private SeasonCard[] m_seasonCards;

    protected override void Initialize()
    {
        base.Initialize();
        m_commodities = [.. Node.Need("Products").Children.Select(cell => new Commodity(cell, payment.doPay))];
        // The card confirms the purchase first and is given the payment method to call.
        m_seasonCards =
        [
            .. Node.Need("SeasonCards").Children.Select(cell =>
                new SeasonCard(cell, card => card.confirmPurchase(payment.doPay))),
        ];
        takeEvent<LoadPayRecordCommand.FinishEvent>(_ => refresh(hasNew: true));
    }

    protected override void ShowImp()
    {
        base.ShowImp();
        showProducts();
    }

    private void refresh(bool hasNew)
    {
        showProducts();
        showNewDiamonds(hasNew);
    }

    private void showProducts()
    {
        var account = LocalPlayer.account;
        // Asks for as many products as there are cells. Without an account the recharge records
        // are null.
        var products = PayReader.getInstance().getPayInfo(m_commodities.Length, account?.paycontrol.rechargeRecords);
        // If there are fewer products than cells, the spare cells get null.
        for (var i = 0; i < m_commodities.Length; i++)
            m_commodities[i].setData(products.ElementAtOrDefault(i));

        // Level 0 means no active card, or no account; it decides which cards are listed and is
        // passed to the cells too.
        var level = account?.seasonControl.getActiveCard() ?? 0;
        var cards = SeasonCardData.listFor(level);
        for (var i = 0; i < m_seasonCards.Length; i++)
            m_seasonCards[i].setData(cards.ElementAtOrDefault(i), level);
    }

    /// <summary>
    /// Passes false because the payment alone brings no diamonds yet; the offers are still redrawn,
    /// since they depend on the recharge records.
    /// </summary>
    [RegisterEvent(typeof(PaySuccessEvent))]
    public sealed class onPaySuccessEvent()
        : ShownScreenEventHandler<ChongzhiUI, PaySuccessEvent>(static (screen, _) => screen.refresh(hasNew: false));

    /// <summary>What was bought arrives by mail, so this is when the diamonds change.</summary>
    [RegisterEvent(typeof(TakeMailRewardEvent))]
    public sealed class onTakeMailRewardEvent() : ShownScreenEventHandler<ChongzhiUI, TakeMailRewardEvent>(static (screen, _) =>
    {
        screen.refresh(hasNew: true);
        RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: true);
    });
}
