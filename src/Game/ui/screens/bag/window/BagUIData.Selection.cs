using Engine;
using game.ui.common;
using static ProtoC.ITEM_TYPE;

namespace game.ui.uidata.bag;

// Selecting slots, tips, and what a double tap does with an item.
public sealed partial class BagUIData
{
    /// <summary>The targets that a tap would send the selected skill or item to.</summary>
    private readonly List<IUISlot> m_highLightSlots = [];
    private IUISlot? m_selectedSlot;
    private DiscardBin m_bin;
    private Node m_tipsAnchor;

    private NormalBagUIDetail normalDetail => (NormalBagUIDetail)m_bagUIDetails[(int)DetailType.Normal];

    /// <summary>Selects a slot, or sends the selected skill or item to it if it is a lit target.</summary>
    /// <returns>Whether a request went out.</returns>
    public bool selectSlot(IUISlot slot)
    {
        if (slot is BagItemSlot bagSlot)
            normalDetail.setEquipSlotEffectsEnable(bagSlot.getData());
        if (slot != m_selectedSlot)
        {
            // The chosen bag stays marked while its items are tapped.
            if (m_selectedSlot is not BagSlot || slot is BagSlot)
                m_selectedSlot?.highLight(false);
            if (m_highLightSlots.Contains(slot))
            {
                var wasSent = normalDetail.trySendToTarget(m_selectedSlot, slot);
                if (wasSent)
                    return true;
            }
            updateHighlightSlot(slot);
            m_selectedSlot = slot;
        }
        slot.highLight(true);
        return false;
    }

    public void clearPendingOperation()
    {
        foreach (var slot in m_highLightSlots)
            slot.highLight(false);
        m_highLightSlots.Clear();
    }

    /// <summary>Hides the tip when there is no item.</summary>
    public void showTip(Item? item, string tipDesc)
    {
        switch ((ITEM_TYPE?)item?.type)
        {
            case null:
                hideAllTips();
                break;
            case IT_CURSEBOTTLE:
                showTip(Tip.CurseBottle, item, tipDesc);
                break;
            case IT_OPTGIFT:
                showTip(Tip.ItemUse, item, tipDesc);
                break;
            case IT_MAGICBOTTLE:
                showTip(Tip.MagicBottle, item, tipDesc);
                break;
            case IT_EQUIP:
                showTip(Tip.Equip, item, tipDesc);
                break;
            default:
                showTip(Tip.Item, item!.getInfo(), "");
                break;
        }
    }

    public void showTip(Tip type, object? data, string tipDesc) =>
        BagUIUtils.showTip(type, data, m_tipsAnchor.WorldPosition, m_hero, tipDesc);

    public void showAttributeTips(BATTLE_ATTRIBUTE_TYPE attributeType) => showTip(Tip.Attribute, attributeType, "");

    public void hideAllTips() => BagUIUtils.hideTip();

    /// <summary>Returns the line of an equipment tip that says what can be done with the piece.</summary>
    public string getTipDesc(DetailType detailType) => (detailType switch
    {
        DetailType.Normal => BattleUIUtils.isFiend(m_hero) ? TipsStringTable.Tip_Fiend : TipsStringTable.Tip_Wear,
        DetailType.SoulAltar => TipsStringTable.Tip_SoulBind,
        DetailType.EquipReplaceAttr or DetailType.EquipReplaceSkill => TipsStringTable.Tip_Replace,
        DetailType.RecoveryShop => TipsStringTable.Tip_Recover,
        _ => null,
    })?.getText() ?? "";

    /// <summary>Wears the piece in the first free slot that fits, or else in the first that fits.</summary>
    public void autoWearEquip(Item item)
    {
        if (m_hero is not { } hero || BattleUIUtils.isFiend(hero)
            || hero.equip.getEquipSlotTypeList(item) is not [var first, ..] slots)
            return;
        ItemGestures.wear(hero, item, () => slots.FirstOrDefault(isChosen, first));

        bool isChosen(EQUIP_SLOT_TYPE slot) => hero.equip.getEquip(slot) is not { } worn
            || (slot == EQUIP_SLOT_TYPE.EST_MAIN_WEAPON && ItemReader.getInstance().isTwoHandWeapon(worn));
    }

