public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class EquipControl : UnitControlBase
    {
        public Pool<Item> equips; // by EQUIP_SLOT_TYPE

        public EquipControl(BattleUnit owner) : base(owner) { }

        public EquipControl() { }
    }
}
