/*
 * Fills one cell with an entry's rewards, stock, price, discount and lock. The constructor finds
 * the widgets and connects the buy button once, while setData runs again each time the cell gets
 * another entry. The click handler passes on the entry that was stored last, so a tap concerns the
 * goods on display.
 */
using brav.vrk.shop;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mall;

/// <summary>The cell of one of the mall's goods.</summary>
internal sealed class MallShopItem
{
    /// <summary>
    /// Discounts count the tenths still to be paid: 10 is the full price, 8 is a fifth off.
    /// </summary>
    private const int NO_DISCOUNT = 10;

    private readonly Node m_go;
    private readonly MallShopRewardGroup m_rewardGroup;
    private readonly Label m_lblItemName;
    private readonly Label m_leftCount;
    private readonly Button m_buyButton;
    private readonly Sprite m_costIcon;
    private readonly Label m_costLabel;
    private readonly Label m_costStr;
    private readonly Node m_discount_go;
    private readonly Label m_discount_lbl;
    private readonly Node m_shade_go;
    private readonly Label m_shade_lbl;
    private UICommodityData? m_data;

    public MallShopItem(Node go, Node tipsPos, Action<UICommodityData> onClickBuy)
    {
        m_go = go;
        m_rewardGroup = new MallShopRewardGroup(go.Need("Rewards"), tipsPos);
        m_lblItemName = go.Need<Label>("Name");
        m_leftCount = go.Need<Label>("LeftCount");
        m_buyButton = go.OnClick("Buy", () => onClickBuy(m_data!)).Need<Button>();
        m_costIcon = go.Need<Sprite>("Buy/CostIcon");
        m_costLabel = go.Need<Label>("Buy/Cost");
        m_costStr = go.Need<Label>("Buy/Label");
        m_discount_go = go.Need("Discount");
        m_discount_lbl = go.Need<Label>("Discount/Label");
        m_shade_go = go.Need("Shade");
        m_shade_lbl = go.Need<Label>("Shade/Label");
    }

    /// <param name="entry">Null hides the cell.</param>
    public void setData(UICommodityData? entry)
    {
        m_data = entry;
        m_go.Active = entry != null;
        if (entry?.getData() is not { } goods)
            return;
        // Outside their hours goods are treated like sold-out ones: a stock of 0, a disabled
        // button and the text for bought goods.
        var isOnSale = entry.getLeftCount() > 0 && goods.conditions.TrueForAll(isWithinHours);
        m_lblItemName.Text = goods.name;
        m_rewardGroup.show(goods.rewardList);
        m_leftCount.setFormat(ShopStringTable.LEFTCOUNT, UICommodity.formatStock(isOnSale ? entry.getLeftCount() : 0));
        m_buyButton.IsEnabled = isOnSale;
        setPriceText(goods, isOnSale);
        m_discount_go.Active = goods.discount != NO_DISCOUNT;
        m_discount_lbl.Text = MallStringTable.formatDiscount(goods.discount);
        // Independent of isOnSale: goods in stock can be shaded with their unmet condition while
        // the button still works, and a tap then shows that condition as a toast.
        m_shade_go.Active = !entry.canBuy();
        m_shade_lbl.Text = entry.getConditionStr();
    }

    /// <summary>A time limit of 2208 allows the hours 8 to 22. Other kinds of conditions count as met.</summary>
    private static bool isWithinHours(ConditionDetail condition)
    {
        // Whole hours since midnight, so 22:59 still counts as 22 and the last hour is included in
        // full.
        var hour = (time.now() - time.beginOfDay(time.now())) / time.SECS_PER_HOUR;
        // 2208 divided by 100 gives 22, the last hour, and leaves 8, the first. The first must not
        // be the greater one, so a range can't run past midnight.
        var (last, first) = Math.DivRem(condition.conditionValue, 100);
        return condition.conditionType != (int)DRAWING_CONDITION_TYPE.DCT_TIME_LIMIT || (first <= hour && hour <= last);
    }

    private void setPriceText(CommodityInfo goods, bool isOnSale)
    {
        // Not being on sale comes first, then a price in money, then free goods. Null is left for
        // goods that cost items, and only these show the icon and amount instead of a text.
        var plainText = isOnSale
            ? goods.getPayInfo()?.getProductPrice() ?? (goods.isFree ? ShopStringTable.FREE.getText() : null)
            : ShopStringTable.BOUGHT.getText();
        m_costStr.Text = plainText;
        m_costIcon.Node.Active = m_costLabel.Node.Active = plainText == null;
        if (plainText != null)
            return;
        m_costIcon.showCostIcon(goods.costDetail);
        m_costLabel.setFormat(ShopStringTable.RICH, goods.costDetail.costItemCount);
    }
}
