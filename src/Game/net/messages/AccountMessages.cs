public static partial class ProtoC
{
    [Message(12)]
    public partial class P_SC_MoneyChange_Ntf
    {
        public byte type; // the currency
        public int value; // the new balance
    }

    /// <summary>The character has beaten this boss for the first time.</summary>
    [Message(17)]
    public partial class P_SC_KillBoss_Ntf
    {
        public int bossID;
    }

    /// <summary>One boss killed on the floor, reported with the battle's results.</summary>
    [Message(82)]
    public partial class P_CS_KillBoss_Ntf
    {
        public int userID;
        public byte charIndex;
        public int bossID;
    }

    /// <summary>A text for every player of the world.</summary>
    [Message(97)]
    public partial class P_SC_BroadCastMessage_Ntf
    {
        public UTF8String content;
        public int count; // how often it is shown
        public int interval; // seconds between two showings
        public uint id;
        public int world; // 0 for all worlds
    }

    /// <summary>A debug command for the current battle.</summary>
    [Message(94)]
    public partial class P_SC_BattleCmd_Ntf
    {
        public string cmd;
    }
}