    private void initializeSelection()
    {
        m_tipsAnchor = Node.Need(FRAME + "Tips/Tips");
        m_bin = new DiscardBin(Node.Need(FRAME + "Bin"), new DivideTips(Node.Need(FRAME + "Tips/DivideTips")));
        m_bagItem.onItemGone = slot =>
        {
            if (slot != m_selectedSlot)
                return;
            hideAllTips();
            clearPendingOperation();
            normalDetail.hideAllEquipSlotEffects();
        };
        m_bagItem.onDoubleClickItemSlot = () => normalDetail.hideAllEquipSlotEffects();
        m_bagItem.onItemDragEnd = _ =>
        {
            setTutorialDirty();
            normalDetail.hideAllEquipSlotEffects();
        };
        m_bagItem.onClickBagSlot = () =>
        {
            // The tutorial may have been waiting for this bag.
            setTutorialDirty();
            normalDetail.hideAllEquipSlotEffects();
            handleCheckWeaponGuideFlag();
        };
    }

    private void updateHighlightSlot(IUISlot selected)
    {
        clearPendingOperation();
        if (m_currDetailType == DetailType.Normal)
            normalDetail.collectHighlightSlots(selected, m_highLightSlots);
        foreach (var slot in m_highLightSlots)
            slot.highLight(true);
    }

    private void useItem(BattleUnit hero, Item item)
    {
        switch ((ITEM_TYPE)item.type)
        {
            case IT_BAG when hero.asHero().bag.getEmptyBagSlotIndex() >= 0:
                ItemGestures.equipBag(hero, item, hero.asHero().bag.getEmptyBagSlotIndex);
                break;
            case IT_BAG:
                Toast.low(CommonStringTable.ErrorFullBagSlots);
                return;
            case IT_EQUIP:
                autoWearEquip(item);
                break;
            case IT_SKILL or IT_FASHION or IT_TREASUREMAP or IT_GIFT or IT_MAGICBOTTLE
                or IT_RENAMECARD or IT_AFFIXSTONE or IT_CURSEBOTTLE or IT_NETHERSTONE:
                ItemGestures.use(item);
                break;
            default:
                return;
        }

        // The taps have shown the tip of an item that now leaves its slot.
        hideAllTips();
    }

    private void onDoubleClickItem(BagItemSlot slot)
    {
        if (slot.getData() is not { } item || m_hero is not { } hero)
            return;
        switch (m_currDetailType)
        {
            case DetailType.Normal:
                useItem(hero, item);
                break;
            case DetailType.SoulAltar:
                getDetail<SoulAltarBagUIDetail>().setupSoulBindSlot(item);
                break;
            case DetailType.WareHouse:
                WareHouseBagUIDetail.store(hero, item);
                break;
            case DetailType.RecoveryShop:
                todoRecoveryItem(item, slot);
                break;
            default:
                offerToOperation(item);
                break;
        }
    }

    private void onDoubleClickWorn(EquipSlot slot)
    {
        if (slot.getData() is not { } item || m_hero is not { } hero)
            return;
        switch (m_currDetailType)
        {
            case DetailType.WareHouse:
                getDetail<WareHouseBagUIDetail>().storeWorn(hero, item);
                hideAllTips();
                break;
            case DetailType.RecoveryShop:
                getDetail<RecoveryShopUIDetail>().autoTakeOffEquip(item);
                hideAllTips();
                slot.setData(item);
                break;
            case not (DetailType.PurifyEquip or DetailType.ReCurse):
                offerToOperation(item);
                break;
        }
    }

    private void todoRecoveryItem(Item item, BagItemSlot slot)
    {
        getDetail<RecoveryShopUIDetail>().shiftSourceItem(item);
        hideAllTips();
        slot.setData(item);
    }

    /// <summary>Puts a piece into the slot of the current equipment operation, if the detail is one.</summary>
    private void offerToOperation(Item item)
    {
        if (currentDetail is ReplaceEquipUIDetail replace)
        {
            replace.quickFillReplaceEquipSlot(item);
            hideAllTips();
        }
        else if (currentDetail is IEquipOperationDetail operation)
        {
            if (item.isType(IT_EQUIP))
                operation.quickFillSlot(item);
            else
                Toast.low(BagStringTable.BagUIData_SelectEquipMentOnly);
        }
    }
}
