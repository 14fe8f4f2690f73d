public static partial class ProtoC
{
    [Message(419)]
    public partial class P_CS_LoadRechargeData_Req;

    [Message(420)]
    public partial class P_SC_LoadRechargeData_Ack
    {
        /// <summary>
        /// Without a code field this ack can't report a failure; an empty list and a refused load
        /// look the same here.
        /// </summary>
        public List<PayData> datas;
    }

    [Message(421)]
    public partial class P_SC_RechargeSuccess_Ntf;

    [Message(717)]
    public partial class P_CS_LoadRechargeCount_Req;

    [Message(718)]
    public partial class P_SC_LoadRechargeCount_Ack
    {
        public uint totalRechargeCount;
    }

    [Message(656)]
    public partial class P_SC_LoadRechargeHistoryData_Ntf
    {
        /// <summary>
        /// Handled in BattleSession's notices through onLoadHistoyPayNtf, so it needs no request of
        /// its own and no command waits for it.
        /// </summary>
        public List<RechargeHistoryData> datas;
    }

    /// <summary>Loads the purchases that count for activities.</summary>
    [Message(431)]
    public partial class P_CS_LoadActivityRechargeData_Req;

    [Message(430)]
    public partial class P_SC_LoadActivityRechargeData_Ack
    {
        /// <summary>
        /// Not marked EndsUnless, so datas stays part of the body even when this isn't 0.
        /// </summary>
        public ushort code;
        public List<ActivityRechargeData> datas;
    }

    [Message(432)]
    public partial class P_SC_ActivityRechargeDataChange_Ntf
    {
        /// <summary>
        /// Carries one entry where the load ack carries the list, so it updates what was loaded
        /// before instead of replacing it.
        /// </summary>
        public ActivityRechargeData data;
    }

    /// <summary>The offers made to this account.</summary>
    [Message(640)]
    public partial class P_SC_DirectPayData_Ntf
    {
        public List<DirectPayData> datas;
    }

    [Message(642)]
    public partial class P_SC_DirectPayAvailable_Ntf
    {
        /// <summary>
        /// A single offer of the same type as the list in P_SC_DirectPayData_Ntf.
        /// </summary>
        public DirectPayData data;
    }

    /// <summary>An offer was bought.</summary>
    [Message(641)]
    public partial class P_SC_DirectPayFinish_Ntf
    {
        /// <summary>
        /// Only the id is sent, so the handler has to find the offer among those it already holds.
        /// </summary>
        public uint id;
    }

    /// <summary>Pays with a voucher.</summary>
    [Message(702)]
    public partial class P_CS_VoucherBuy_Req
    {
        public uint payInfoID;
    }

    [Message(705)]
    public partial class P_SC_VoucherBuy_Ack
    {
        public ushort code;
    }
}
