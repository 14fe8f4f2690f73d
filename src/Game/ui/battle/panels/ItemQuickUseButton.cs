using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>One button of the quick-use bar. It uses its item when it is released.</summary>
public sealed class ItemQuickUseButton
{
    private const float DIMMED = 0.67f;

    private readonly Node m_go;
    private readonly Sprite m_icon;
    private readonly Color m_iconColor;
    private readonly Label m_label;
    private readonly Sprite m_CD;
    private readonly TouchArea m_collider;
    private ItemQuickUseSlot? m_slot;

    public ItemQuickUseButton(Node go)
    {
        m_go = go;
        m_icon = go.Need<Sprite>("icon");
        m_iconColor = m_icon.Color;
        m_label = go.Need<Label>("label");
        m_CD = go.Need<Sprite>("CD");
        m_collider = go.Need<TouchArea>();
        go.onRelease(m_icon.Node, useItem);
    }

    public void setActive(bool active) => m_go.Active = active;

    /// <param name="isForbidden">The hero can't use items just now.</param>
    public void setData(ItemQuickUseSlot slot, bool isForbidden)
    {
        m_slot = slot;
        var info = slot.itemID == 0 ? null : slot.getInfo();
        var count = info == null ? 0 : slot.getSum();
        m_icon.Enabled = m_CD.Enabled = info != null;
        m_label.Enabled = count > 0;
        m_collider.Enabled = count == 0 || !isForbidden;
        if (info == null)
            return;

        m_icon.showIcon(info);
        m_icon.Color = UISpriteUtils.setBrightness(m_iconColor, count == 0 || isForbidden ? DIMMED : 1);
        m_label.setNumber(count);
        m_CD.Fill = slot.getCoolDown();
    }

    private void useItem()
    {
        if (!LocalPlayer.isWatchingReplay)
            m_slot?.useItem();
    }
}
