using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>A tab that works on one block, which the player drags into its slot or double-taps in the list.</summary>
internal interface IMokuaiWorkbench
{
    void load(MokuaiItemData data);

    /// <summary>Empties the slot.</summary>
    void showDefault();

    /// <summary>Tells the tab that a block has changed; it need not be the tab's own.</summary>
    /// <param name="data">The block's new state, or null if it is gone.</param>
    void showResult(string uuid, MokuaiItemData? data);
}

/// <summary>A workbench's slot. A tap shows the block's tip, and a double tap empties it.</summary>
internal sealed class MokuaiSlot
{
    private readonly IMokuaiWorkbench m_workbench;
    private readonly Node m_go;
    private readonly Sprite m_icon;
    private readonly Label m_name;
    private readonly Node m_defaultTran;
    private readonly Node m_infoTran;

    /// <param name="panel">The tab. Its child "Info" is shown with a block and "Default" without.</param>
    public MokuaiSlot(Node panel, IMokuaiWorkbench workbench)
    {
        m_workbench = workbench;
        m_go = panel.Need("Target/Slot");
        m_icon = m_go.Need<Sprite>("Icon");
        m_name = m_go.Need<Label>("Name");
        m_defaultTran = panel.Need("Default");
        m_infoTran = panel.Need("Info");

        Node tipAnchor = panel.Need("Tips");
        Node container = panel.OnClick("Target/Container", () => onShowMokuaiTip(tipAnchor));
        Listener.Of(container).DoubleClicked = _ =>
        {
            BagUIUtils.hideTip();
            workbench.showDefault();
        };
        container.Need<VRKUIDragDropContainer>().onDragDropItem = (_, item) => workbench.load((MokuaiItemData)item.getData()!);
    }

    public MokuaiItemData? data { get; private set; }

    public bool holds(string uuid) => data?.getUUID() == uuid;

    /// <summary>Reloads the slot's block if it is the one that has changed.</summary>
    /// <param name="changed">The block's new state, or null if it is gone.</param>
    public void reloadIfHeld(string uuid, MokuaiItemData? changed)
    {
        if (!holds(uuid))
            return;
        if (changed == null)
            m_workbench.showDefault();
        else
            m_workbench.load(changed);
    }

    /// <summary>Null empties the slot.</summary>
    public void show(MokuaiItemData? block)
    {
        data = block;
        m_go.Active = m_infoTran.Active = block != null;
        m_defaultTran.Active = block == null;
        if (block == null)
            return;
        m_icon.showIcon(block.mokuai);
        m_name.showName(block.mokuai);
    }

    private void onShowMokuaiTip(Node anchor)
    {
        if (data != null)
            MokuaiUIUtils.showTip(data.mokuai, anchor);
    }
}
