public static partial class ProtoC
{
    [Record]
    public partial class GlobalConfigInfo
    {
        public uint id;
        public string key;
        [Translated] public string value;
    }
}
