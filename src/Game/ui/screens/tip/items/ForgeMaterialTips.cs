/*
 * Shows a material through showInfo and adds a link to its seller when the shop data has one. The
 * button is bound once, in the constructor, and calls whatever m_linkListener holds at the time of
 * the click, so setData only swaps the listener.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A material, with a link to the merchant who sells it on this floor.</summary>
public sealed class ForgeMaterialTips : ItemInfoTips<BattleShopControl.ShopLinkData>
{
    private readonly Label m_link_label;
    private Action? m_linkListener;

    public ForgeMaterialTips(Node go) : base(go)
    {
        m_link_label = go.Need<Label>("Anchor/Info/quickOpen/Desc");
        go.OnClick("Anchor/Info/quickOpen/Button", () => m_linkListener?.Invoke());
    }

    protected override void setData(BattleShopControl.ShopLinkData data)
    {
        showInfo(data.itemInfo ?? Item.getErrorItemInfo());
        // Without a link or a handler the listener becomes null, which also drops the one of the
        // material shown before.
        m_linkListener = data is { hasLink: true, onLinkHandle: { } handler } ? () => handler(data) : null;
        if (data.hasLink)
            setLine(m_link_label, TipsStringTable.ForgeMaterialTips_GetItemSource.format(data.name?.getText() ?? ""));
    }
}
