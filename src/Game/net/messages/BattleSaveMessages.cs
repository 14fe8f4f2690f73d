public static partial class ProtoC
{
    /// <summary>Asks for the battle's state at a frame, for a player who joins.</summary>
    [Message(5)]
    public partial class P_BC_BattleSaveData_Req
    {
        public uint frame;
        public long userID;
        public int characterIndex;
    }

    /// <summary>Announces the state; its pieces follow.</summary>
    [Message(18)]
    public partial class P_CB_BattleSaveData_Ack
    {
        public uint frame;
        public long totalSize;
        public long userID;
        public int characterIndex;
    }

    /// <summary>One piece of the state.</summary>
    [Message(9)]
    public partial class P_CB_BattleSaveData_Ntf
    {
        public TinyBinary data;
        public long userID;
        public int characterIndex;
    }

    /// <summary>Announces the state of the battle that this player joins.</summary>
    [Message(21)]
    public partial class P_BC_BattleSaveDataStart_Ntf
    {
        public uint frame;
        public long totalSize;
    }

    /// <summary>One piece of that state.</summary>
    [Message(20)]
    public partial class P_BC_BattleSaveData_Ntf
    {
        public TinyBinary data;
    }

    /// <summary>A battle's state in a log file; never sent.</summary>
    [Message(6)]
    public partial class P_CB_TestBattleData_Ntf
    {
        public Battle battle;
    }

    /// <summary>One frame's actions in an action file; never sent.</summary>
    [Message(14)]
    public partial class P_CB_TestActionData_Ntf
    {
        public uint frameNum;
        public List<Action> action;
    }

    /// <summary>The automatic save on this device; never sent. Keep it private: it holds the login token.</summary>
    [Message(119)]
    public partial class P_CB_SaveBattleData_Ntf
    {
        public string version;
        public string ip;
        public ushort port;
        public string username;
        [Secret] public string token;
        public ulong characterID;
        public byte reviveCount;
        public Battle battle;
    }
}
