public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MagicGasControl : UnitControlBase
    {
        public int gas;
        public List<byte> gasTypeList;
    }
}
