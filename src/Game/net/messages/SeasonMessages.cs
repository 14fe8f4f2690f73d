public static partial class ProtoC
{
    [Message(248)]
    public partial class P_CS_LoadSeasonInfo_Req;

    [Message(249)]
    public partial class P_SC_LoadSeasonInfo_Ack
    {
        public ushort seasonIndex;
        public ushort weekIndex;
        public int startTime;
        public ushort duration;
        /// <summary>
        /// This and deadline are the pair that P_SC_SeasonCardChange_Ntf sends again later, so both
        /// places must be kept in step.
        /// </summary>
        public byte card;
        public int deadline;
        /// <summary>
        /// Level and exp are likewise the pair that P_SC_SeasonExpChange_Ntf renews after loading.
        /// </summary>
        public byte level;
        public uint exp;
        public List<SeasonLevelAwardLog> awardLogs;
    }

    /// <summary>Buys season experience; the new level follows.</summary>
    [Message(255)]
    public partial class P_CS_BuySeasonExp_Req
    {
        public uint exp;
    }

    [Message(257)]
    public partial class P_SC_BuySeasonExp_Ack
    {
        /// <summary>
        /// Brings no level or exp, so a purchase shows its effect only when
        /// P_SC_SeasonExpChange_Ntf arrives.
        /// </summary>
        public ushort code;
    }

    [Message(259)]
    public partial class P_SC_SeasonExpChange_Ntf
    {
        public byte level;
        public uint exp;
    }

    [Message(258)]
    public partial class P_CS_TakeSeasonAward_Req
    {
        /// <summary>
        /// A list, so several rewards can be taken with one request; the ack has one code for all
        /// of them.
        /// </summary>
        public List<TakeSeasonRewardData> datas;
    }

    [Message(256)]
    public partial class P_SC_TakeSeasonAward_Ack
    {
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// Only in the body when code is 0; after a failure it holds nothing from the server.
        /// </summary>
        public int itemVersion;
    }

    [Message(250)]
    public partial class P_SC_SeasonCardChange_Ntf
    {
        public byte card;
        public int deadline;
    }

    /// <summary>Debug: grants a season card.</summary>
    [Message(251)]
    public partial class P_CS_Debug_BuySeasonCard_Req
    {
        public byte card;
    }

    [Message(252)]
    public partial class P_SC_Debug_BuySeasonCard_Ack
    {
        public ushort code;
    }
}
