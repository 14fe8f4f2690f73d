public static partial class ProtoC
{
    [Message(54)]
    public partial class P_CS_GetBagData_Req;

    [Message(55)]
    public partial class P_SC_GetBagData_Ack
    {
        /// <summary>
        /// Any code but 0 ends the message here, before the bags and the count.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public List<Item> bags;
        /// <summary>
        /// Counts the items that follow in P_SC_GetBagData_Ntf, apart from the entries in bags.
        /// </summary>
        public uint itemCount;
    }

    [Message(56)]
    public partial class P_SC_GetBagData_Ntf
    {
        /// <summary>
        /// One part of the items; the parts carry no index or end mark.
        /// </summary>
        public List<Item> items;
    }

    /// <summary>Opens a gift.</summary>
    [Message(29)]
    public partial class P_CS_UserGiftItem_Req
    {
        /// <summary>
        /// Needed together with pos, which names a place only within one bag.
        /// </summary>
        public byte bagIndex;
        public int pos;
    }

    [Message(30)]
    public partial class P_SC_UserGiftItem_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Opens a gift whose content the player picks.</summary>
    [Message(710)]
    public partial class P_CS_UserOptGiftItem_Req
    {
        public byte bagIndex;
        public int pos;
        /// <summary>
        /// Choices by their index in the gift, not by item id.
        /// </summary>
        public List<int> selectedIndexes;
        public int useNumber;
    }

    [Message(709)]
    public partial class P_SC_UserOptGiftItem_Ack
    {
        /// <summary>
        /// Only a code of 0 is followed by the item version.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }
}
