public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class BagControl : UnitControlBase
    {
        public Pool<Bag> bags;
        public Pool<ItemQuickUseSlot> itemQuickUseSlots;
        public List<ItemCoolDown> coolDownList;

        public override bool isEnabled() => getOwner().isHero();
    }

    [Record]
    public partial class Bag
    {
        public Item fromItem; // the bag as an item
        public Pool<Item> itemList;
    }
}
