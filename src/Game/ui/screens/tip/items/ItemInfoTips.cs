/*
 * Shared base for tips built from an item row: a subclass calls showInfo from its setData. The
 * application text lies outside the Info node, so this class hides it in resetActive and places it
 * as a footer in Reposition.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A tip about a kind of item: its limits, its description and what it is for.</summary>
public abstract class ItemInfoTips<TData>(Node go) : NamedItemTips<TData>(go)
{
    private readonly Label m_countInfo = go.Need<Label>("Anchor/Info/count");
    private readonly Label m_application = go.Need<Label>("Anchor/Application");

    protected override void resetActive()
    {
        base.resetActive();
        m_application.Node.Active = false;
    }

    protected override void Reposition()
    {
        base.Reposition();
        appendFooter(m_application.Node);
    }

    protected void showInfo(ItemInfo info)
    {
        setName(info.name, info.quality);
        // A carryCount of -1 means no limit: a pileCount of 99 with -1 is formatted from 99 and
        // "∞". Equipment gets no such line.
        var carryLimit = info.carryCount == -1 ? "∞" : $"{info.carryCount}";
        if (info.type != (byte)ITEM_TYPE.IT_EQUIP)
            setLine(m_countInfo, TipsStringTable.ItemTips_ItemLimit.format(info.pileCount, carryLimit));
        setLine(m_explain, info.desc);
        setLineUnlessEmpty(m_application, info.application);
    }
}
