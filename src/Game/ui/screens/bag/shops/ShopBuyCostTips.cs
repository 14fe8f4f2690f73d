using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Lets the player choose how many to buy or sell, made from <c>@BuyCount</c>. It stays open until its owner hides it.</summary>
public sealed class ShopBuyCostTips
{
    private const int MOST_AT_ONCE = 99;

    /// <summary>Gets whether the player confirmed, and the count.</summary>
    public Action<bool, uint>? onClickChoiceButton;
    public Action? clickHide;

    private readonly Node m_go;
    private readonly UICommodity m_commodity;
    private readonly Label m_Num;
    private readonly Label m_info;
    private readonly Button m_add_Btn;
    private readonly Button m_reduce_Btn;
    private readonly Button m_max_Btn;
    private readonly Node m_shadeIn_Go;
    private readonly RequestLock m_request;
    private int m_buyCount;
    private int m_maxCount;

    /// <summary>Null when there is nothing to pay.</summary>
    private UICommodityData? m_entry;

    public ShopBuyCostTips(Node go)
    {
        m_go = go;
        m_commodity = new UICommodity(go.Need("Commodity"));
        m_Num = go.Need<Label>("Num/Num");
        m_info = go.Need<Label>("Info");
        m_add_Btn = bindCountButton("Num/Num_Add", ChangeType.add);
        m_reduce_Btn = bindCountButton("Num/Num_Reduce", ChangeType.reduce);
        m_max_Btn = bindCountButton("Num/Num_Max", ChangeType.max);
        m_shadeIn_Go = go.Need("Shade_in");
        m_request = new RequestLock(onRequestPending) { battleAction = ActionType.AT_BUY_RANDOMGOODS };
        go.OnClick("Button/Commit", () => onClickButtonResult(true));
        go.OnClick("Button/Cancel", () => onClickButtonResult(false));
        go.OnClick("Shade", hide);
    }

    private CostDetail? cost => m_entry?.getData()?.costDetail;

    private int maxCount => m_entry == null ? m_maxCount : Math.Min(m_entry.getLimitSum(), MOST_AT_ONCE);

    private enum ChangeType
    {
        add,
        reduce,
        max,
    }

    /// <summary>Opens the panel for a purchase. Free goods are confirmed at once instead.</summary>
    public void show(UICommodityData entry, bool canChangeNum)
    {
        m_buyCount = 1;
        if (entry.getData() is not { } goods)
            return;
        m_entry = entry;
        if (goods.isFree)
        {
            onClickButtonResult(true);
            return;
        }
        m_commodity.setData(entry);
        open(canChangeNum);
    }

    /// <summary>Opens the panel to choose part of a stack, without goods or a price.</summary>
    public void defaulfShow(int curCount, int maxCount)
    {
        m_buyCount = curCount;
        m_maxCount = maxCount;
        open(canChangeNum: maxCount > 1);
    }

    public void hide()
    {
        clickHide?.Invoke();
        m_go.Active = m_shadeIn_Go.Active = false;
    }

    /// <summary>Call it after sending the purchase, so that the panel also closes if it is dropped without an answer.</summary>
    public void awaitAnswer() => m_request.hold();

    private void onRequestPending(bool isPending)
    {
        if (!isPending && m_shadeIn_Go.Active)
            hide();
    }

    private Button bindCountButton(string path, ChangeType type)
    {
        var button = m_go.Need(path);
        button.Need<HoldRepeat>().Repeated = () => updateSum(type);
        Listener.Of(button).Pressed = (_, isDown) =>
        {
            if (!isDown)
                updateBtnVisible();
        };
        return button.Need<Button>();
    }

    private void open(bool canChangeNum)
    {
        m_go.Active = true;
        m_shadeIn_Go.Active = false;
        m_add_Btn.IsEnabled = m_reduce_Btn.IsEnabled = canChangeNum;
        showCount();
        updateBtnVisible();
    }

    private void updateSum(ChangeType type)
    {
        m_buyCount = type switch
        {
            ChangeType.add => m_buyCount + 1,
            ChangeType.reduce => m_buyCount - 1,
            _ => maxCount,
        };
        m_buyCount = Math.Max(1, Math.Min(m_buyCount, maxCount));
        showCount();
    }

    private void showCount()
    {
        m_Num.setNumber(m_buyCount);
        if (cost is { } price)
            m_info.Text = $"{ShopStringTable.InfoTitle}\n{BagUIUtils.getCostName(price)}*{(long)m_buyCount * price.costItemCount}";
    }

    /// <summary>At a count of 1, the maximum button replaces the minus button.</summary>
    private void updateBtnVisible()
    {
        m_max_Btn.Node.Active = m_buyCount == 1 && maxCount > 1;
        m_reduce_Btn.Node.Active = !m_max_Btn.Node.Active;
    }

    private void onClickButtonResult(bool isCommit)
    {
        var canCommit = m_buyCount >= 1 && !m_shadeIn_Go.Active;
        if (onClickChoiceButton == null || (isCommit && !canCommit))
            return;
        // The balance may have changed since the count was chosen.
        if (isCommit && !BagUIUtils.checkCostByPower(cost, m_buyCount, LocalPlayer.hero, showToast: true))
            return;
        m_shadeIn_Go.Active |= isCommit;
        onClickChoiceButton(isCommit, (uint)m_buyCount);
    }
}
