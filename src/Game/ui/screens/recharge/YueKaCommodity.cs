using brav.vrk.pay;
using Engine;
using Engine.Widgets;
using game.ui.uidata.mall;

namespace game.ui.uidata.recharge;

/// <summary>One month card. Its button claims today's reward if there is one, and otherwise buys or renews the card.</summary>
internal sealed class YueKaCommodity(Node go, Node tipsPos, Action<YueKaCommodityData> onClickHandle)
{
    private readonly Label m_name_Label = go.Need<Label>("Name");
    private readonly Node m_got_Label = go.Need("Got");
    private readonly Label m_price_Label = go.Need<Label>("Price");
    private readonly Label m_leftDays_Label = go.Need<Label>("Days");
    private readonly MallShopRewardGroup m_rewards = new(go.Need("Rewards"), tipsPos);
    private readonly TouchArea m_bg_Btn = go.Need<TouchArea>();
    private readonly Button m_buy_Btn = go.Need<Button>("Buy");
    private readonly Label m_buy_Label = go.Need<Label>("Buy/Label");

    /// <param name="card">Null hides the card.</param>
    public void setData(YueKaCommodityData? card)
    {
        go.Active = card != null;
        if (card == null)
            return;
        m_name_Label.Text = card.row.name;
        m_leftDays_Label.Text = describeDays(card);
        m_price_Label.Text = card.product.getProductPrice();
        m_rewards.show(card.rewards, ChongzhiStringTable.YueKaDailyCountStr);
        m_got_Label.Active = RealMonthCardControl.isToken(card);
        m_bg_Btn.Enabled = !m_got_Label.Active;
        setupBuyButton(RealMonthCardControl.canBuy(card), RealMonthCardControl.canTakeReward(card));
        go.OnClick("", () => onClickHandle(card));
        go.OnClick("Buy", () => onClickHandle(card));
    }

    private static string describeDays(YueKaCommodityData card)
    {
        if (card.row.days == 0)
            return ChongzhiStringTable.YueKaForeverStr.getText() ?? "";
        var secondsLeft = card.endTime - time.now();
        return secondsLeft > 0
            ? ChongzhiStringTable.YueKaLeftDays.format(secondsLeft / time.SECS_PER_DAY + 1)
            : ChongzhiStringTable.YueKaDays.format(card.row.days);
    }

    private void setupBuyButton(bool canBuy, bool canTake)
    {
        m_buy_Btn.IsEnabled = canBuy || canTake;
        m_buy_Label.Text = canBuy && !canTake ? ChongzhiStringTable.YueKaPriceStr : ChongzhiStringTable.YueKaClaimStr;
        m_buy_Label.Color = m_buy_Btn.IsEnabled ? m_buy_Btn.NormalColor : m_buy_Btn.DisabledColor;
    }
}
