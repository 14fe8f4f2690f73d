public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class FashionControl : UnitControlBase
    {
        /// <summary>
        /// Valid indexes run from 0 (FST_HAIR) to 9 (FST_FALLDOWN); FST_COUNT is 10.
        /// </summary>
        public Pool<EquipFashionData> equipFashionDatas; // by FASHION_SLOT_TYPE
    }
}
