using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The price in a <c>@Commodity</c>. It is red while the player can't afford it, whatever changes the balance.</summary>
public sealed partial class CommodityPrice : Component, IFrameStep
{
    private UICommodityData? m_entry;

    // Found when it is needed, because a price can be set before its panel is first shown.
    private Label label => field ??= Node.Need<Label>();

    public void show(UICommodityData entry)
    {
        m_entry = entry;
        OnFrame();
    }

    public void OnFrame()
    {
        if (m_entry?.getData() is not { } goods)
            return;
        m_entry.updateLimitSum();
        label.Color = m_entry.getLimitSum() < 1
            ? BagUIUtils.LACKCOLOR
            : BagUIUtils.getCostColor((DRAWING_FORGE_COST_TYPE)goods.costDetail.costItemType);
    }
}
