using System.Numerics;
using brav.setting;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>The less used shortcuts, which slide away behind an arrow. Whether they are folded is kept for each character.</summary>
internal sealed class FoldStrip
{
    private const float SLIDE_SECONDS = 0.2f;

    private static readonly Vector3 s_noticeOffset = new(24, 24, 0);

    private readonly Node m_arrow;
    private readonly Node m_arrowNotice_go;
    private readonly Node m_extraBg_go;
    private readonly Grid m_grid;

    /// <summary>Where the arrow is while the strip is folded.</summary>
    private readonly Vector3 m_destPos;

    public FoldStrip(Node go)
    {
        m_arrow = go.OnClick("arrow", startMove);
        m_arrowNotice_go = go.Need("arrow/Red");
        m_extraBg_go = go.Need("bgExtra");
        m_grid = go.Need<Grid>("Group/bg1/Grid");
        m_destPos = go.Need("leftborder").LocalPosition;
    }

    private static bool isFolded
    {
        get => Preferences.GetInt(GameSetting.CharacterPref.LINK_FUNC_STATE) == 1;
        set => Preferences.Set(GameSetting.CharacterPref.LINK_FUNC_STATE, value ? 1 : 0);
    }

    private Vector3 arrowPosition => m_destPos + new Vector3(isFolded ? 0 : m_grid.Placed.Count * m_grid.CellSize.X, 0, 0);

    /// <summary>Fits the strip to the buttons that are shown; without any it is hidden.</summary>
    public void open()
    {
        m_grid.Reposition();
        m_arrow.Active = m_extraBg_go.Active = m_grid.Placed.Count > 0;
        m_arrowNotice_go.Active = m_grid.Placed.Any(button => button.Need("Red").Active);
        m_arrow.LocalPosition = arrowPosition;
        turnArrow();
    }

    private void startMove()
    {
        isFolded = !isFolded;
        turnArrow();
        TweenPosition.Start(m_arrow, arrowPosition, SLIDE_SECONDS);
    }

    private void turnArrow()
    {
        m_arrow.LocalAngles = new Vector3(0, 0, isFolded ? 180 : 0);
        m_arrowNotice_go.LocalPosition = isFolded ? -s_noticeOffset : s_noticeOffset;
    }
}
