public static partial class ProtoC
{
    [Record]
    public partial class ActionInfo
    {
        public byte type; // UNIT_ACTION_TYPE
        public Handle unit;
    }
}
