using System.Numerics;
using Engine;

namespace game.ui.uidata.battle;

/// <summary>A HUD with a marker that shows when the interaction button will act on its unit.</summary>
public interface IHudNotice
{
    void setNoticeActive(bool active);
}

/// <summary>A small group of widgets that floats over a unit.</summary>
public abstract class HUD<T>(Node go, BattleUIdata battleUI) where T : HUD<T>
{
    protected readonly Node m_go = go;

    public BattleUIdata getBattleUI() => battleUI;

    /// <summary>Returns a new HUD on a copy of this one's widgets.</summary>
    public abstract T clone();

    public abstract void setActive(bool active);

    public void setPosition(Vector3 position) => m_go.LocalPosition = position;

    protected Node copyWidgets() => m_go.Clone(m_go.Parent);
}
