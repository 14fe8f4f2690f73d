using brav.vrk.item;
using static ProtoC.EQUIP_SLOT_TYPE;

public static partial class ProtoC
{
    // The rules for putting equipment on and taking it off.
    public partial class EquipControl
    {
        private const int NO_SECOND_SLOT = -1;

        private static readonly List<EQUIP_SLOT_TYPE> g_takeOffSlots = [];

        public enum WearErrorCode
        {
            OK,
            ErrorNotEquip,
            ErrorSlot,
            ErrorNoItem,
            ErrorCondition,
            ErrorBagFull,
            ErrorDeleteItem,
            ErrorInToBag,
            ErrorSkillCoolDown,
            ErrorInToWareHouse,
            ErrorWareHouseFull,
            ErrorEmptyMainWeapon,
            ErrorCurse,
        }

        private BagControl bag => getOwner().asHero().bag;

        /// <summary>Whether the item is equipment that fits the slot.</summary>
        public static bool fitsSlot(EQUIP_SLOT_TYPE slot, Item? item) =>
            item?.isType(ITEM_TYPE.IT_EQUIP) == true && item.getGenerateInfo().slot1.Contains((int)slot);

        public bool checkVaildSlot(EQUIP_SLOT_TYPE slot, Item? item) => fitsSlot(slot, item);

        /// <summary>Returns the slots that an item fits, or null when it isn't equipment.</summary>
        public List<EQUIP_SLOT_TYPE>? getEquipSlotTypeList(Item? item) => item?.isType(ITEM_TYPE.IT_EQUIP) == true
            ? [.. Enum.GetValues<EQUIP_SLOT_TYPE>().Where(slot => fitsSlot(slot, item))]
            : null;

        /// <summary>The rule for the off hand. A weapon moves to the main hand while that is empty.</summary>
        public bool checkEquipSlot(ref EQUIP_SLOT_TYPE slot, Item item)
        {
            if (slot != EST_ASSISTANT_WEAPON)
                return true;
            if (getEquip(EST_MAIN_WEAPON) is { } mainWeapon)
                return !ItemReader.getInstance().isTwoHandWeapon(mainWeapon);
            if (!fitsSlot(EST_MAIN_WEAPON, item))
                return getEquipType(item) == EQUIP_TYPE.ET_SHIELD;

            slot = EST_MAIN_WEAPON;
            return true;
        }

        /// <summary>Returns the slots whose item also occupies this slot.</summary>
        public IEnumerable<EQUIP_SLOT_TYPE> checkOtherSlot(EQUIP_SLOT_TYPE slot)
        {
            foreach (Item worn in items)
                if (worn.getGenerateInfo().slot2 == (int)slot)
                    yield return (EQUIP_SLOT_TYPE)worn.pos;
        }

        /// <param name="slot">May change from the off hand to the main hand.</param>
        /// <param name="takeOffSlots">Refilled with the slots that wearing the item empties.</param>
        /// <param name="bagIndex">The bag for what comes off, when the item comes from outside the bags.</param>
        public WearErrorCode checkWearEquip(ref EQUIP_SLOT_TYPE slot, List<EQUIP_SLOT_TYPE> takeOffSlots, Item? item, int bagIndex)
        {
            takeOffSlots.Clear();
            if (item == null)
                return WearErrorCode.ErrorNoItem;
            if (!item.isType(ITEM_TYPE.IT_EQUIP))
                return WearErrorCode.ErrorNotEquip;
            if (!fitsSlot(slot, item))
                return WearErrorCode.ErrorSlot;
            if (!checkEquipSlot(ref slot, item))
                return WearErrorCode.ErrorEmptyMainWeapon;
            if (item.body.equip.curseType == (byte)EQUIP_CURSE_TYPE.ECT_CURSE)
                return WearErrorCode.ErrorCurse;

            int secondSlot = item.getGenerateInfo().slot2;
            if (secondSlot == (int)slot)
                return WearErrorCode.ErrorSlot;

            takeOffSlots.Add(slot);
            if (secondSlot != NO_SECOND_SLOT)
                takeOffSlots.Add((EQUIP_SLOT_TYPE)secondSlot);
            foreach (EQUIP_SLOT_TYPE other in checkOtherSlot(slot))
                if (!takeOffSlots.Contains(other))
                    takeOffSlots.Add(other);

            if (!hasRoomToWear(item, takeOffSlots, bagIndex))
                return WearErrorCode.ErrorBagFull;
            return takeOffSlots.TrueForAll(checkEquipSkillCoolDown) ? WearErrorCode.OK : WearErrorCode.ErrorSkillCoolDown;
        }

