using brav.vrk.battle.logic.bags.e;
using brav.vrk.item;

public static partial class ProtoC
{
    // Using, spending and throwing items away.
    public partial class BagControl : ISaveTail
    {
        /// <summary>Items gained minus items lost since the last report, by item id.</summary>
        private readonly OrderedDictionary<uint, int> m_earnings = [];

        public UseItemErrorCode useItem(int slot, int pos)
        {
            if (getBagByIndex(slot) is not { } bag)
                return UseItemErrorCode.ErrorNoBag;
            if (bag.findItemByPos(pos) is not { } item)
                return UseItemErrorCode.ErrorNoItem;

            UseItemErrorCode code = item.use(getOwner());
            if (code == UseItemErrorCode.OK && item.isType(ITEM_TYPE.IT_TREASUREMAP))
                EventModule.raise<UpdateTreasureMapEvent>();
            return code;
        }

        public bool testConsumeItem(int slot, int pos, int count) => findItem(slot, pos)?.count >= count;

        /// <summary>Callers check with <see cref="testConsumeItem"/> first.</summary>
        public bool consumeItem(int slot, int pos, int count)
        {
            Item item = findItem(slot, pos)!;
            changeEarnings(item, -count);
            take(item, count);
            return true;
        }

        /// <summary>Consumes from the first stacks of an id; changes nothing when they hold too few.</summary>
        public bool reduceItem(uint itemID, int count)
        {
            if (!checkItemCount(itemID, count))
                return false;

            while (count > 0 && findFirstItemByID(itemID) is { } stack)
            {
                int part = Math.Min(count, (int)stack.count);
                consumeItem(stack.bagIndex, stack.pos, part);
                count -= part;
            }
            return true;
        }

        /// <summary>Consumes from one stack first, and the rest from the other stacks of its id.</summary>
        public bool reduceItem(int slot, int pos, int count)
        {
            if (findItem(slot, pos) is not { } item)
                return false;
            if (item.isType(ITEM_TYPE.IT_TREASUREMAP) && hasTeamInBattle())
                getOwner().getBattle().validate.goldCheat = true;
            if (!checkItemCount(item.id, count))
                return false;

            int part = Math.Min(count, (int)item.count);
            consumeItem(slot, pos, part);
            return reduceItem(item.id, count - part);
        }

        /// <summary>Removes as many as it finds, up to <paramref name="count"/>, and leaves the earnings alone.</summary>
        public void costItem(uint itemID, int count)
        {
            while (count > 0 && findFirstItemByID(itemID) is { } stack)
            {
                int part = Math.Min(count, (int)stack.count);
                take(stack, part);
                count -= part;
            }
        }

        public bool deleteItem(int slot, int pos)
        {
            if (findItem(slot, pos) is not { } item)
                return false;
            item.bagIndex = item.pos = ItemPlaces.NOWHERE;
            bags[slot]!.deleteItemByPos(pos);
            return true;
        }

        /// <summary>Destroys a bound item. Unbound items can only be thrown.</summary>
        public bool discardItem(int slot, int pos) => findItem(slot, pos) is { isBind: true } && deleteItem(slot, pos);

        /// <summary>Drops unbound items on the ground where the hero stands.</summary>
        public bool throwItem(int slot, int pos, int count)
        {
            if (findItem(slot, pos) is not { isBind: false } item || count <= 0 || count > item.count)
                return false;

            Item thrown = ProtoTypeClone(item);
            thrown.bagIndex = thrown.pos = ItemPlaces.NOWHERE;
            thrown.count = (uint)count;
            consumeItem(slot, pos, count);
            RewardBagItem.rewardItem(getOwner(), thrown, getOwner().location.position);
            return true;
        }

        public void clearBag(int slot)
        {
            if (getBagByIndex(slot) is { } bag)
                foreach (Item item in bag.items)
                    bag.deleteItemByPos(item.pos);
        }

        public void clearAllBags()
        {
            for (var slot = 0; slot < BAG_CNT; slot++)
                clearBag(slot);
        }

        public void changeEarnings(Item item, int count) => m_earnings[item.id] = m_earnings.GetValueOrDefault(item.id) + count;

        /// <summary>Returns the earnings and starts a new count.</summary>
        public List<ItemCountData> getEarningsList()
        {
            List<ItemCountData> earnings = listEarnings();
            m_earnings.Clear();
            return earnings;
        }

        void ISaveTail.dumpTail(Message message) => message.pack(listEarnings());

        void ISaveTail.loadTail(Message message)
        {
            List<ItemCountData> earnings = [];
            message.unpackInto(earnings);
            foreach (ItemCountData sum in earnings)
                m_earnings[(uint)sum.id] = sum.count;
        }

        /// <summary>Returns as many as fit into a message.</summary>
        private List<ItemCountData> listEarnings() =>
            [.. m_earnings.Take(byte.MaxValue).Select(static sum => new ItemCountData { id = (int)sum.Key, count = sum.Value })];

        private void take(Item stack, int count)
        {
            if (count < stack.count)
                stack.count -= (uint)count;
            else
                bags[stack.bagIndex]!.deleteItemByPos(stack.pos);
        }

        private bool hasTeamInBattle()
        {
            Battle battle = getOwner().getBattle();
            BattleBuildParam param = battle.battleBuildParam;
            return param.type == (byte)BATTLEFIELD_TYPE.BFT_ADVENTURE
                && param.body.adventure.teamInfo?.Count - battle.leaveBattleUnitList.Count > 1;
        }
    }
}
