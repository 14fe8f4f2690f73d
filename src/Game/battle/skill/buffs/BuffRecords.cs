public static partial class ProtoC
{
    [Record]
    public partial class BuffInfo
    {
        public uint id;
        public string name;
        public LangText desc;
        public string templatePath; // the buff's definition file
        public string autoDeletePath; // combine script for when it ends by itself
        public string forceDeletePath; // combine script for when it is stopped
        public List<BuffVfxInfo> effectRules;
        public byte frameExecute; // 0: the buff works only by being there
        public byte maxLayer;
        public byte triggerLayer;
        public byte triggerCostLayer;
        public byte gain; // not 0: does good
        public byte canDispel;
        public byte restrictEffect;
        public byte pile; // 1: one stack for each originator
        [RowOf<SkillTagInfo>] public List<ushort> skillTagList;
        public byte passFloorReset;
        public bool lockAction;
        public bool passFloorRemove;
    }

    /// <summary>The attributes that a buff from equipment gives in its place.</summary>
    [Record]
    public partial class BuffTransInfo
    {
        [RowOf<BuffInfo>] public uint id;
        public List<ItemAttr> attrList;
    }
}