        /// <summary>Wears an item from the bags; what it displaces goes into the bags.</summary>
        public WearErrorCode wearEquip(EQUIP_SLOT_TYPE slot, Item? item, int bagIndex)
        {
            WearErrorCode code = checkWearEquip(ref slot, g_takeOffSlots, item, bagIndex);
            if (code == WearErrorCode.OK)
                code = takeOffMultiEquipsToBag(g_takeOffSlots, item!);
            if (code != WearErrorCode.OK)
                return code;

            setItem(slot, item);
            if (slot is EST_MAIN_WEAPON or EST_ASSISTANT_WEAPON)
                checkWeaponType();
            return WearErrorCode.OK;
        }

        /// <summary>Removes the new item from its bag and moves the slots' items into the bags: all of it, or nothing.</summary>
        public WearErrorCode takeOffMultiEquipsToBag(List<EQUIP_SLOT_TYPE> slots, Item newItem)
        {
            if (bag.isFull(getTakeOffCount(slots) - 1) || slots.Exists(slot => getEquip(slot)?.getInfo().carryCount == 0))
                return WearErrorCode.ErrorInToBag;
            if (!bag.deleteItem(newItem.bagIndex, newItem.pos))
                return WearErrorCode.ErrorDeleteItem;

            foreach (EQUIP_SLOT_TYPE slot in slots)
            {
                if (getEquip(slot) is not { } worn)
                    continue;
                bag.putItemIntoBagEx(worn, BagControl.ANY_BAG);
                deleteItem(slot);
            }
            return WearErrorCode.OK;
        }

        public int getTakeOffCount(List<EQUIP_SLOT_TYPE> slots) => slots.Count(slot => getEquip(slot) != null);

        public WearErrorCode checkTakeOffEquip(EQUIP_SLOT_TYPE slot)
        {
            if (slot < EST_COUNT && !checkEquipSkillCoolDown(slot))
                return WearErrorCode.ErrorSkillCoolDown;
            return getEquip(slot) == null ? WearErrorCode.ErrorNoItem : WearErrorCode.OK;
        }

        public WearErrorCode takeOffEquipToBag(EQUIP_SLOT_TYPE slot)
        {
            WearErrorCode code = checkTakeOffEquip(slot);
            if (code != WearErrorCode.OK)
                return code;
            if (bag.isFull(1))
                return WearErrorCode.ErrorBagFull;

            BagControl.BagErrorCode placed = bag.putItemIntoBagEx(getEquip(slot)!, BagControl.ANY_BAG);
            return placed == BagControl.BagErrorCode.OK ? takeOffEquip(slot) : WearErrorCode.ErrorInToBag;
        }

        /// <summary>Empties the slot without any check.</summary>
        public WearErrorCode takeOffEquip(EQUIP_SLOT_TYPE slot)
        {
            deleteItem(slot);
            return WearErrorCode.OK;
        }

        /// <summary>Whether all skills on the bar that come from this slot are ready, so that its item may come off.</summary>
        public bool checkEquipSkillCoolDown(EQUIP_SLOT_TYPE slot)
        {
            foreach (SkillSlot skill in getOwner().skill.slots)
                if (skill.equipSlotIndex == (byte)slot && skill is not { locked: false, level: not 0, cooldown: < 1 })
                    return false;
            return true;
        }

        public bool checkExchangeEquipSlotsEnable(EQUIP_SLOT_TYPE source, EQUIP_SLOT_TYPE target) =>
            source != target
            && fitsSlot(target, getEquip(source))
            && (getEquip(target) == null || fitsSlot(source, getEquip(target)));

        public bool exchangeEquip(EQUIP_SLOT_TYPE source, EQUIP_SLOT_TYPE target)
        {
            if (!checkExchangeEquipSlotsEnable(source, target))
                return false;

            Item? displaced = getEquip(target) is { } worn ? ProtoTypeClone(worn) : null;
            setItem(target, getEquip(source));
            setItem(source, displaced);
            return true;
        }

        private bool hasRoomToWear(Item item, List<EQUIP_SLOT_TYPE> takeOffSlots, int bagIndex)
        {
            // The item frees its own position.
            if (item.bagIndex != ItemPlaces.NOWHERE)
                return !bag.isFull(getTakeOffCount(takeOffSlots) - 1);
            return equips.at(item.getGenerateInfo().slot2) == null || bag.getBagByIndex(bagIndex)?.getFreeCount() > 0;
        }
    }
}
