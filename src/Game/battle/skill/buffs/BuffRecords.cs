public static partial class ProtoC
{
    [Record]
    public partial class BuffInfo
    {
        public uint id;
        public string name;
        public LangText desc;
        public string templatePath; // the buff's definition file
        public string autoDeletePath; // combine script for when it expires
        public string forceDeletePath; // combine script for when it is stopped
        public List<BuffVfxInfo> effectRules;
        public byte frameExecute; // 0: the buff is only a marker and its templates don't run
        public byte maxLayer;
        public byte triggerLayer;
        public byte triggerCostLayer;
        public byte gain; // not 0 for a beneficial buff
        public byte canDispel;
        public byte restrictEffect;
        public byte pile; // 1: one stack for each originator
        [RowOf<SkillTagInfo>] public List<ushort> skillTagList;
        public byte passFloorReset;
        public bool lockAction;
        public bool passFloorRemove;
    }

    /// <summary>The attributes that replace a buff granted by equipment.</summary>
    [Record]
    public partial class BuffTransInfo
    {
        [RowOf<BuffInfo>] public uint id;
        public List<ItemAttr> attrList;
    }
}
