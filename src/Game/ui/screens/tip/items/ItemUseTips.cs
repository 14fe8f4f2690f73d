/*
 * Shows an item with a use button that can be pressed only in the lobby. The click handler is
 * bound once and reads m_item, which setData replaces for each item shown.
 */
using brav.vrk.pay.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>An item with a button that, in the camp, opens the choices of a gift.</summary>
public sealed class ItemUseTips : NamedItemTips<Item>
{
    private readonly Button m_button;
    private Item? m_item;

    public ItemUseTips(Node go) : base(go)
    {
        m_button = go.OnClick("Anchor/Info/Container/useButton", onUseItem).Need<Button>();
    }

    protected override void setData(Item item)
    {
        m_item = item;
        setName(item.getInfo().name, item.getInfo().quality);
        setLine(m_explain, item.getInfo().desc);
        reveal(m_button.Node);
        m_button.IsEnabled = LocalPlayer.isInLobby;
    }

    private void onUseItem()
    {
        // Only an IT_OPTGIFT item raises the event; for other types, or before an item is set, a
        // click does nothing.
        if (m_item is { type: (byte)ITEM_TYPE.IT_OPTGIFT } gift)
            EventModule.raise<OpenOptGiftEvent>(e => e.optGiftItem = gift);
    }
}
