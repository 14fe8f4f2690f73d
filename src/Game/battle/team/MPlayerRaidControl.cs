public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class MPlayerRaidControl : BattleControlBase
    {
        public byte selectedLevel;

        public MPlayerRaidControl(Battle owner) : base(owner) { }

        public MPlayerRaidControl() { }
    }
}
