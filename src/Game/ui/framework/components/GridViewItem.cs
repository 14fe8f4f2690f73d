using Engine;

namespace game.ui.common;

/// <summary>One cell of a <see cref="GridView{TItem, TData}"/>.</summary>
public interface GridViewItem<in TData>
{
    void initialize(Node trans);

    /// <summary>Shows a record, or that there is none for this cell.</summary>
    void setData(TData? data);
}
