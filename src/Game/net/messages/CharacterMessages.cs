public static partial class ProtoC
{
    [Message(28)]
    public partial class P_CS_CreateCharacter_Req
    {
        public int characterIndex;
        public UTF8String nickname;
        public PreData preData;
    }

    [Message(27)]
    public partial class P_SC_CreateCharacter_Ack
    {
        /// <summary>
        /// A refused creation ends here and gives no characterID.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// Differs from the characterIndex of the request, which is also what
        /// P_CS_SelectCharacter_Req takes; don't select by this id.
        /// </summary>
        public int characterID;
    }

    [Message(85)]
    public partial class P_CS_SelectCharacter_Req
    {
        public int characterIndex;
    }

    [Message(86)]
    public partial class P_SC_SelectCharacter_Ack
    {
        /// <summary>
        /// The detail data follows only a code of 0, so a failed selection leaves nothing to load.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public CharacterDetailData detailData;
    }

    /// <summary>Logs the selected character out.</summary>
    [Message(105)]
    public partial class P_CS_CharacterLogOut_Req;

    [Message(104)]
    public partial class P_SC_CharacterLogOut_Ack
    {
        public ushort code;
    }

    /// <summary>Opens one more slot for a character.</summary>
    [Message(425)]
    public partial class P_CS_UnlockCharSolt_Req
    {
        /// <summary>
        /// A byte here, while creating and selecting a character send the index as an int.
        /// </summary>
        public byte index;
    }

    [Message(424)]
    public partial class P_SC_UnlockCharSolt_Ack
    {
        /// <summary>
        /// Doesn't name the slot; the client has to remember the index it asked for.
        /// </summary>
        public ushort code;
    }

    [Message(558)]
    public partial class P_CS_Rename_Req
    {
        public UTF8String nickname;
    }

    [Message(567)]
    public partial class P_SC_Rename_Ack
    {
        /// <summary>
        /// The accepted name isn't sent back, so the client must keep the requested one until this
        /// code arrives.
        /// </summary>
        public ushort code;
    }

    /// <summary>Asks which character to return to after a guild battle.</summary>
    [Message(738)]
    public partial class P_CS_GetChangeIndex_Req;

    [Message(739)]
    public partial class P_SC_GetChangeIndex_Ack
    {
        /// <summary>
        /// Has no EndsUnless: charIndex is sent even with a failure code, so check the code before
        /// using it.
        /// </summary>
        public ushort code;
        public int charIndex;
    }

    [Message(195)]
    public partial class P_CS_ExpChange_Req
    {
        public int exp;
        public int level;
    }

    [Message(196)]
    public partial class P_SC_ExpChange_Ack
    {
        /// <summary>
        /// Neither exp nor level is echoed; the answer tells only the outcome.
        /// </summary>
        public ushort code;
    }
}
