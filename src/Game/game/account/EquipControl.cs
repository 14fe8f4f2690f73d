public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class EquipControl : UnitControlBase
    {
        public Pool<Item> equips; // by EQUIP_SLOT_TYPE

        /// <summary>What the worn equipment adds up to in one kind of item attribute.</summary>
        [Pending]
        public int getEquipItemAttrValueByType(ITEM_ATTR_TYPE type) => 0;
    }
}
