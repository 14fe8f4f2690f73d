/*
 * Changes which bag sits in which slot and puts the contents in order. equipBag checks first, then
 * either swaps the bag item under the existing contents or creates a new bag through initBag. A
 * bag's slot is recorded three times: as its index in bags, in fromItem.pos and in the bagIndex of
 * its items, so code that moves a bag must update them together. Arranging sends a request in the
 * camp and rewrites the positions locally elsewhere.
 */
using brav.vrk.item;
using brav.vrk.item.command;

public static partial class ProtoC
{
    // Equipping, swapping and arranging whole bags.
    public partial class BagControl
    {
        /// <summary>Creates a bag in an empty slot.</summary>
        public bool initBag(int slot, Item bagItem)
        {
            if (!isBagSlot(slot) || bags[slot] != null)
                return false;
            (bags[slot] = new()).init(slot, bagItem);
            return true;
        }

        public BagErrorCode checkEquipBag(Item? bagItem, int slot)
        {
            // Slot 0 is refused, so its bag can't be replaced by equipping, although initBag and
            // exchangeBag accept that slot.
            if (slot == 0 || !isBagSlot(slot))
                return BagErrorCode.ErrorInvalidBagSlot;
            if (bagItem?.isType(ITEM_TYPE.IT_BAG) != true)
                return BagErrorCode.ErrorInvalidItem;
            if (bags[slot] is not { } current)
                return BagErrorCode.OK;

            // The positions decide, not the number of items: a single item at position 9 rules out
            // a bag with 8 places, since replacing keeps each item where it is.
            foreach (Item item in current.items)
                if (item.pos >= bagItem.body.bag.maxCount)
                    return BagErrorCode.ErrorCheckNewBag;
            return BagErrorCode.OK;
        }

        /// <summary>Moves a bag item into a bag slot. A bag that it replaces takes its former position.</summary>
        public BagErrorCode equipBag(int slot, Item? bagItem, int srcSlot)
        {
            BagErrorCode code = checkEquipBag(bagItem, slot);
            if (code != BagErrorCode.OK)
                return code;

            (int pos, int count) = (bagItem!.pos, (int)bagItem.count);
            // Tested before the first change, so a refusal leaves the bags untouched.
            if (!testConsumeItem(srcSlot, pos, count))
                return BagErrorCode.ErrorUnknown;

            if (bags[slot] is { } current)
            {
                // The new bag item must be copied before its position is overwritten. saveItem
                // then puts the old bag there, which also removes the new one, so this branch
                // needs no consumeItem.
                current.replace(bagItem, out Item replaced);
                saveItem(replaced, srcSlot, pos);
            }
            else
            {
                initBag(slot, bagItem);
                consumeItem(srcSlot, pos, count);
            }
            return BagErrorCode.OK;
        }

        public void exchangeBag(int slotA, int slotB)
        {
            // Both bags are fetched first because the first move overwrites slotB. If either slot
            // is empty, nothing happens.
            if (getBagByIndex(slotA) is not { } a || getBagByIndex(slotB) is not { } b)
                return;
            moveBag(a, slotB);
            moveBag(b, slotA);
        }

        /// <summary>Sorts one bag and merges its stacks. In the camp, asks the server to.</summary>
        public void arrange(int slot)
        {
            // NewItemControl recognises items by bag, position and id, so the marks are dropped
            // before items move. The end slot is exclusive.
            forgetNewItems(slot, slot + 1);
            if (getOwner().getBattle().floor.isLobby())
                requestArrange(slot);
            else if (isBagSlot(slot))
                arrangeBags(slot, slot + 1);
        }

        /// <summary>Like <see cref="arrange"/>, across all bags.</summary>
        public void arrangeAll()
        {
            forgetNewItems(0, BAG_CNT);
            if (getOwner().getBattle().floor.isLobby())
                requestArrange(ANY_BAG);
            else
                arrangeBags(0, BAG_CNT);
        }

        private static bool isBagSlot(int slot) => slot is >= 0 and < BAG_CNT;

        private void moveBag(Bag bag, int slot)
        {
            bags[slot] = bag;
            bag.fromItem.pos = slot;
            bag.refreshItembagIndex(slot);
        }

        // Arranging runs as a frame action, so replays and other players' clients get here too.
        private void requestArrange(int slot)
        {
            if (getOwner().shouldSaveDB())
                AssetsCommandModule.getInstance().addCommand(new ArrangeBagCommand((byte)BAG_TYPE.BT_BAGLIST, slot));
        }

        private void arrangeBags(int firstSlot, int endSlot)
        {
            var arranged = new Queue<Item>(
                ItemStacks.arrange(fetchItems(item => item.bagIndex >= firstSlot && item.bagIndex < endSlot)));
            // Writes each position, so places that items have left are cleared: with 5 stacks and
            // 8 places, 0 to 4 are filled and 5 to 7 get null. For an empty slot the limit is
            // null, the comparison is false and the slot is skipped.
            for (int slot = firstSlot; slot < endSlot; slot++)
                for (var pos = 0; pos < bags[slot]?.getMaxCount(); pos++)
                    saveItem(arranged.Count > 0 ? arranged.Dequeue() : null, slot, pos);
        }
    }
}
