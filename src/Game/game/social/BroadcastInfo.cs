public static partial class ProtoC
{
    [Record]
    public partial class BroadcastInfo
    {
        public uint id;
        [Translated] public string content;
        public int count;
        public int interval; // seconds until the next broadcast
    }
}
