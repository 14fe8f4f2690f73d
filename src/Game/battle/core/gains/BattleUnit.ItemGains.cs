using static ProtoC.BAG_TYPE;

public static partial class ProtoC
{
    // One message for each place whose item differs from what the hero came with.
    public partial class BattleUnit
    {
        private const int NO_BAG = -1;
        private const int FIRST_AMULET_BAG_POS = 1000;

        /// <summary>Returns the first item at a place, or null.</summary>
        public static Item? findItem(List<Item> items, int bagIndex, int pos) =>
            items.Find(item => item.bagIndex == bagIndex && item.pos == pos);

        /// <summary>The first free positions in an amulet or chip bag.</summary>
        public static List<int> getAmuletChipEmptyPosList(List<Item> items, int count) =>
        [
            .. Enumerable.Range(FIRST_AMULET_BAG_POS, items.Count + count).Where(pos => !items.Exists(item => item.pos == pos)).Take(count),
        ];

        /// <summary>Merges each taken chip into a stack that the hero came with, or gives it a free position.</summary>
        public static void updateChip(List<Item> entryChips, List<Item> takenChips)
        {
            List<Item> unplaced = [.. takenChips];
            foreach (var stack in entryChips)
            {
                // A worn chip is no stack: merging into it would lose the new one.
                if (stack.pos < FIRST_AMULET_BAG_POS || unplaced.Find(chip => checkSameChip(stack, chip)) is not { } same)
                    continue;
                same.pos = stack.pos;
                same.count += stack.count;
                unplaced.Remove(same);
            }
            placeInFreePositions(entryChips, unplaced);
        }

        /// <summary>Whether the target can be merged into the source's stack.</summary>
        public static bool checkSameChip(Item source, Item target) =>
            source.id == target.id && source.type == target.type && source.count + target.count <= source.getInfo().pileCount
            && source.body.chip is { } a && target.body.chip is { } b
            && a.attrAffixID == b.attrAffixID && a.level == b.level
            && a.attrTypes.Count == b.attrTypes.Count && a.attrTypes.TrueForAll(b.attrTypes.Contains);

        /// <summary>Appends the item that is now at a place. For amulets and chips, the place is an index into those taken.</summary>
        public void saveItemChange(List<Message> output, BAG_TYPE type, int bagIndex, int pos)
        {
            var item = findCurrentItem(type, bagIndex, pos);
            if (item == null)
            {
                item = Item.EmptyItem;
                (item.bagIndex, item.pos) = (bagIndex, pos);
            }
            addMessage(output, CS_SAVEITEM_NTF, new P_CS_SaveItem_Ntf { bagType = (byte)type, items = [item] });
        }

        private static void placeInFreePositions(List<Item> owned, List<Item> taken)
        {
            var free = getAmuletChipEmptyPosList(owned, taken.Count);
            for (var i = 0; i < taken.Count; i++)
                taken[i].pos = free[i];
        }

        private void storeItemChanges(List<Message> output)
        {
            var (hero, entry) = (asHero(), asHero().putInfo);

            // The first bag can't be changed.
            for (var slot = 1; slot < BagControl.BAG_CNT; slot++)
                saveIfChanged(output, entry.bagList, BT_BAGLIST, NO_BAG, slot);
            for (var slot = 0; slot < (int)EQUIP_SLOT_TYPE.EST_COUNT; slot++)
                saveIfChanged(output, entry.equips, BT_EQUIP, NO_BAG, slot);
            for (var bag = 0; bag < BagControl.BAG_CNT; bag++)
            {
                var capacityAtEntry = findItem(entry.bagList, NO_BAG, bag)?.body.bag.maxCount ?? 0;
                var capacity = Math.Max(capacityAtEntry, hero.bag.getBagByIndex(bag)?.getMaxCount() ?? 0);
                for (var pos = 0; pos < capacity; pos++)
                    saveIfChanged(output, entry.bag, BT_BAG, bag, pos);
            }

            placeInFreePositions(entry.amulets, hero.amulet.bopiAmuletItems);
            for (var i = 0; i < hero.amulet.bopiAmuletItems.Count; i++)
                saveItemChange(output, BT_AMULET, NO_BAG, i);
            updateChip(entry.chips, hero.amulet.bopiChipItems);
            for (var i = 0; i < hero.amulet.bopiChipItems.Count; i++)
                saveItemChange(output, BT_CHIP, NO_BAG, i);
        }

        private void saveIfChanged(List<Message> output, List<Item> entryItems, BAG_TYPE type, int bagIndex, int pos)
        {
            var (before, now) = (findItem(entryItems, bagIndex, pos), findCurrentItem(type, bagIndex, pos));
            var isSame = before == null || now == null ? before == now : now.equals(before);
            if (!isSame)
                saveItemChange(output, type, bagIndex, pos);
        }

        private Item? findCurrentItem(BAG_TYPE type, int bagIndex, int pos) => type switch
        {
            BT_BAG => asHero().bag.findItem(bagIndex, pos),
            BT_EQUIP => equip.getEquip((EQUIP_SLOT_TYPE)pos),
            BT_BAGLIST => asHero().bag.getBagByIndex(pos)?.fromItem,
            BT_AMULET => asHero().amulet.bopiAmuletItems[pos],
            BT_CHIP => asHero().amulet.bopiChipItems[pos],
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
    }
}
