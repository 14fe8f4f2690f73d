public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class EquipControl : UnitControlBase
    {
        /// <summary>
        /// Index with the enum cast to int; null is an empty slot.
        /// </summary>
        public Pool<Item> equips = new(); // by EQUIP_SLOT_TYPE
    }
}
