public static partial class ProtoC
{
    [Message(267)]
    public partial class P_CS_LoadActivity_Req;

    [Message(268)]
    public partial class P_SC_LoadActivity_Ack
    {
        /// <summary>
        /// Doesn't cut the message short: both fields below are sent whatever the code is.
        /// </summary>
        public ushort code;
        public PassActivityData passActivityData; // the activity battle passed last
        public List<Activity> activityList;
    }

    [Message(280)]
    public partial class P_SC_ActivityInfo_Ntf
    {
        /// <summary>
        /// Same elements as the list in P_SC_LoadActivity_Ack, but sent without a request.
        /// </summary>
        public List<Activity> activityList;
    }
}
