public static partial class ProtoC
{
    /// <summary>The units that have used this altar.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class AccessControl : UnitControlBase
    {
        public List<Handle> visitList = [];
    }
}
