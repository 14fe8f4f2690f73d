/*
 * Remembers by uuid which piece lies in a smith's slot, so that a detail can look up the hero's
 * current item again. The sealed classes differ in the drag type they pass on, and
 * ImproveAttrSlot, which the improve and purify details share, also can't be dragged.
 */
using Engine;

namespace game.ui.uidata.bag;

/// <summary>A slot that holds the piece that the smith works on. It never dims.</summary>
public abstract class OperationSlot : ItemSlot
{
    protected OperationSlot(int pos, Node go, DragDropItemDataType dragType) : base(pos, go) => setDragItemData(dragType);

    /// <summary>The uuid of the piece, or an empty string.</summary>
    public string uuid { get; private set; } = "";

    public bool isEmpty => uuid == "";

    /// <summary>
    /// Compares uuids, not objects, and is false for null and for an empty slot.
    /// </summary>
    public bool holds(Item? item) => !isEmpty && item?.getUuid() == uuid;

    public override void setData(Item? item)
    {
        uuid = item?.getUuid() ?? "";
        base.setData(item);
    }

    public override void highLight(bool onOff) => setBackgroundBrightness(1);
}

public sealed class IntensifyEquipSlot(int pos, Node go) : OperationSlot(pos, go, DragDropItemDataType.IntensifyEquipSlot);

public sealed class InheritEquipSlot(int pos, Node go) : OperationSlot(pos, go, DragDropItemDataType.InheritEquipSlot);

public sealed class ReAffixEquipSlot(int pos, Node go) : OperationSlot(pos, go, DragDropItemDataType.ReAffixEquipSlot);

public sealed class ReplaceEquipSlot(int pos, Node go) : OperationSlot(pos, go, DragDropItemDataType.ReplaceEquipSlot);

public sealed class ImproveAttrSlot : OperationSlot
{
    public ImproveAttrSlot(int pos, Node go) : base(pos, go, DragDropItemDataType.ImproveAttrSlot) => setDraggable(false);
}
