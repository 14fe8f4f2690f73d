using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>An operation on one piece of equipment, on a template made from <c>@Workbench</c>.</summary>
public abstract class WorkbenchDetail : SmithDetail, IEquipOperationDetail
{
    protected readonly Node m_target;
    protected readonly OperationSlot m_slot;
    protected readonly Label m_title;

    private readonly Label m_equipName;
    private readonly Node m_info;
    private readonly Node m_hint;
    private readonly EquipModel m_model = new(SHOW_EQUIP_TYPE.SET_FURNACE);

    protected WorkbenchDetail(BagUIData uiData, string nodeName, Func<Node, OperationSlot> createSlot) : base(uiData, nodeName)
    {
        m_target = m_go.Need("Target");
        m_slot = createSlot(m_target.Need("Slot"));
        m_title = m_go.Need<Label>("Titles/Default");
        m_equipName = m_go.Need<Label>("Titles/Name");
        m_info = m_go.Need("Info");
        m_hint = m_go.Need("Hint");
        bindSlot(m_slot, source => quickFillSlot(draggedItem(source)), onDoubleClick);
    }

    /// <summary>The hero's current item for the slot's uuid; null if the slot is empty or the item is gone.</summary>
    protected Item? piece => findItem(m_slot.uuid);

    public override void showImp(byte type)
    {
        base.showImp(type);
        resetData();
    }

    public override void hideImp()
    {
        base.hideImp();
        m_model.clear();
    }

    /// <summary>
    /// Puts a piece into the slot. One that the operation refuses empties it, or the next press would pay for the piece before.
    /// </summary>
    public abstract void quickFillSlot(Item? equipment);

    /// <summary>Empties the slot.</summary>
    protected virtual void resetData()
    {
        showPiece(null);
        m_model.clear();
    }

    protected virtual void onDoubleClick()
    {
        BagUIUtils.hideTip();
        resetData();
    }

    /// <param name="name">Replaces the title; null shows the title.</param>
    protected virtual void showPiece(Item? item, string? name = null)
    {
        m_slot.setData(item);
        m_info.Active = item != null;
        m_hint.Active = item == null;
        m_title.Node.Active = name == null;
        m_equipName.Text = name;
        m_equipName.Color = ItemUIUtils.getItemNameColor(item);
    }

    protected void setupEquipOnFurnace(Item item)
    {
        // A late answer can redraw a detail that the player has left.
        if (m_go.Active)
            m_model.show(m_uiData.m_altarUnit, item);
    }

    protected void playOnFurnace(UIParticle.Type effect)
    {
        if (m_uiData.m_altarUnit?.pgoControl?.getGameObject() is { } furnace)
            UIParticle.playParticle(furnace, effect);
    }
}
