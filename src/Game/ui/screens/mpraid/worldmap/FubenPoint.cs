/*
 * Draws one level on the map and reports its selection. RaidWorldMap calls setData to place and
 * show the point, or hide when the raid has no such level. A touch on the point or its box and a
 * call from RaidWorldMap.selectPoint all end in select.
 */
using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mpraid.worldmap;

/// <summary>A level's place on the map, with its name in a box beside it.</summary>
public sealed class FubenPoint
{
    /// <summary>
    /// Distance of the box from the point. ARROW_OFFSET is measured from the middle of the box
    /// instead, so the arrow sits 210 - 143 = 67 from the point.
    /// </summary>
    private const float BOX_OFFSET = 210;
    private const float ARROW_OFFSET = 143;

    /// <summary>The arrow's sprite points down.</summary>
    private const float ARROW_TURN = 90;

    /// <summary>Left of this, the box would leave the map, so it goes to the right of the point.</summary>
    private const float LEFT_MARGIN = -260;

    private readonly Node m_gameObject;
    private readonly int m_level;
    private readonly Action<int>? m_onSelect;
    private readonly Toggle m_toggle;
    private readonly Sprite m_point;
    private readonly Node m_detail_bg;
    private readonly Label m_info;
    private readonly Node m_arrow;
    private readonly Node m_rewardCheck;

    public FubenPoint(Node go, int level, Action<int>? onSelect)
    {
        m_gameObject = go;
        m_level = level;
        m_onSelect = onSelect;
        m_toggle = go.Need<Toggle>("Point");
        m_point = go.OnClick("Point/Bg", select).Need<Sprite>();
        m_detail_bg = go.OnClick("detail_bg", select);
        // Without a callback both touch areas are off, and the map is for viewing only.
        m_point.Node.Need<TouchArea>().Enabled = m_detail_bg.Need<TouchArea>().Enabled = onSelect != null;
        m_info = m_detail_bg.Need<Label>("Label");
        m_arrow = m_detail_bg.Need("Sprite");
        m_rewardCheck = m_detail_bg.Need("Reward");
    }

    public void setData(FubenLevelData level)
    {
        m_point.Enabled = level.unlocked;
        m_rewardCheck.Active = level.claimed;
        m_info.Text = level.info.name;

        var position = RaidWorldMap.transformToUISpace(level.info.mapX, level.info.mapY);
        // 1 puts the box on the right, -1 on the left. A mapX of 200 gives X = 200 - 512 = -312,
        // so the box goes to 210 and the arrow to -143 within it, turned by -90. At exactly -260
        // the box is still on the left.
        var side = position.X < LEFT_MARGIN ? 1 : -1;
        m_gameObject.LocalPosition = position;
        m_detail_bg.LocalPosition = new Vector3(side * BOX_OFFSET, 0, 0);
        m_arrow.LocalPosition = new Vector3(-side * ARROW_OFFSET, 0, 0);
        m_arrow.LocalRotation = Angles.ToRotation(new Vector3(0, 0, -side * ARROW_TURN));
        m_gameObject.Active = true;
    }

    public void hide() => m_gameObject.Active = false;

    /// <summary>
    /// Sets the toggle itself, so a selection by code looks like a touch, and it invokes the
    /// callback in both cases.
    /// </summary>
    public void select()
    {
        m_toggle.Value = true;
        m_onSelect?.Invoke(m_level);
    }
}
