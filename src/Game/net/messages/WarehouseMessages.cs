public static partial class ProtoC
{
    /// <summary>Loads the warehouse; bags and items follow in parts.</summary>
    [Message(74)]
    public partial class P_CS_GetWarehouseData_Req;

    [Message(72)]
    public partial class P_SC_GetWarehouseData_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int buyBagCount; // bag slots bought
        public int bagCount; // bags to come
        public int itemCount; // items to come
    }

    [Message(71)]
    public partial class P_SC_WarehouseBagsData_Ntf
    {
        public List<Item> bags;
    }

    [Message(73)]
    public partial class P_SC_WarehouseItemsData_Ntf
    {
        public List<Item> items;
    }

    /// <summary>Buys one more bag slot. It is sent without a body.</summary>
    [Message(75)]
    public partial class P_CS_BuyBag_Req
    {
        public List<Item> items;
    }

    [Message(78)]
    public partial class P_SC_BuyBag_Ack
    {
        public ushort code;
    }
}
