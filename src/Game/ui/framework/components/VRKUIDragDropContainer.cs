using Engine;

/// <summary>A place where dragged items can be dropped. It takes those released on its node and on all below.</summary>
public sealed class VRKUIDragDropContainer : Component
{
    public delegate void DragDropDel(VRKUIDragDropContainer container, VRKUIDragDropItem item);
    public delegate void DragHover(VRKUIDragDropContainer container, VRKUIDragDropItem item, bool isHover);

    public DragDropDel? onDragDropItem;
    public DragHover? onDragHoverItem;

    private object? m_data;

    /// <summary>The one that a node belongs to.</summary>
    public static VRKUIDragDropContainer? of(Node? node) =>
        node?.GetAbove<VRKUIDragDropContainer>() is { Enabled: true } container ? container : null;

    public void setData(object? data) => m_data = data;
    public object? getData() => m_data;

    public void DragDropItem(VRKUIDragDropItem item) => onDragDropItem?.Invoke(this, item);
    public void DragHoverItem(VRKUIDragDropItem item, bool isHover) => onDragHoverItem?.Invoke(this, item, isHover);
}
