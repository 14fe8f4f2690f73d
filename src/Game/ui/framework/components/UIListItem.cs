using Engine;

namespace game.ui.common;

/// <summary>One row of a <see cref="UIList{TItem, TData}"/>: a screen derives from it to fill the row's widgets from a record.</summary>
public abstract class UIListItem<TData>
{
    private Node m_trans = null!;
    private TData? m_data;

    public void initialize(Node trans)
    {
        onInitialize(trans);
        m_trans = trans;
    }

    public void setData(TData? data)
    {
        onSetData(data);
        m_data = data;
    }

    public TData? getData() => m_data;

    public void setActive(bool active) => getTransform().Active = active;

    public void reset() => onReset();

    /// <summary>Finds the row's widgets; <see cref="getTransform"/> doesn't have the node yet.</summary>
    protected virtual void onInitialize(Node trans) { }

    /// <summary>Shows a record; <see cref="getData"/> still returns the one before.</summary>
    protected virtual void onSetData(TData? data) { }

    public virtual Node getTransform() => m_trans;

    /// <summary>The row is about to be used again for another record.</summary>
    protected virtual void onReset() { }
}
