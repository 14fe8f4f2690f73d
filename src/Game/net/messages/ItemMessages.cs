public static partial class ProtoC
{
    [Message(301)]
    public partial class P_CS_MoveItem_Req
    {
        public byte fromBagType;
        public int fromBagIndex;
        public int fromPos;
        public byte toBagType;
        public int toBagIndex;
        public int toPos;
    }

    [Message(296)]
    public partial class P_SC_MoveItem_Ack
    {
        public ushort code;
        public int itemVersion;
    }

    [Message(299)]
    public partial class P_CS_ArrangeBag_Req
    {
        public byte bagType;
        public int bagIndex;
    }

    [Message(298)]
    public partial class P_SC_ArrangeBag_Ack
    {
        public ushort code;
        public int itemVersion;
    }

    [Message(297)]
    public partial class P_CS_PickItem_Req
    {
        public string uuid;
    }

    [Message(300)]
    public partial class P_SC_PickItem_Ack
    {
        public ushort code;
        public int itemVersion;
    }

    [Message(307)]
    public partial class P_CS_DropItem_Req
    {
        public byte bagType;
        public int bagIndex;
        public int pos;
        public int count;
    }

    [Message(306)]
    public partial class P_SC_DropItem_Ack
    {
        public ushort code;
        public int itemVersion;
    }

    /// <summary>A slot's new content.</summary>
    [Message(84)]
    public partial class P_SC_UpdateItem_Ntf
    {
        public byte bagType; // the kind of container
        public Item item;
        public int itemVersion;
    }

    /// <summary>A slot is now empty.</summary>
    [Message(83)]
    public partial class P_SC_DeleteItem_Ntf
    {
        public byte bagType; // the kind of container
        public int bagIndex;
        public int pos;
        public int itemVersion;
    }

    /// <summary>One slot that changed during a battle.</summary>
    [Message(209)]
    public partial class P_CS_SaveItem_Ntf
    {
        public byte bagType;
        public List<Item> items; // the slot's item, alone; an empty one for an empty slot
    }

    /// <summary>The items a new hero starts with.</summary>
    [Message(305)]
    public partial class P_BC_BornEquips_Ntf
    {
        public List<Item> items;
    }
}
