public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitAmuletControl : UnitControlBase, ISaveTail
    {
        // What the hero has won in this battle; it is reported with the hero's gains.
        [NotOnWire] public readonly List<Item> bopiAmuletItems = [];
        [NotOnWire] public readonly List<Item> bopiChipItems = [];

        public override bool isEnabled() => getOwner().isHero();

        /// <summary>
        /// Gains count for one battle, so those of an earlier one must go before the control is
        /// used again.
        /// </summary>
        public override void open()
        {
            bopiAmuletItems.Clear();
            bopiChipItems.Clear();
        }

        /// <summary>
        /// The lists are left out of the wire format, so they are written by hand here. loadTail
        /// must read them in the same order, amulets before chips, or each list would get the
        /// other's items.
        /// </summary>
        public void dumpTail(Message message)
        {
            message.pack(bopiAmuletItems);
            message.pack(bopiChipItems);
        }

        public void loadTail(Message message)
        {
            message.unpackInto(bopiAmuletItems);
            message.unpackInto(bopiChipItems);
        }
    }
}
