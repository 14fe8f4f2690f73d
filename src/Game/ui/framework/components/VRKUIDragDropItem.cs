using System.Numerics;
using Engine;
using Engine.Widgets;

/// <summary>
/// An icon that is dragged out of a slot, with the record that it stands for. What moves is always a copy, which is destroyed
/// when it's released.
/// </summary>
public sealed partial class VRKUIDragDropItem : DragItem
{
    private const int DRAGGING_DEPTH = 50;
    private const float HIGHLIGHT = 2;

    /// <summary>How it looks while it is dragged.</summary>
    [Stored] public bool highlightWhenDragging;
    [Stored] public string draggingSprite = "";
    [Stored] public float draggingAlpha = 1;
    [Stored] public float draggingScale = 1;

    public Action? onReadyForDraggingDel;
    public Action? onDragDropStartDel;

    /// <summary>Called with the world position at which the item was released.</summary>
    public Action<Vector3>? onDragDropEndDel;

    /// <summary>Called after the end of a drag that had no drop target.</summary>
    public Action? onDropOnEmpty;

    private object? m_data;
    private Sprite? m_sprite;
    private VRKUIDragDropContainer? m_lastContainer;

    public void setData(object? data) => m_data = data;
    public object? getData() => m_data;

    public Touch? getTouch() => Touch;

    /// <summary>For a screen that shows a preview of its own instead.</summary>
    public void showDragItem() => setSpriteEnabled(true);
    public void hideDragItem() => setSpriteEnabled(false);

    /// <summary>Takes over the running touch, as if the item had been pressed and dragged all along.</summary>
    public void readyForDragging()
    {
        if ((Touch ?? Touches.Current) is { } touch)
            TakeTouch(touch);
    }

    /// <summary>Makes this a copy of an item, including its callbacks.</summary>
    public void takeOver(VRKUIDragDropItem original)
    {
        m_data = original.m_data;
        onReadyForDraggingDel = original.onReadyForDraggingDel;
        onDragDropStartDel = original.onDragDropStartDel;
        onDragDropEndDel = original.onDragDropEndDel;
        onDropOnEmpty = original.onDropOnEmpty;
    }

    protected override void OnCreated()
    {
        m_sprite = Node.Get<Sprite>();
        ClonesOnDrag = true;
    }

    protected override void StartUp()
    {
        base.StartUp();
        IsInteractable = true;
    }

    protected override void OnCloned(DragItem original)
    {
        base.OnCloned(original);
        takeOver((VRKUIDragDropItem)original);
    }

    protected override void OnReady()
    {
        base.OnReady();
        onReadyForDraggingDel?.Invoke();
    }

    protected override void OnDragBegin()
    {
        base.OnDragBegin();
        showDragItem();
        var widgets = new List<Widget>();
        Node.GetAllBelow(widgets);
        foreach (var widget in widgets)
            widget.Depth += DRAGGING_DEPTH;
        if (m_sprite != null)
            applyDraggingLook(m_sprite);
        onDragDropStartDel?.Invoke();
    }

    protected override void OnDragMove(Vector2 delta)
    {
        base.OnDragMove(delta);
        var container = VRKUIDragDropContainer.of(Touch?.Current);
        if (m_lastContainer.IsAlive() && m_lastContainer != container)
            m_lastContainer.DragHoverItem(this, false);
        if (container == null)
            return;
        m_lastContainer = container;
        container.DragHoverItem(this, true);
    }

    protected override void OnReleased(Node? target)
    {
        onDragDropEndDel?.Invoke(Node.WorldPosition);
        if (target == null)
            onDropOnEmpty?.Invoke();
        else
            VRKUIDragDropContainer.of(target)?.DragDropItem(this);
        Node.Destroy();
    }

    protected override void OnCancelled()
    {
        if (m_lastContainer.IsAlive())
            m_lastContainer.DragHoverItem(this, false);
        onDragDropEndDel?.Invoke(Node.WorldPosition);
        Node.Destroy();
    }

    private void applyDraggingLook(Sprite sprite)
    {
        if (highlightWhenDragging)
            sprite.Color = UISpriteUtils.setBrightness(sprite.Color, HIGHLIGHT);
        if (draggingSprite.Length > 0)
            sprite.SpriteName = draggingSprite;
        if (draggingAlpha != 1)
            sprite.Alpha = draggingAlpha;
        if (draggingScale != 1)
            sprite.Size = new Vector2(MathF.Floor(sprite.Width * draggingScale), MathF.Floor(sprite.Height * draggingScale));
    }

    private void setSpriteEnabled(bool enabled) => m_sprite?.Enabled = enabled;
}
