using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>A name that floats over something and can be touched.</summary>
public abstract class NameHUD<T> : HUD<T>, IHudNotice where T : NameHUD<T>
{
    protected readonly Label m_label;

    /// <summary>The unit whose name is shown; invalid while the HUD is hidden.</summary>
    protected Handle m_handle = Handle.INVALID;

    private readonly NoticeMarker m_marker;

    protected NameHUD(Node go, BattleUIdata battleUI) : base(go, battleUI)
    {
        m_label = go.Need<Label>("name");
        m_marker = new NoticeMarker(go.Need("bg"));
        Listener.Of(go.Need("name/bg2")).Clicked = _ =>
        {
            if (LocalPlayer.hero is { } hero && !hero.isDead() && !LocalPlayer.isWatchingReplay
                && (m_itemUnit is not { } unit || battleUI.getPickUI().tryTap(hero, unit)))
                onClick(hero);
        };
    }

    protected BattleUnit? m_itemUnit => LocalPlayer.battle?.unitPool.findActiveObject(m_handle);

    public override void setActive(bool active)
    {
        if (active)
            m_go.Active = true;
        else
            m_handle = Handle.INVALID;
        m_label.setVisible(active);
    }

    public void setNoticeActive(bool active) => m_marker.setActive(active);

    /// <summary>Moves up to where the name covers no other. Call it once the name is set.</summary>
    public void settle(NamePlaces names) => m_go.LocalPosition = names.take(m_go.LocalPosition, m_label.Width);

    protected abstract void onClick(BattleUnit hero);

    protected void showName(BattleUnit unit, ReadOnlySpan<char> name, Color color)
    {
        m_handle = unit.handle;
        m_label.SetText(name);
        m_label.Color = color;
    }
}
