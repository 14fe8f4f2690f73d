/*
 * Adds quality, lock and other marks to an item slot and registers it for dragging as an amulet
 * slot.
 */
using Engine;

namespace game.ui.uidata.bag;

/// <summary>A cell for an amulet or a chip.</summary>
public sealed class AmuletItemSlot : ItemSlot
{
    private readonly Node m_quality_go;
    private readonly Node[] m_otherMarks;

    public AmuletItemSlot(int pos, Node go) : base(pos, go)
    {
        m_quality_go = go.Need("quality");
        m_otherMarks = [go.Need("bind"), go.Need("enhance"), go.Need("rim")];
        setDragItemData(DragDropItemDataType.AmuletSlot);
    }

    /// <summary>Shows the item at full brightness and without marks.</summary>
    public void showPlain(Item? item)
    {
        setData(item);
        highLight(item != null);
        hideUI();
    }

    public void setQuality(bool isOn) => m_quality_go.Active = isOn;

    /// <summary>
    /// Does nothing in a cell without a lock node.
    /// </summary>
    public void setLock(bool isOn) => m_lock_go?.Active = isOn;

    public void hideUI()
    {
        setQuality(false);
        setLock(false);
        foreach (var mark in m_otherMarks)
            mark.Active = false;
    }
}
