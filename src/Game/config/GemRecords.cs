public static partial class ProtoC
{
    [Record]
    public partial class GemInfo
    {
        public uint id;
        [SpriteName] public string icon;
        public LangText name;
        public LangText desc;
    }

    [Record]
    public partial class GemGenerateGroupInfo
    {
        public uint id;
        public string name;
        [NamedBy<GEM_TYPE>] public List<GenerateWeightItem> weightList;
    }

    [Record]
    public partial class LayerGenerateGroupInfo
    {
        public uint id;
        public string name;
        public List<GenerateWeightItem> weightList;
    }

    [Record]
    public partial class PosGenerateGroupInfo
    {
        public uint id;
        public string name;
        public List<GenerateWeightItem> weightList;
    }
}
