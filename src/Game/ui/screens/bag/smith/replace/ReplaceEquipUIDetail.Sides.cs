/*
 * Fills, swaps and clears the two sides of the replace panel. The cost side depends on the target:
 * its piece is checked against the target and its entries are converted for it, so the target is
 * always set up first and clearing it clears the cost too. After a piece is accepted,
 * onSelectionChanged refreshes the chances and the price.
 */
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

// Validates pieces and puts them on the target side and the cost side.
public sealed partial class ReplaceEquipUIDetail
{
    public void quickFillReplaceEquipSlot(Item item)
    {
        if (m_targetEquip.slot.isEmpty)
            setupTargetEquip(item);
        else
            setupCostEquip(item);
    }

    private void onDragDropSlot(ReplaceSide side, DragDropItemData source)
    {
        if (source.type == DragDropItemDataType.ReplaceEquipSlot)
        {
            if (source.slot != side.slot)
                exchangeReplaceEquipSlot();
            return;
        }
        var item = draggedItem(source);
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Replace))
            return;
        if (side == m_costEquip)
        {
            setupCostEquip(item);
            return;
        }
        // The piece is moving over from the cost side, which is emptied first so that it isn't on
        // both.
        if (m_costEquip.slot.holds(item))
            onResetCostEquip();
        setupTargetEquip(item);
        // Checks the cost piece again and redraws its entries, whose values depend on the target's
        // level and on whether it is two-handed.
        setupCostEquip(cost);
    }

    private void exchangeReplaceEquipSlot()
    {
        // Both pieces are held in locals because the reset below empties both slots. A target of
        // SUIT quality can't become the cost, so swapping it leaves the cost side empty.
        if (target is not { } oldTarget || cost is not { } oldCost)
            return;
        onResetTargetEquip();
        setupTargetEquip(oldCost);
        setupCostEquip(oldTarget);
    }

    private void setupTargetEquip(Item? item)
    {
        if (item == null || !checkItem(item))
            return;
        // Skills pass only between pieces of the same equip type, so a cost piece of another type
        // has to go.
        if (isSkillMode && cost is { } material && ReplaceSide.getEquipType(material) != ReplaceSide.getEquipType(item))
            onResetCostEquip();
        var isAccepted = m_targetEquip.setData(item, m_currType);
        if (!isAccepted)
            return;
        m_costEquip.setDefaultActive(true);
        onSelectionChanged();
    }

    private void setupCostEquip(Item? item)
    {
        if (item == null)
            return;
        if (target is not { } piece)
            Toast.middle(ReplaceEquipUIDetail_PutReplaceEquip);
        else if (checkCostEquip(item, piece))
        {
            m_costEquip.setData(item, m_currType, piece);
            // setData lists the entries without chances; this adds them for the entry chosen on
            // the target.
            onSelectionChanged();
        }
    }

    private bool checkItem(Item item)
    {
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Replace))
            return false;
        var slot = (EQUIP_SLOT_TYPE)item.getGenerateInfo().slot1[0];
        var isWeapon = slot is EQUIP_SLOT_TYPE.EST_MAIN_WEAPON or EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON;
        if (isSkillMode && !isWeapon)
            return Toast.refuse(ReplaceEquipUIDetail_PutWeaponTypeMaterial, ToastLocation.Mid);
        return true;
    }

    private bool checkCostEquip(Item item, Item piece)
    {
        if (m_targetEquip.slot.holds(item))
            return Toast.refuse(ReplaceEquipUIDetail_PutOtherEquip, ToastLocation.Mid);
        if (!checkItem(item))
            return false;
        if (item.getQuality() >= (byte)ITEM_QUALITY_TYPE.SUIT)
            return refuse(ReplaceEquipUIDetail_CanNotHighQualityWashingMaterial);
        if (!isSkillMode)
            return true;
        if (ReplaceSide.getEquipType(item) != ReplaceSide.getEquipType(piece))
            return Toast.refuse(ReplaceEquipUIDetail_PutWeaponTypeSameMaterial, ToastLocation.Mid);
        var known = piece.body.equip.skillList.Select(static skill => skill.skillID);
        // Refused only if the target knows every skill. For a target with skills 1 and 2, a piece
        // with 2 is refused and one with 2 and 3 passes. An empty list is refused too.
        if (item.body.equip.skillList.TrueForAll(skill => known.Contains(skill.skillID)))
            return Toast.refuse(ReplaceEquipUIDetail_NoReplaceNewSkill, ToastLocation.Mid);
        return true;
    }

    private void onResetTargetEquip()
    {
        // The target goes first, so that onResetCostEquip finds it empty and shows no hint.
        m_targetEquip.resetData();
        onResetCostEquip();
        updateCostCoin();
    }

    private void onResetCostEquip()
    {
        m_costEquip.resetData(showHint: !m_targetEquip.slot.isEmpty);
        BagUIUtils.hideTip();
    }
}
