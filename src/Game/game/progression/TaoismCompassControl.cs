public static partial class ProtoC
{
    /// <summary>The gems on the three rings, four bits for each.</summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class TaoismCompassControl : UnitControlBase
    {
        public int mask1;
        public int mask2;
        public int mask3;
        public TaoismCompassRevertInfo revertInfo = new();
    }

    /// <summary>The gem placed last, to take it back.</summary>
    [Record]
    public partial class TaoismCompassRevertInfo
    {
        public uint frame;
        public byte layer;
        public byte pos;
        public byte gem; // 255 for none
    }
}
