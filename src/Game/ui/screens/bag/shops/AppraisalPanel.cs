/*
 * Lets the player set a number of maps to appraise and shows the price in diamonds. Call reset
 * first, which stores the two costs and puts the count back to 1, then show, which reads the
 * balances and refreshes the labels and the button. Both show and the number buttons go through
 * onChangeNumber, so the count is limited in one place. The appraise button hands the count to the
 * callback given to the constructor.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>How many treasure maps to appraise, and what that costs.</summary>
internal sealed class AppraisalPanel
{
    private static readonly LangText ENOUGH = StringTable.getText("未鉴定的藏宝图 * {0}");
    private static readonly LangText NOT_ENOUGH = StringTable.getText("未鉴定的藏宝图不足");

    private readonly Button m_btn_exchange;
    private readonly Label m_label_exchangeCost;
    private readonly Label m_label_exchangeName;
    private readonly Label m_exchangeNumber_lbl;
    private CostDetail? m_diamondCost;
    private CostDetail? m_mapCost;
    private int m_curExchangeCount;
    private int m_ownedItemSum;

    public AppraisalPanel(Node go, Action<int> onAppraise)
    {
        m_btn_exchange = go.OnClick("Appraisal/AppraisalOne", () =>
        {
            if (m_curExchangeCount > 0)
                onAppraise(m_curExchangeCount);
        }).Need<Button>();
        m_label_exchangeCost = go.Need<Label>("Appraisal/AppraisalOne/Money");
        m_label_exchangeName = go.Need<Label>("Appraisal/AppraisalBg/Name");
        m_exchangeNumber_lbl = go.Need<Label>("Number/numberBg/Label");
        go.OnClick("Number/addOneBg", () => onChangeNumber(1));
        go.OnClick("Number/addTenBg", () => onChangeNumber(10));
        go.OnClick("Number/decOneBg", () => onChangeNumber(-1));
    }

    /// <summary>
    /// Zero when no diamond cost is listed; the count is then not limited by diamonds.
    /// </summary>
    private int diamondsPerMap => m_diamondCost?.costItemCount ?? 0;

    public void reset(TreasureMapDrawData appraisal)
    {
        m_curExchangeCount = 1;
        m_diamondCost = appraisal.findCost(DRAWING_FORGE_COST_TYPE.DFCT_MCASH);
        m_mapCost = appraisal.findCost(DRAWING_FORGE_COST_TYPE.DFCT_ITEM);
    }

    public void show(BattleUnit hero)
    {
        var hasDiamonds = BagUIUtils.checkCost(m_diamondCost, hero, showToast: false);
        var hasMap = BagUIUtils.checkCost(m_mapCost, hero, showToast: false);
        m_ownedItemSum = m_mapCost == null ? 0 : BagUIUtils.getBalance(m_mapCost, hero);
        m_label_exchangeCost.Color = hasDiamonds ? Color.White : BagUIUtils.LACKCOLOR;
        m_label_exchangeName.setFormat(hasMap ? ENOUGH : NOT_ENOUGH, m_ownedItemSum);
        m_btn_exchange.IsEnabled = hasDiamonds && hasMap;
        // A step of 0 keeps the chosen count but limits it again by the new balances. It must come
        // after m_ownedItemSum is set.
        onChangeNumber(0);
    }

    /// <summary>Limits the count by the maps, the diamonds and the request's one-byte field. It is 0 only without maps.</summary>
    private void onChangeNumber(int step)
    {
        // With 250 diamonds at 100 per map, 2 are affordable, so adding 10 to a count of 1 gives
        // 2, and with a single map 1.
        var affordable = diamondsPerMap > 0 ? (LocalPlayer.account?.userData.mcash ?? 0) / diamondsPerMap : int.MaxValue;
        // The upper limit is kept at 1 or more because Math.Clamp throws when it is below the
        // lower one. A player with too few diamonds therefore still sees the price of one map.
        var wanted = Math.Clamp(m_curExchangeCount + step, 1, Math.Clamp(affordable, 1, byte.MaxValue));
        m_curExchangeCount = Math.Min(wanted, m_ownedItemSum);
        m_label_exchangeCost.setFormat("x{0}", diamondsPerMap * m_curExchangeCount);
        m_exchangeNumber_lbl.setNumber(m_curExchangeCount);
    }
}
