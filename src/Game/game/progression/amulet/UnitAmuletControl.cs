/*
 * Holds the amulets a hero wears in battle, along with the amulets and chips won there. The slots
 * are filled by load or updateSingleAmulet, and AmuletControlUpdater computes the attributes from
 * them. Storing an item does not mark the attributes, so startDuty has to follow a change;
 * loadTail marks the updaters itself.
 */
using brav.vrk.amulet;
using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    /// <summary>The amulets that a hero wears in a battle.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitAmuletControl : UnitControlBase, ISaveTail
    {
        public const int SLOT_COUNT = AmuletControl.AMULET_COUNT;

        [NotOnWire] public readonly WornItems items = new(SLOT_COUNT);

        // What the hero has won in this battle; it is reported with the hero's gains.
        [NotOnWire] public readonly List<Item> bopiAmuletItems = [];
        [NotOnWire] public readonly List<Item> bopiChipItems = [];

        [NotOnWire] private AmuletControlUpdater? m_updater;

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            // Only the winnings are cleared here; the worn items stay until close or the next
            // load.
            bopiAmuletItems.Clear();
            bopiChipItems.Clear();
            // Created at the first open and reused afterwards, so reopening keeps the same slot
            // updaters.
            m_updater ??= new(getOwner());
            m_updater.open();
            getOwner().attribute.addUpdater(m_updater);
        }

        public override void openFromBuff() => open();

        public override void close()
        {
            items.Clear();
            bopiAmuletItems.Clear();
            bopiChipItems.Clear();
        }

        public void load(List<Item> amulets) => items.load(amulets);

        public void updateSingleAmulet(int pos, Item? item) => items.set(pos, item);

        public void startDuty()
        {
            getOwner().attribute.setDuty();
            m_updater?.setAllDuty();
        }

        /// <summary>
        /// The order is the format: loadTail must read the won amulets, the won chips and the worn
        /// items in this same sequence.
        /// </summary>
        public void dumpTail(Message message)
        {
            message.pack(bopiAmuletItems);
            message.pack(bopiChipItems);
            items.dump(message);
        }

        public void loadTail(Message message)
        {
            message.unpackInto(bopiAmuletItems);
            message.unpackInto(bopiChipItems);
            items.load(message);
            // Comes after the items are in place, since the attributes are computed from them.
            m_updater?.setAllDuty();
        }
    }
}
