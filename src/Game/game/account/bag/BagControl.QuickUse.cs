public static partial class ProtoC
{
    // Quick-use slots and item cooldowns.
    public partial class BagControl
    {
        private const int NO_SLOT = -1;

        /// <summary>Returns null for an index out of range.</summary>
        public ItemQuickUseSlot? getItemQuickUseSlot(int index) => index < 0 ? null : itemQuickUseSlots[index];

        public void setItemQuickUseSlot(int index, uint itemID) => getItemQuickUseSlot(index)?.setSlot(itemID);

        public void autoSetItemQuickUseSlot(uint itemID) => setItemQuickUseSlot(getEmptyQuickUseSlotIndex(itemID), itemID);

        /// <summary>Returns the first empty slot; -1 when there is none or a slot already holds the id.</summary>
        public int getEmptyQuickUseSlotIndex(uint itemID)
        {
            int empty = NO_SLOT;
            for (int index = ITEMQUICKUSESLOT_CNT - 1; index >= 0; index--)
            {
                ItemInfo? info = itemQuickUseSlots[index]?.getInfo();
                if (info == null)
                    empty = index;
                else if (info.id == itemID)
                    return NO_SLOT;
            }
            return empty;
        }

        public ItemCoolDown? findItemCoolDown(uint itemID)
        {
            foreach (ItemCoolDown coolDown in coolDownList)
                if (coolDown.itemID == itemID)
                    return coolDown;
            return null;
        }

        /// <summary>Starts the cooldown that all items of an id share.</summary>
        public void refreshItemCoolDown(uint itemID)
        {
            if (findItemCoolDown(itemID) is not { } coolDown)
                coolDownList.Add(coolDown = new() { itemID = itemID });
            coolDown.lastUseTime = getOwner().getBattle().getTime();
        }

        /// <summary>Returns the remaining cooldown in milliseconds.</summary>
        public int getItemCoolDown(uint itemID)
        {
            if (findItemCoolDown(itemID) is not { } coolDown || ItemReader.getInstance().getItem(itemID) is not { } info)
                return 0;
            return Math.Max(0, coolDown.lastUseTime + info.getCoolDown() - getOwner().getBattle().getTime());
        }
    }
}
