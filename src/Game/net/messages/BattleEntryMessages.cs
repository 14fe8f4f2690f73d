public static partial class ProtoC
{
    /// <summary>Creates a battle for the chosen floor.</summary>
    [Message(3)]
    public partial class P_CB_CreateBattle_Req
    {
        public int floor;
        public byte instanceType; // the floor's difficulty
        public byte battleType;
        public bool isMatch;
        public byte mode;
        public int startFloor;
        public List<UnitHpInfo> unitHpInfo; // hit points carried over from the last floor
        public uint raidID;
        [Secret] public string password;
        public int level;
        public List<int> teamInfo; // user ids of the party
        public string reason; // what led here, such as "login" or "gohome"
    }

    /// <summary>Answers a request, or announces a battle that the server made for the player on its own.</summary>
    [Message(15)]
    public partial class P_BC_CreateBattle_Ack
    {
        public string Code; // "ERROR_OK" or the name of what went wrong
        public string battleID;
        public int floor;
        public string server; // address of the battle's server
    }

    [Message(16)]
    public partial class P_CB_EnterBattle_Req
    {
        public string battleID;
        public byte demandQuality; // item quality from which the player takes part in rolls
        public long tutorialFlagMask; // the tutorial steps already done
    }

    [Message(11)]
    public partial class P_BC_EnterBattle_Ack
    {
        public string Code; // "ERROR_OK" or the name of what went wrong
    }

    /// <summary>Tells that the battle is loaded on the client.</summary>
    [Message(22)]
    public partial class P_CB_BattleReady_Ntf
    {
        public bool putUnit; // whether the player's hero joins the battle
        public byte demandQuality;
        public long tutorialFlagMask;
    }

    /// <summary>Tells that the battle's scene is open and the battle runs.</summary>
    [Message(7)]
    public partial class P_CB_LoadBattleFinish_Ntf;

    /// <summary>Starts the frame clock.</summary>
    [Message(10)]
    public partial class P_BC_BattleStart_Brd;

    [Message(24)]
    public partial class P_CB_LeaveBattle_Req;

    [Message(23)]
    public partial class P_BC_LeaveBattle_Ack
    {
        public string Code;
    }

    [Message(53)]
    public partial class P_BC_NextFloor_Ntf
    {
        public string battleID;
        public string server;
        public long userID;
        public int characterIndex;
    }

    /// <summary>Where the account last played: the battle it was in and the one it was loading.</summary>
    [Message(302)]
    public partial class P_BC_LastBattleInfo_Ntf
    {
        public byte characterIndex;
        public string battleID;
        public string address;
        public string battleIDLoading;
        public string addressLoading;
        public byte battleTypeLoading;
    }

    /// <summary>Tells which battle the player is about to load.</summary>
    [Message(544)]
    public partial class P_CB_SetLoadingBattle_Req
    {
        public string battleID;
        public int inviterUserID;
        [Secret] public string password;
        public string reason;
        public string server;
    }

    [Message(545)]
    public partial class P_BC_SetLoadingBattle_Ack
    {
        public ushort code;
    }

    /// <summary>Joins a running team raid that has room.</summary>
    [Message(332)]
    public partial class P_CB_QuickJoinBattle_Req
    {
        public int raidID;
        public byte instanceType;
    }

    /// <summary>Where to go follows only on success.</summary>
    [Message(331)]
    public partial class P_BC_QuickJoinBattle_Ack
    {
        [EndsUnless(0)] public ushort code; // 1 failed, 2 no battle to join
        public string battleID;
        public string address;
    }

    [Message(336)]
    public partial class P_CS_JoinWaitRoom_Req
    {
        public string battleID;
    }

    [Message(337)]
    public partial class P_SC_JoinWaitRoom_Ack
    {
        public ushort code;
    }

    /// <summary>The server has corrected the battle; a new one follows.</summary>
    [Message(395)]
    public partial class P_SC_ResetBattle_Ntf;
}
