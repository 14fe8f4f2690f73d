using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A gem by its id. An id without a row stands for a random gem.</summary>
public sealed class GemTips(Node go) : BaseTips<int>(go)
{
    private readonly Sprite m_gem = go.Need<Sprite>("Anchor/Info/baseInfo/details/gem");
    private readonly Label m_name = go.Need<Label>("Anchor/Info/baseInfo/details/name");
    private readonly Label m_explain = go.Need<Label>("Anchor/Info/explain");

    protected override void setData(int id)
    {
        var gem = GemInfoReader.getInstance().getItem((uint)id);
        ItemUIUtils.setIcon(m_gem, gem?.icon ?? "Random", UIATLAS_TYPE.UIAT_OTHER);
        setLine(m_name, gem?.name ?? TipsStringTable.GemTips_RandomGem);
        setLine(m_explain, gem?.desc ?? TipsStringTable.GemTips_RandomGetOneGem);
    }
}
