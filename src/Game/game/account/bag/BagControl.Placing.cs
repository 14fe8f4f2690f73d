using brav.vrk.battle.logic.bags.e;
using brav.vrk.item;
using brav.vrk.mokuai.etc;

public static partial class ProtoC
{
    // Putting items into the bags and moving them there.
    public partial class BagControl
    {
        public const int ANY_BAG = -1;

        private const int PILE_COUNT = -1;

        /// <summary>Fills the item's stacks in all bags, then puts the rest into one bag. The item keeps what didn't fit.</summary>
        public BagErrorCode putItem(Item item, int slot)
        {
            if (getBagByIndex(slot) is not { } bag)
                return BagErrorCode.ErrorInvalidDstBagIndex;

            int allowance = item.getInfo().carryCount;
            if (item.getInfo().isPile != 0 && pileOntoStacks(item, ref allowance))
                return BagErrorCode.PileOK;

            // Changing bags brings nothing more in. An update can lower the limit below what players carry.
            if (allowance == 0 && findItem(item.bagIndex, item.pos) != item)
                return BagErrorCode.ErrorOverCarryCount;

            int pos = bag.findEmptyPos();
            if (pos == ItemPlaces.NOWHERE)
                return BagErrorCode.ErrorFullBag;
            saveItem(item, slot, pos);
            return BagErrorCode.OK;
        }

        /// <param name="slot">A bag slot, or <see cref="ANY_BAG"/> for the first bag that takes the item.</param>
        public BagErrorCode putItemIntoBagEx(Item item, int slot)
        {
            if (slot != ANY_BAG)
                return putItem(item, slot);

            for (slot = 0; slot < bags.Count; slot++)
            {
                BagErrorCode code = putItem(item, slot);
                if (code is BagErrorCode.OK or BagErrorCode.PileOK or BagErrorCode.ErrorOverCarryCount)
                    return code;
            }
            return BagErrorCode.ErrorFullBag;
        }

        public BagErrorCode putItemIntoBag(Item item, int slot) => putItemIntoBagEx(item, slot);

        public bool putItemToTargetEmptyPos(Item item, int slot, int pos)
        {
            if (getBagByIndex(slot)?.hasPos(pos) != true)
                return false;
            debuger.assert(findItem(slot, pos) == null, "道具要被覆盖了!");
            saveItem(item, slot, pos);
            return true;
        }

        public void saveItem(Item? item, int slot, int pos) => getBagByIndex(slot)?.setItem(slot, pos, item);

        /// <summary>Puts a found item into the bags, with its new mark, quick-use slot and curse.</summary>
        public BagErrorCode pickItemEx(Item item)
        {
            BagErrorCode code = putItemIntoBagEx(item, ANY_BAG);
            if (code is not (BagErrorCode.OK or BagErrorCode.PileOK))
                return code;

            newItems?.push(item);
            if (item.isType(ITEM_TYPE.IT_SKILL))
                autoSetItemQuickUseSlot(item.id);
            getOwner().asHero().curse.tryAddCurse(item);
            return BagErrorCode.OK;
        }

        /// <summary>Like <see cref="pickItemEx"/>, but also announces what the hero has gained, which may be a part of it.</summary>
        public BagErrorCode gainItem(Item item)
        {
            Item gain = ProtoTypeClone(item);
            BagErrorCode code = pickItemEx(item);

            // Stacking takes from the item's count, so it can't tell afterwards how much there was.
            if (code != BagErrorCode.OK)
                gain.count -= item.count;
            if (gain.count > 0)
                GetItemEvent.raise(gain, getOwner());
            return code;
        }

        /// <summary>Picks an item up from the ground.</summary>
        public void pickItem(BattleUnit itemUnit)
        {
            BattleUnit hero = getOwner();
            Item item = itemUnit.asItem().item;
            BagErrorCode code = gainItem(item);
            if (code == BagErrorCode.OK)
            {
                itemUnit.close();
                hero.getBattle().unitPool.release(itemUnit);
                changeEarnings(item, 1);
            }
            PickItemEvent.raise(code, hero.handle);
        }

        /// <summary>Moves the source's count onto the target.</summary>
        /// <param name="cap">The most that the target may hold; -1 for its pile count.</param>
        /// <returns>Whether the source is used up.</returns>
        public bool localItemPile(Item? source, Item? target, int cap)
        {
            debuger.assert(source != null && target != null && source.id == target.id, "item error");
            if (source == target)
                return false;

            // A carry limit above the pile count must not overfill a stack.
            return ItemStacks.pile(source, target, Math.Min((uint)cap, target.getInfo().pileCount));
        }

        public bool shouldPileItem(Item? source, Item? target)
        {
            debuger.assert(source != null, "srcItem is null");
            return ItemStacks.canPile(source, target);
        }

        /// <summary>Stacks an item onto the destination if it can, and swaps the two positions otherwise.</summary>
        public bool exchangeItemInBag(int srcSlot, int srcPos, int dstSlot, int dstPos)
        {
            if (findItem(srcSlot, srcPos) is not { } source || getBagByIndex(dstSlot)?.hasPos(dstPos) != true)
                return true;

            Item? target = findItem(dstSlot, dstPos);
            if (!shouldPileItem(source, target))
                localExchangeItem(srcSlot, srcPos, dstSlot, dstPos);
            else if (localItemPile(source, target, PILE_COUNT))
                deleteItem(srcSlot, srcPos);
            return true;
        }

        public void localExchangeItem(int srcSlot, int srcPos, int dstSlot, int dstPos)
        {
            Item? displaced = findItem(dstSlot, dstPos) is { } target ? ProtoTypeClone(target) : null;
            saveItem(findItem(srcSlot, srcPos), dstSlot, dstPos);
            saveItem(displaced, srcSlot, srcPos);
        }

        /// <summary>Adds gas to the hero's magic bottle, up to its capacity.</summary>
        public void addMagicBottle(int gas)
        {
            if (getMagicBottle()?.body.magicBottle is not { } bottle
                || MagicBottleReader.getInstance().getItem(bottle.level) is not { } info
                || bottle.magicCount >= info.maxCapacity)
                return;
            bottle.magicCount = (uint)Math.Clamp(bottle.magicCount + ((long)gas * info.ConversionRate), 0, info.maxCapacity);
        }

        /// <param name="allowance">How many more the hero may carry; negative for no limit.</param>
        private bool pileOntoStacks(Item item, ref int allowance)
        {
            foreach (Item stack in items)
            {
                // An item that only changes bags doesn't count against itself.
                if (stack.id != item.id || stack == item)
                    continue;
                if (localItemPile(item, stack, allowance))
                    return true;

                // A stack that was placed whole can exceed the limit; that leaves no allowance.
                if (allowance > 0)
                    allowance = Math.Max(0, allowance - (int)stack.count);
            }
            return false;
        }
    }
}
