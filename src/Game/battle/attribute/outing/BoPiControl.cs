public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class BoPiControl : UnitControlBase
    {
        public int times; // corpses the hero may still explore

        public override bool isEnabled() => getOwner().isHero();
    }

    /// <summary>How often a hero explored this corpse.</summary>
    [Record]
    public partial class BoPiConfigInfo
    {
        public Handle handle;
        public uint count;
    }
}
