using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.taoismCompass;

/// <summary>One offer of an altar: its gem, and the cells where it can land.</summary>
internal sealed class GemChoice(Node go)
{
    private const float UNSELECTED_BRIGHTNESS = 0.5f;

    private readonly Sprite m_gem = go.Need<Sprite>("gem");
    private readonly Sprite m_frame = go.Need<Sprite>("frame");
    private readonly Sprite m_bg = go.Need<Sprite>("bg");
    private readonly Color m_bgColor = go.Need<Sprite>("bg").Color;

    /// <summary>Ring by ring from the inside out.</summary>
    private readonly Sprite[] m_slots = CompassScreens.getSprites(go.Need("slots"));

    /// <summary>The offer's gem, or -1 for a random one.</summary>
    public int gemID { get; private set; }

    public void setSeclet(bool isSelected)
    {
        m_frame.Enabled = isSelected;
        m_bg.Color = UISpriteUtils.setBrightness(m_bgColor, isSelected ? 1 : UNSELECTED_BRIGHTNESS);
    }

    public void setAltarItem(TaoismCompassAltarItem? offer)
    {
        go.Active = offer != null;
        if (offer == null)
            return;
        gemID = CompassScreens.findGemIcon(offer.gem) == null ? TaoismCompassAltarItem.RANDOM : offer.gem;
        CompassScreens.showGem(m_gem, offer.gem, CompassScreens.RANDOM_GEM);
        for (var i = 0; i < m_slots.Length; i++)
        {
            (int ring, int pos) = Math.DivRem(i, TaoismCompassControl.POS_CNT);
            m_slots[i].Enabled = offer.canFill(ring + 1, pos);
        }
    }
}
