/*
 * Holds the chips a hero wears in battle and feeds them to ChipControlUpdater, which computes the
 * slots' attributes and the link ability. The slots are filled by load, updateSingleChip or a
 * saved tail. After the first two, startDuty is needed to mark the attributes for recomputing.
 */
using brav.vrk.amulet;
using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    /// <summary>The chips that a hero wears in a battle.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class UnitChipControl : UnitControlBase, ISaveTail
    {
        public const int SLOT_COUNT = AmuletControl.CHIP_COUNT;

        [NotOnWire] public readonly WornItems items = new(SLOT_COUNT);

        [NotOnWire] private ChipControlUpdater? m_updater;

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            m_updater ??= new(getOwner());
            m_updater.open();
            getOwner().attribute.addUpdater(m_updater);
        }

        public override void openFromBuff() => open();

        public override void close() => items.Clear();

        public void load(List<Item> chips) => items.load(chips);

        /// <summary>
        /// A position outside 0 to 5 is ignored, and null empties the slot.
        /// </summary>
        public void updateSingleChip(int pos, Item? item) => items.set(pos, item);

        public void startDuty()
        {
            getOwner().attribute.setDuty();
            m_updater?.setAllDuty();
        }

        public void dumpTail(Message message) => items.dump(message);

        public void loadTail(Message message)
        {
            items.load(message);
            // Marks the link updater too, because its ability depends on all six chips together.
            m_updater?.setAllDuty();
        }
    }
}
