using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>What is worn in one equipment slot; its position is the slot type.</summary>
public sealed class EquipSlot : ItemSlot
{
    private const float BACKGROUND_DIMMED = 0.5f;

    private readonly Sprite m_default;
    private readonly Sprite m_invalid;
    private readonly Node m_isSelected_Go;
    private readonly Node? m_uiParticle_go;

    public EquipSlot(int pos, Node go) : base(pos, go, UISlotType.EquipSlot)
    {
        m_default = go.Need<Sprite>("default");
        m_invalid = go.Need<Sprite>("invalid");
        m_isSelected_Go = go.Need("isSelected");
        m_uiParticle_go = go.Find("Effects");
        setDragItemData(DragDropItemDataType.EquipSlot);
    }

    public EQUIP_SLOT_TYPE getEquipSlotType() => (EQUIP_SLOT_TYPE)m_pos;

    /// <summary>Keeps the highlight as it is.</summary>
    public override void setData(Item? item)
    {
        showData(item);
        setDispactherEnable(item != null);
    }

    /// <summary>Shows what the unit wears here, marked when its wear condition fails.</summary>
    public void showWornBy(BattleUnit unit)
    {
        setData(unit.equip.getEquip(getEquipSlotType()));
        setValidActive(m_data != null && !unit.equip.isSlotValid(getEquipSlotType()));
    }

    public override void highLight(bool onOff) => setBackgroundBrightness(onOff ? 1 : BACKGROUND_DIMMED);

    /// <summary>Marks the slot as one that the selected item fits.</summary>
    public void setEffectActive(bool active) => m_uiParticle_go?.Active = active;

    public void setValidActive(bool isInvalid) => m_invalid.Enabled = isInvalid;

    protected override void setAppearance(Item? item)
    {
        base.setAppearance(item);
        m_default.Enabled = item == null;
        m_isSelected_Go.Active = item?.isSelected == true;
    }
}
