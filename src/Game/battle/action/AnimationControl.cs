public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class AnimationControl : UnitControlBase
    {
        public List<AnimationRunningParams> runningParams; // one for each layer
        public AnimationPlayInfo currentInfo = new();
        public uint modelID;

        public override bool isEnabled() => (UNIT_TYPE)getOwner().type
            is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS
            or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_CORPSE or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_TRAP or UNIT_TYPE.HT_PET
            or UNIT_TYPE.HT_ZONGZI;
    }

    /// <summary>The animations asked for; the one with the highest priority plays.</summary>
    [Record]
    public partial class AnimationRunningParams
    {
        public FLinkedList<AnimationPlayParam> playParamList;
    }

    [Record]
    public partial class AnimationPlayParam
    {
        public int priority;
        public string stateName;
        public VInt speed;
        public int stopTimestamp; // -1 for never
        public byte type;
        public Handle skillHandle;
    }

    [Record]
    public partial class AnimationPlayInfo
    {
        public AnimationBlendParam blendInfo = new();
        public List<string> layerStates;
        public VInt speed;
        public VInt speedMultiplier;
        public List<int> layerStartTime;
    }

    [Record]
    public partial class AnimationBlendParam
    {
        public byte blendParam;
        public byte forceBlendParam; // 255 when not forced
        public byte rotateSign;
    }
}
