public static partial class ProtoC
{
    /// <summary>A hero's bags, quick-use slots and item cooldowns.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class BagControl : UnitControlBase
    {
        public const int BAG_CNT = 5;
        public const int ITEMQUICKUSESLOT_CNT = 5;

        public Pool<Bag> bags = new();
        public Pool<ItemQuickUseSlot> itemQuickUseSlots = new();
        public List<ItemCoolDown> coolDownList = [];

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            bags.Clear();
            bags.Add(null);
            coolDownList.Clear();
            for (var index = 0; index < ITEMQUICKUSESLOT_CNT; index++)
                (itemQuickUseSlots[index] = new()).open(getOwner(), (uint)index);
        }

        public override void openFromBuff()
        {
            for (var index = 0; index < itemQuickUseSlots.Count; index++)
                itemQuickUseSlots[index]?.openFromBuff(getOwner());
        }

        // The unit is reused, so its next hero must not inherit these.
        public override void close()
        {
            m_earnings.Clear();
            resetQuickPutItems();
        }

        /// <summary>Takes over the other control's bag objects, not copies of them, and its quick-use items.</summary>
        public void copyFrom(BagControl other)
        {
            for (var slot = 0; slot < other.bags.Count; slot++)
                if (other.bags[slot] is { } bag)
                    bags[slot] = bag;

            for (var index = 0; index < other.itemQuickUseSlots.Count; index++)
            {
                if (other.itemQuickUseSlots[index] is not { itemID: not 0 } source)
                    continue;
                if (itemQuickUseSlots[index] == null)
                    (itemQuickUseSlots[index] = new()).open(getOwner(), (uint)index);
                setItemQuickUseSlot(index, source.itemID);
            }
        }
    }
}
