public static partial class ProtoC
{
    /// <summary>Loads the mailbox; the mails follow in parts.</summary>
    [Message(171)]
    public partial class P_CS_GetMailList_Req;

    [Message(150)]
    public partial class P_SC_GetMailList_Ack
    {
        /// <summary>
        /// Not marked with EndsUnless, so count is part of the message whatever the code is.
        /// </summary>
        public ushort code;
        /// <summary>
        /// Counts mails, not messages: the mailbox is complete when the sizes of the lists in
        /// P_SC_MailList_Ntf add up to it.
        /// </summary>
        public int count; // number of mails to come
    }

    [Message(148)]
    public partial class P_SC_MailList_Ntf
    {
        public List<MultilingualMailData> mailList;
    }

    [Message(174)]
    public partial class P_SC_UpdateMail_Ntf
    {
        /// <summary>
        /// Has the same shape as a part of the mailbox but is a message of its own, so it must not
        /// be counted towards the total in P_SC_GetMailList_Ack.
        /// </summary>
        public List<MultilingualMailData> mailList;
    }

    [Message(169)]
    public partial class P_CS_ReadMail_Req
    {
        public string id;
    }

    [Message(168)]
    public partial class P_SC_ReadMail_Ack
    {
        /// <summary>
        /// Does not name the mail, so the client has to remember which id it asked about.
        /// </summary>
        public ushort code;
    }

    [Message(145)]
    public partial class P_CS_TakeMailReward_Req
    {
        public List<string> IDList;
        public List<IllegalBagPos> IllegalBagPosList; // places of the hero's unbound items
    }

    [Message(144)]
    public partial class P_SC_TakeMailReward_Ack
    {
        /// <summary>
        /// One code answers for the whole IDList of the request and does not say which mail a
        /// failure concerns.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    [Message(146)]
    public partial class P_CS_DeleteMail_Req
    {
        public List<string> IDList;
    }

    [Message(176)]
    public partial class P_SC_DeleteMail_Ack
    {
        public ushort code;
    }
}
