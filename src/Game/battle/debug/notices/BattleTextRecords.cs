public static partial class ProtoC
{
    [Record]
    public partial class ExpressionInfo
    {
        public uint id;
        public string name;
    }

    [Record]
    public partial class ConvenienttextInfo
    {
        public uint id;
        public LangText text;
    }

    /// <summary>What units say.</summary>
    [Record]
    public partial class BubbleTextInfo
    {
        public uint id;
        public LangText text;
    }
}
