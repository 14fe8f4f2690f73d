using Engine;

namespace game.ui.uidata.bag;

/// <summary>A character tab of the bag screen.</summary>
public interface IUITab
{
    /// <summary>Called before <see cref="open"/>.</summary>
    void setUnit(BattleUnit unit);

    void open();

    /// <summary>Called every second frame while the tab is open; must not allocate.</summary>
    void update();

    void close();

    /// <summary>Drops what the tab remembers from the last time that the screen was shown.</summary>
    void reset();

    bool isActive();
}

/// <summary>A tab that is shown by activating its node.</summary>
public abstract class UITabBase : IUITab
{
    protected readonly Node m_go;

    /// <summary>Null while the tab is closed.</summary>
    protected BattleUnit? m_unit;

    protected UITabBase(Node go)
    {
        m_go = go;
        go.Active = false;
    }

    public void setUnit(BattleUnit unit) => m_unit = unit;

    public void open()
    {
        m_go.Active = true;
        openImp();
    }

    public virtual void update() { }

    public void close()
    {
        closeImp();
        m_unit = null;
        m_go.Active = false;
    }

    public void reset() => resetImp();

    public bool isActive() => m_go.Active;

    protected virtual void openImp() { }

    protected virtual void closeImp() { }

    protected virtual void resetImp() { }
}
