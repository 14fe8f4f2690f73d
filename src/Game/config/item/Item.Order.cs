public static partial class ProtoC
{
    public partial class Item
    {
        /// <summary>Compares what a battle can change: position, stack, binding and a bottle's content.</summary>
        public bool equals(Item other) =>
            type == other.type
            && id == other.id
            && count == other.count
            && bagIndex == other.bagIndex
            && pos == other.pos
            && isBind == other.isBind
            && getUuid() == other.getUuid()
            && holdsSame(other.body);

        /// <summary>The order of an arranged bag.</summary>
        public static int compare(Item lhs, Item rhs)
        {
            var order = sortByIsBind(lhs, rhs);
            if (order == 0)
                order = sortByEquipType(lhs, rhs);
            if (order == 0)
                order = ((uint)rhs.getQuality()).CompareTo(lhs.getQuality());
            if (order == 0)
                order = rhs.getInfo().id.CompareTo(lhs.getInfo().id);
            if (order == 0 && lhs.getInfo().isPile != 0)
                order = rhs.count.CompareTo(lhs.count);
            return order;
        }

        /// <summary>Bound items come first.</summary>
        public static int sortByIsBind(Item lhs, Item rhs) => rhs.isBind.CompareTo(lhs.isBind);

        /// <summary>Equipment comes first, then bags and skill items, then all others.</summary>
        public static int sortByEquipType(Item lhs, Item rhs) => rankOf(lhs).CompareTo(rankOf(rhs));

        private static int rankOf(Item item) => (ITEM_TYPE)item.type switch
        {
            ITEM_TYPE.IT_EQUIP => 0,
            ITEM_TYPE.IT_BAG => 1,
            ITEM_TYPE.IT_SKILL => 2,
            _ => 3,
        };

        private bool holdsSame(BODY other) => (ITEM_TYPE)type switch
        {
            ITEM_TYPE.IT_CURSEBOTTLE =>
                body.curseBottle.skillID == other.curseBottle.skillID
                && body.curseBottle.count == other.curseBottle.count
                && body.curseBottle.maxCount == other.curseBottle.maxCount,
            ITEM_TYPE.IT_MAGICBOTTLE => body.magicBottle.magicCount == other.magicBottle.magicCount,
            _ => true,
        };
    }
}
