using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// One cell of a grid. It shows a record and reports touches and drops; its owner decides what they mean. The node needs
/// the sprites "icon" and "bg". Slots made from <c>@DragSlot</c> can also be dragged and dropped on.
/// </summary>
public abstract class UISlot<T> : IUISlot where T : class
{
    private const float DIMMED = 0.67f;

    protected readonly int m_pos;
    protected readonly Node m_go;
    protected readonly Sprite m_icon;
    protected readonly Sprite m_bg;
    protected readonly Node? m_lock_go;
    protected readonly VRKUIDragDropItem? m_dragItem;
    protected T? m_data;

    private readonly UISlotType m_type;
    private readonly Sprite? m_lit;
    private readonly Color m_iconColor;
    private readonly Color m_bgColor;
    private readonly VRKUIDragDropContainer? m_dropContainer;
    private readonly VRKUIDragDropItem2? m_dragDispacther;
    private bool m_draggable = true;

    protected UISlot(int pos, Node go, UISlotType type)
    {
        m_pos = pos;
        m_go = go;
        m_type = type;
        m_icon = go.Need<Sprite>("icon");
        m_bg = go.Need<Sprite>("bg");
        m_iconColor = m_icon.Color;
        m_bgColor = m_bg.Color;
        m_lock_go = go.Find("lock");
        m_lit = go.Find<Sprite>("lit");
        m_dropContainer = go.Get<VRKUIDragDropContainer>();
        m_dragDispacther = go.Get<VRKUIDragDropItem2>();
        m_dragItem = m_dragDispacther?.dragDropItem;
        m_dragDispacther?.onBeforeClone = prepareDrag;
        setContainerData(pos);
        setDispactherEnable(false);
    }

    public Action<Node, bool>? onPress { set => Listener.Of(m_go).Pressed = value; }
    public Action<Node>? onClick { set => Listener.Of(m_go).Clicked = value; }
    public Action<Node>? onDoubleClick { set => Listener.Of(m_go).DoubleClicked = value; }
    public VRKUIDragDropContainer.DragDropDel? onDropItem { set => m_dropContainer?.onDragDropItem = value; }
    public VRKUIDragDropContainer.DragHover? onHoverItem { set => m_dropContainer?.onDragHoverItem = value; }
    public Action? onDragStart { set => m_dragItem?.onDragDropStartDel = value; }
    public Action<Vector3>? onDragEnd { set => m_dragItem?.onDragDropEndDel = value; }
    public Action? onDropOnEmpty { set => m_dragItem?.onDropOnEmpty = value; }

    /// <summary>Sets <see cref="onPress"/> to a handler that ignores the release.</summary>
    public void whenPressed(Action handler) => onPress = (_, isDown) =>
    {
        if (isDown)
            handler();
    };

    /// <summary>Sets <see cref="onDropItem"/> to a handler that gets the payload; drags without one are ignored.</summary>
    public virtual void whenDroppedOn(Action<DragDropItemData> handler) => onDropItem = (_, dragged) =>
    {
        if (DragDropItemData.of(dragged) is { } source)
            handler(source);
    };

    /// <summary>Sets <see cref="onHoverItem"/> so that the slot lights up while another slot is dragged over it.</summary>
    public void lightUpOnHover() => onHoverItem = (_, dragged, isHover) =>
    {
        if (DragDropItemData.of(dragged)?.slot != this)
            highLight(isHover);
    };

    public T? getData() => m_data;
    public int getPos() => m_pos;
    public Node getGo() => m_go;
    public Sprite getIcon() => m_icon;
    public Vector3 getPosition() => m_go.WorldPosition;
    public UISlotType getSlotType() => m_type;
    public bool isDragStart() => m_dragDispacther?.isDragStart == true;
    public bool activeSelf() => m_go.Active;

    public virtual void setActive(bool active) => m_go.Active = active;

    /// <param name="data">Null for an empty slot, which can be dropped on but not dragged.</param>
    public virtual void setData(T? data)
    {
        showData(data);
        highLight(false);
        setDispactherEnable(data != null);
    }

    public virtual void highLight(bool onOff)
    {
        var ratio = onOff ? 1 : DIMMED;
        if (m_data != null)
            m_icon.Color = UISpriteUtils.setBrightness(m_iconColor, ratio);
        setBackgroundBrightness(ratio);
    }

    /// <summary>Takes effect at the next <see cref="setData"/>.</summary>
    public void setDraggable(bool draggable) => m_draggable = draggable;

    public void setDispactherEnable(bool enable) => m_dragDispacther?.Enabled = enable && m_draggable;

    public void setContainerData(object? data) => m_dropContainer?.setData(data);

    public void setContainerAcitve(bool active) => m_dropContainer?.Enabled = active;

    /// <summary>Makes the slot ignore taps and drags.</summary>
    public void setInvalid()
    {
        onClick = null;
        onDoubleClick = null;
        setDraggable(false);
    }

    /// <summary>Gives the slot's drags a payload; call it in the constructor.</summary>
    protected void setDragItemData(DragDropItemDataType type) => m_dragItem?.setData(new DragDropItemData(m_pos, type, this));

    protected void setDragItemDelayTime(int seconds) => m_dragDispacther?.setDelayTime(seconds);

    /// <summary>Full brightness also shows the optional outline "lit", because the dark backgrounds hardly change.</summary>
    protected void setBackgroundBrightness(float ratio)
    {
        m_bg.Color = UISpriteUtils.setBrightness(m_bgColor, ratio);
        m_lit?.Enabled = ratio >= 1;
    }

    /// <summary>Shows a record, and leaves the highlight and the dragging as they are.</summary>
    protected void showData(T? data)
    {
        m_data = data;
        setAppearance(data);
    }

    protected virtual void setAppearance(T? data) => setIcon(getIconName());

    protected abstract string? getIconName();

    /// <summary>Picks the icon's atlas; called whenever an icon is shown.</summary>
    protected virtual void setIconImp() { }

    protected void setIcon(string? spriteName)
    {
        m_icon.Enabled = !string.IsNullOrEmpty(spriteName);
        if (!m_icon.Enabled)
            return;
        m_icon.SpriteName = spriteName!;
        setIconImp();
    }

    /// <summary>Keeps the current atlas for null and for <see cref="UIATLAS_TYPE.UIAT_COUNT"/>.</summary>
    protected void setIconAtlas(byte? atlasType)
    {
        if (atlasType < (byte)UIATLAS_TYPE.UIAT_COUNT)
            m_icon.Atlas = UIRootManager.getInstance().atlasManager?.getAtlas((UIATLAS_TYPE)atlasType);
    }

    private void prepareDrag()
    {
        if (m_data is Item item && m_dragItem?.getData() is DragDropItemData payload)
            m_dragItem.setData(payload.choose(item));
        if (m_dragItem?.Node.Get<Sprite>() is { } picture)
            (picture.Atlas, picture.SpriteName) = (m_icon.Atlas, m_icon.SpriteName);
    }
}
