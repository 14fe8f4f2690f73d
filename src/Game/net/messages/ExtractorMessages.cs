public static partial class ProtoC
{
    [Message(352)]
    public partial class P_CS_GetExtractorData_Req;

    [Message(351)]
    public partial class P_SC_GetExtractorData_Ack
    {
        public ExtractorData data;
    }

    [Message(496)]
    public partial class P_SC_UpdateExtractorData_Ntf
    {
        public ExtractorData data;
    }

    /// <summary>Pours a magic bottle into the extractor.</summary>
    [Message(60)]
    public partial class P_CS_InjectExtractor_Req
    {
        public byte type; // 1 for a double injection
        public int bagIndex;
        public int pos;
    }

    [Message(101)]
    public partial class P_SC_InjectExtractor_Ack
    {
        [EndsUnless(0)] public ushort code; // 2 no injections left, 3 no bottle, 4 extractor full
        public ExtractorData data;
    }

    [Message(59)]
    public partial class P_CS_ExtractorLevelUp_Req;

    [Message(344)]
    public partial class P_SC_ExtractorLevelUp_Ack
    {
        [EndsUnless(0)] public ushort code;
        public uint finishTime;
    }

    /// <summary>Finishes the running upgrade at once.</summary>
    [Message(349)]
    public partial class P_CS_ExtractorAccelerateLevelUp_Req;

    [Message(350)]
    public partial class P_SC_ExtractorAccelerateLevelUp_Ack
    {
        [EndsUnless(0)] public ushort code;
        public ExtractorData data;
    }

    [Message(345)]
    public partial class P_CS_TakeMagicBottle_Req;

    [Message(347)]
    public partial class P_SC_TakeMagicBottle_Ack
    {
        public ushort code;
    }

    [Message(346)]
    public partial class P_CS_MagicBottleLevelUp_Req
    {
        public int bagIndex;
        public int pos;
    }

    [Message(348)]
    public partial class P_SC_MagicBottleLevelUp_Ack
    {
        public ushort code;
    }
}
