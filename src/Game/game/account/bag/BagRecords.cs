public static partial class ProtoC
{
    [Record]
    public partial class BagPosData
    {
        public int bagIndex;
        public int pos;
    }

    /// <summary>The position of an unbound item.</summary>
    [Record]
    public partial class IllegalBagPos
    {
        public int bagIndex;
        public int pos;
    }
}
