using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The quality frame, the count and the affix level of a slot. The affix mark is optional.</summary>
public sealed class SlotMarks(Node go)
{
    public const string quality_SpriteName = "UI_Itemlv_bg";
    public const string quality_SpriteName_flash = "UI_Itemlv_bg_f";
    private const string FLASH_MARK = "ꭆ";
    private const byte NORMAL = (byte)ITEM_QUALITY_TYPE.NORMAL;

    private readonly Sprite m_quality = go.Need<Sprite>("quality");
    private readonly Sprite? m_enhance = go.Find<Sprite>("enhance");

    /// <summary>Shows the count, or the mark of flashing equipment.</summary>
    public Label label { get; } = go.Need<Label>("label");

    /// <param name="item">Null for an empty slot.</param>
    public void showItem(Item? item, uint count)
    {
        if (item?.isType(ITEM_TYPE.IT_EQUIP) == true)
            showEquipment(item, item.getQuality());
        else
            showPlain(ItemUIUtils.getQuality(item), item == null || count == 1 ? null : count);
    }

    public void showEquipment(Item item, byte quality)
    {
        var isFlash = item.body.equip.isFlash;
        m_quality.SpriteName = isFlash ? quality_SpriteName_flash : quality_SpriteName;
        label.Color = m_quality.Color = ItemUIUtils.getItemQualityColor(quality);
        label.Text = FLASH_MARK;
        label.Enabled = isFlash;
        if (m_enhance != null)
            BagUIUtils.setAffixLevelSprite(m_enhance, item);
    }

    /// <param name="count">Null hides the label.</param>
    public void showPlain(byte quality, long? count)
    {
        m_quality.SpriteName = quality_SpriteName;
        m_quality.Color = ItemUIUtils.getItemQualityColor(quality);
        m_enhance?.Enabled = false;
        label.Enabled = count != null;
        label.Color = ItemUIUtils.getItemNameColor(NORMAL);
        label.setNumber(count ?? 0);
    }

    public void setFrameColor(Color color) => m_quality.Color = color;
}
