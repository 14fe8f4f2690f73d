using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.battle;

namespace game.ui.uidata.activity;

/// <summary>A price made from <c>@Cost</c>, which turns red when the player can't pay it.</summary>
internal sealed class CostDisplay(Node go)
{
    private static readonly Color s_disableColor = new(206 / 255f, 30 / 255f, 30 / 255f);

    private readonly Sprite m_icon = go.Need<Sprite>("Icon");
    private readonly Label m_count = go.Need<Label>("Num");
    private readonly Color m_normalColor = go.Need<Label>("Num").Color;

    public static void setIcon(Sprite icon, CostDetail cost) =>
        ItemUIUtils.setIcon(icon, BagUIUtils.getCostIcon(cost), BagUIUtils.getCostIconAtlas(cost));

    /// <param name="cost">Null hides the price.</param>
    public void show(CostDetail? cost, bool canPay)
    {
        go.Active = cost != null;
        if (cost == null)
            return;
        setIcon(m_icon, cost);
        m_count.setNumber(cost.costItemCount);
        m_count.Color = canPay ? m_normalColor : s_disableColor;
    }
}
