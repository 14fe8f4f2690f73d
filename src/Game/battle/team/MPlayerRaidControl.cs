public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class MPlayerRaidControl : BattleControlBase
    {
        public byte selectedLevel;
    }
}
