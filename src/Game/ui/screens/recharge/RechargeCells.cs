using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.recharge;

/// <summary>The cell of one pack of diamonds.</summary>
internal sealed class Commodity(Node go, Action<uint> onClickHandle)
{
    private readonly Sprite m_icon = go.Need<Sprite>("Icon");
    private readonly Label m_name = go.Need<Label>("Name");
    private readonly Label m_bonus = go.Need<Label>("Bonus");
    private readonly Label m_price = go.Need<Label>("Price/Label");
    private readonly Node m_double_mark = go.Need("Double");

    /// <param name="product">Null hides the cell.</param>
    public void setData(PayInfo? product)
    {
        go.Active = product != null;
        if (product == null)
            return;
        var bag = product.getRewardBag();
        var bonus = bag.items[0].count.max - product.baseMcash;
        m_icon.showIcon(bag.nameInfo);
        m_name.Text = bag.nameInfo.name;
        m_name.Color = ItemUIUtils.getItemNameColor(bag.nameInfo.quality);
        m_bonus.Text = bonus < 1 ? "" : ChongzhiStringTable.BonusStr.format(bonus);
        m_price.Text = product.getProductPrice();
        m_double_mark.Active = product.isDouble;
        go.OnClick("", () => onClickHandle(product.id));
    }
}

/// <summary>The cell of one season card. Only a card above the player's own can be tapped.</summary>
internal sealed class SeasonCard(Node go, Action<SeasonCardData> onClickHandle)
{
    private readonly Sprite m_icon = go.Need<Sprite>("Icon");
    private readonly Label m_name = go.Need<Label>("Name");
    private readonly Label m_desc = go.Need<Label>("Desc");
    private readonly Label m_price = go.Need<Label>("Value");
    private readonly Node m_cost = go.Need("Price");
    private readonly Node m_owned = go.Need("Owned");
    private readonly TouchArea m_collider = go.Need<TouchArea>();

    /// <param name="card">Null hides the cell.</param>
    public void setData(SeasonCardData? card, byte activeLevel)
    {
        go.Active = card != null;
        if (card == null)
            return;
        m_owned.Active = card.level == activeLevel;
        m_collider.Enabled = m_cost.Active = card.level > activeLevel;
        ItemUIUtils.setIcon(m_icon, card.icon, (UIATLAS_TYPE)card.atlasType);
        m_name.Text = card.name;
        m_name.Color = ItemUIUtils.getItemNameColor(card.quality);
        m_desc.Text = card.descText;
        m_price.Text = card.value;
        m_cost.Need<Label>("Label").Text = card.price;
        go.OnClick("", () => onClickHandle(card));
    }
}
