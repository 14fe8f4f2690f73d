public static partial class ProtoC
{
    /// <summary>Spends attribute points.</summary>
    [Message(309)]
    public partial class P_CS_SetIncrease_Req
    {
        public IncreaseData increaseData;
    }

    [Message(102)]
    public partial class P_SC_SetIncrease_Ack
    {
        public ushort code;
    }

    /// <summary>Takes all spent points back, for a price.</summary>
    [Message(96)]
    public partial class P_CS_ResetIncrease_Req;

    [Message(95)]
    public partial class P_SC_ResetIncrease_Ack
    {
        public ushort code;
    }
}
