public static partial class ProtoC
{
    [Record]
    public partial class ForbidWordInfo
    {
        public uint id;
        public string fword; // one word a line
    }
}
