using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>A price made from <c>@Cost</c>, which turns red when the player can't pay it.</summary>
internal sealed class CostDisplay(Node go)
{
    private static readonly Color s_disableColor = new Rgba(206, 30, 30);

    private readonly Sprite m_icon = go.Need<Sprite>("Icon");
    private readonly Label m_count = go.Need<Label>("Num");
    private readonly Color m_normalColor = go.Need<Label>("Num").Color;

    /// <summary>Shows on a <c>@Balance</c> how much the player has of a price's currency or item.</summary>
    /// <param name="cost">Null hides the balance.</param>
    public static void showBalance(Node balance, CostDetail? cost, Func<CostDetail, int> getOwned)
    {
        balance.Active = cost != null;
        if (cost == null)
            return;
        balance.Need<Sprite>("Icon").showCostIcon(cost);
        balance.Need<Label>("Value").setNumber(getOwned(cost));
    }

    /// <param name="cost">Null hides the price.</param>
    public void show(CostDetail? cost, bool canPay)
    {
        go.Active = cost != null;
        if (cost == null)
            return;
        m_icon.showCostIcon(cost);
        m_count.setNumber(cost.costItemCount);
        m_count.Color = canPay ? m_normalColor : s_disableColor;
    }
}
