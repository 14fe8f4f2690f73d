/*
 * Draws equipment as the slot's own icon through the base class and other offerings through the
 * tag sprite, choosing anew from the item type each time a record is shown.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The offering on the prayer panel. Anything but equipment appears as a tag on top of the icon.</summary>
public sealed class PraySlot(int pos, Node go) : UISlot<ItemInfo>(pos, go, UISlotType.ItemSlot)
{
    private readonly Sprite m_bind = go.Need<Sprite>("bind");
    private readonly Sprite m_quality = go.Need<Sprite>("quality");
    private readonly Sprite m_tag_sp = go.Need<Sprite>("tagSp");

    public void setAlpha(float alpha) => m_icon.Alpha = alpha;

    protected override void setAppearance(ItemInfo? info)
    {
        m_bind.Enabled = info?.type == (byte)ITEM_TYPE.IT_EQUIP;
        m_tag_sp.Node.Active = info != null && !m_bind.Enabled;
        m_quality.SpriteName = SlotMarks.quality_SpriteName;
        // Returning here leaves the icon and the frame colour as the last equipment or empty state
        // set them.
        if (info != null && m_tag_sp.Node.Active)
        {
            m_tag_sp.showIcon(info);
            return;
        }
        // Reached for equipment and for null, where the missing icon name hides the icon.
        base.setAppearance(info);
        m_quality.Color = ItemUIUtils.getItemQualityColor(info?.quality ?? (byte)ITEM_QUALITY_TYPE.NORMAL);
    }

    protected override string? getIconName() => m_data?.icon;

    protected override void setIconImp() => setIconAtlas(m_data?.atlasType);
}
