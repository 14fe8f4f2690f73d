public static partial class ProtoC
{
    [Record]
    public partial class IllegalBagPos
    {
        public int bagIndex;
        public int pos;
    }
}
