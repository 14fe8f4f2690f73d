public static partial class ProtoC
{
    /// <summary>The gems that an altar offers.</summary>
    [Record]
    public partial class TaoismCompassAltar
    {
        public List<TaoismCompassAltarItem> items = [];
    }

    [Record]
    public partial class TaoismCompassAltarItem
    {
        public uint id;
        public int gem;
        public int layer;
        public int pos; // -1 for any
    }
}
