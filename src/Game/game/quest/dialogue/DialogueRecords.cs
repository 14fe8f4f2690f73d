public static partial class ProtoC
{
    /// <summary>A dialogue, or a tutorial that points at a choice in a menu.</summary>
    [Record]
    public partial class DialogueParam
    {
        public byte type; // DIALOGUE_PARAM_TYPE
        public int index; // the choice, -1 for none
        public uint infoID; // 0 for no dialogue
    }

    [Record]
    public partial class DialogueContext
    {
        public Handle sender;
        public Handle receiver;
    }

    public enum DIALOGUE_PARAM_TYPE : byte
    {
        DPT_DIALOGUE,
        DPT_TUTORIAL,
    }
}
