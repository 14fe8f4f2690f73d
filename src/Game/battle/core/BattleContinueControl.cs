public static partial class ProtoC
{
    /// <summary>Hit points that the heroes carry from floor to floor.</summary>
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class BattleContinueControl : BattleControlBase
    {
        public List<UnitHpInfo> currentHpList = [];
        public List<UnitHpInfo> nextHpList = [];
    }
}
