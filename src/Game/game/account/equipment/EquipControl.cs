public static partial class ProtoC
{
    /// <summary>The ten items that a unit wears.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class EquipControl : UnitControlBase
    {
        public Pool<Item> equips = new(); // by EQUIP_SLOT_TYPE
    }
}
