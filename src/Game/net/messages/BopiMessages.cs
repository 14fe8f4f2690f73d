public static partial class ProtoC
{
    /// <summary>How often the player may still explore a monster's remains.</summary>
    [Message(477)]
    public partial class P_CS_GetBopiData_Req;

    [Message(478)]
    public partial class P_SC_GetBopiData_Ack
    {
        public int count;
        public int takeTime;
    }

    /// <summary>Takes the explorations that are due.</summary>
    [Message(480)]
    public partial class P_CS_TakeBopiCount_Req;

    [Message(479)]
    public partial class P_SC_TakeBopiCount_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int count;
    }

    [Message(476)]
    public partial class P_CS_BuyBopiCount_Req;

    [Message(475)]
    public partial class P_SC_BuyBopiCount_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int count;
    }
}
