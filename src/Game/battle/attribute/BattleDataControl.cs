public static partial class ProtoC
{
    /// <summary>What a hero's summary at the end is made of.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class BattleDataControl : UnitControlBase
    {
        public int floorScore;
        public List<int> summationInfo; // by SUMMATION_DETAIL_TYPE
        public UTF8String mudererName;
        public int soulBindIndex;
        public int soulBindPos; // -1 for no item

        public override bool isEnabled() => getOwner().isHero();
    }
}
