using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mokuai;

/// <summary>One cell of the block list.</summary>
internal sealed class MokuaiItem
{
    public enum MODE
    {
        NORMAL,

        /// <summary>Ticking blocks to decompose.</summary>
        FENJIE,

        /// <summary>Dragging blocks onto the board.</summary>
        EQUIP,
        UNLOCK,

        /// <summary>Ticking the materials of an unlock.</summary>
        MULTI,
    }

    /// <summary>Receives the touches on cells that show a block.</summary>
    public interface IListener
    {
        void onClick(MokuaiItemData data);

        void onDoubleClick(MokuaiItemData data);

        void onMultiSelected(MokuaiItemData data);

        void onDrag(MokuaiItemData data, bool isDragging);
    }

    private readonly Node m_go;
    private readonly Label m_name;
    private readonly Label m_level;
    private readonly Sprite m_icon;
    private readonly Node m_multiCheck;
    private readonly Node m_singleCheck;
    private readonly Node m_selectedBG;
    private readonly Node m_equipedLabel;
    private readonly Node m_lock_go;
    private readonly VRKUIDragDropItem m_dragDropItem;
    private MokuaiItemData? m_data;

    public MokuaiItem(Node go, IListener listener)
    {
        m_go = go;
        m_name = go.Need<Label>("Label/Name");
        m_level = go.Need<Label>("Label/Level");
        m_icon = go.Need<Sprite>("Icon");
        m_singleCheck = go.Need("Selected");
        m_selectedBG = go.Need("SelectedBG");
        m_equipedLabel = go.Need("Equipped");
        m_lock_go = go.Need("lock");
        m_multiCheck = go.OnClick("FJSelect", () => report(listener.onMultiSelected));
        go.OnClick("Icon", () => report(listener.onClick));
        Listener.Of(m_icon.Node).DoubleClicked = _ => report(listener.onDoubleClick);

        m_dragDropItem = go.Need<VRKUIDragDropItem>("Icon");
        m_dragDropItem.onDragDropStartDel = () => report(data => listener.onDrag(data, isDragging: true));
        m_dragDropItem.onDragDropEndDel = _ => report(data => listener.onDrag(data, isDragging: false));
    }

    /// <summary>Null hides the cell.</summary>
    public void setData(MokuaiItemData? data, MODE mode, MokuaiSelection selection)
    {
        m_data = data;
        m_go.Active = data != null;
        if (data == null)
            return;
        m_name.showName(data.mokuai);
        m_level.showLevel(data.mokuai);
        m_icon.showIcon(data.mokuai);
        m_equipedLabel.Active = data.equiped;
        m_lock_go.Active = data.mokuai.isLock;

        bool isTicking = mode is MODE.FENJIE or MODE.MULTI;
        m_multiCheck.Active = isTicking && !data.equiped;
        m_singleCheck.Active = isTicking && selection.contains(data);
        m_dragDropItem.Enabled = !isTicking && !(mode == MODE.EQUIP && data.equiped);
        m_dragDropItem.setData(data);
    }

    /// <summary>Shows the highlight if the cell holds this block, and hides it otherwise.</summary>
    public void setSelected(string? uuid) => m_selectedBG.Active = uuid != null && m_data?.getUUID() == uuid;

    private void report(Action<MokuaiItemData> handler)
    {
        if (m_data != null)
            handler(m_data);
    }
}
