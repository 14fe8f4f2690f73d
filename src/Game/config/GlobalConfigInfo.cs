public static partial class ProtoC
{
    [Record]
    public partial class GlobalConfigInfo
    {
        public uint id;
        public string key;
        public string value;
    }
}
