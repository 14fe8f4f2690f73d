public static partial class ProtoC
{
    [Message(513)]
    public partial class P_CS_LoadRealMonthCardData_Req;

    [Message(511)]
    public partial class P_SC_LoadRealMonthCardData_Ack
    {
        /// <summary>
        /// Not marked with EndsUnless, so the cards are part of the message even when the code is
        /// not 0.
        /// </summary>
        public ushort code;
        public List<RealMonthCard> cards;
    }

    [Message(512)]
    public partial class P_SC_RealMonehCardRecharged_Ntf
    {
        public RealMonthCard card;
    }

    [Message(509)]
    public partial class P_CS_TakeRealMonthCardReward_Req
    {
        public uint id;
    }

    [Message(510)]
    public partial class P_SC_TakeRealMonthCardReward_Ack
    {
        /// <summary>
        /// A card already taken today gives 2, which ends the message here, so no itemVersion
        /// follows.
        /// </summary>
        [EndsUnless(0)] public ushort code; // 1 card not owned, 2 already taken today
        public int itemVersion;
    }
}
