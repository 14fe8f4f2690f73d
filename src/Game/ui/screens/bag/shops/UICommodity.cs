using brav.vrk.shop;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The cell of one entry of a list of goods, made from <c>@Commodity</c>.</summary>
public sealed class UICommodity
{
    private const int COLOR_SIZE_HEAD = 10;
    private const string COLOR_TAIL = "[-]";
    private const int HIGHEST_SHOWN_STOCK = 99;
    private const float SOLD_OUT_ALPHA = 0.5f;

    private static readonly string COLOR_DEFAULT = $"[{ItemUIUtils.ColorToHex(Color.White)}]";

    public Action<ItemInfo>? onClickCostItemHandle;
    public Action<UICommodityData>? onClickCommodityHandle;
    public Action<CommodityInfo>? onClickCommodityIconHandle;

    private readonly Node m_go;
    private readonly Sprite m_bg;
    private readonly Sprite m_quality;
    private readonly Sprite m_icon;
    private readonly Label m_name;
    private readonly Label m_last_name;
    private readonly Label m_sum;
    private readonly Label m_cost;
    private readonly CommodityPrice m_price;
    private readonly Sprite m_costIcon;
    private readonly Label m_recharge;
    private readonly Node m_lockGo;
    private readonly Label m_lock_label;
    private UICommodityData? m_uiCommodityData;

    public UICommodity(Node go)
    {
        m_go = go.OnClick("", onClickCell);
        m_bg = go.Need<Sprite>();
        m_quality = go.Need<Sprite>("Icon/quality");
        m_icon = go.OnClick("Icon/icon", onClickIcon).Need<Sprite>();
        m_name = go.Need<Label>("Name");
        m_last_name = go.Need<Label>("Name_2");
        m_sum = go.Need<Label>("Icon/label");
        m_cost = go.Need<Label>("Money_Bg/Money");
        m_price = go.Need<CommodityPrice>("Money_Bg/Money");
        m_costIcon = go.OnClick("Money_Bg/Money_Icon", onClickCostIcon).Need<Sprite>();
        m_recharge = go.Need<Label>("Money_Bg/Recharge");
        m_lockGo = go.Need("Lock");
        m_lock_label = go.Need<Label>("Lock/Label");
    }

    /// <summary>Returns a stock as shops show it.</summary>
    public static string formatStock(int count) => count > HIGHEST_SHOWN_STOCK ? ShopStringTable.OVERCOUNT : $"{count}";

    public void setActive(bool active) => m_go.Active = active;

    /// <param name="entry">Null, or an entry without goods, hides the cell.</param>
    public void setData(UICommodityData? entry)
    {
        m_uiCommodityData = entry;
        setActive(entry?.enable == true);
        if (entry?.getData() is not { } goods)
            return;
        setInfo(goods);
        setSum(entry.getLeftCount());
        m_price.show(entry);
        setLock(entry.getConditionStr());
    }

    private void setInfo(CommodityInfo goods)
    {
        ItemUIUtils.setIcon(m_icon, goods.icon, (UIATLAS_TYPE)goods.atlas_type);
        setupName(goods.name.getText() ?? "");
        m_quality.Color = ItemUIUtils.getItemNameColor(goods.quality);

        m_recharge.Node.Active = goods.isForMoney;
        m_cost.Node.Active = m_costIcon.Node.Active = !goods.isForMoney;
        if (goods.getPayInfo() is { money: not 0 } product)
            m_recharge.Text = product.getProductPrice();
        if (goods.isForMoney)
            return;
        var currency = goods.costItemInfo;
        ItemUIUtils.setIcon(m_costIcon, currency?.icon ?? "", (UIATLAS_TYPE?)currency?.atlasType ?? UIATLAS_TYPE.UIAT_OTHER);
        m_cost.Text = currency == null ? ShopStringTable.Free.getText() ?? "" : $"{goods.costDetail.costItemCount}";
    }

    /// <summary>Shows the first two parts of a name like "[RRGGBBAA]Sword-of Ash[-]" in a label each, both in the name's colour.</summary>
    private void setupName(string name)
    {
        // Length alone doesn't reveal a colour tag: translated names can be just as long without one.
        var hasColor = name.Length > COLOR_SIZE_HEAD + COLOR_TAIL.Length
            && name[0] == '[' && name.EndsWith(COLOR_TAIL, StringComparison.Ordinal);
        var color = hasColor ? name[..COLOR_SIZE_HEAD] : COLOR_DEFAULT;
        var parts = (hasColor ? name[COLOR_SIZE_HEAD..^COLOR_TAIL.Length] : name).Split('-');
        m_name.Enabled = name != "";
        m_name.Text = color + parts[0];
        m_last_name.Enabled = parts.Length > 1;
        m_last_name.Text = parts.Length > 1 ? color + parts[1] : "";
    }

    private void setSum(int leftCount)
    {
        m_sum.Text = $"{ShopStringTable.Inventory}{formatStock(leftCount)}";
        m_bg.Alpha = leftCount == 0 ? SOLD_OUT_ALPHA : 1;
    }

    private void setLock(string conditionStr)
    {
        m_lockGo.Active = conditionStr != "";
        m_sum.Node.Active = m_cost.Node.Parent!.Active = !m_lockGo.Active;
        m_lock_label.Text = conditionStr;
    }

    private void onClickCell()
    {
        if (m_uiCommodityData?.isLock() == false)
            onClickCommodityHandle?.Invoke(m_uiCommodityData);
    }

    private void onClickIcon()
    {
        if (m_uiCommodityData?.getData() is { } goods)
            onClickCommodityIconHandle?.Invoke(goods);
    }

    private void onClickCostIcon()
    {
        if (m_uiCommodityData?.getData()?.costItemInfo is { } currency)
            onClickCostItemHandle?.Invoke(currency);
    }
}
