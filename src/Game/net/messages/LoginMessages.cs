public static partial class ProtoC
{
    /// <summary>Asks the login server which game server to use.</summary>
    [Message(435)]
    public partial class P_CS_GetServerAddress_Req;

    [Message(436)]
    public partial class P_SC_GetServerAddress_Ack
    {
        public string ip;
        public ushort port;
    }

    [Message(25)]
    public partial class P_CS_Login_Req
    {
        public string username;
        [Secret] public string password; // MD5 of the typed password, in upper-case hexadecimal
        public string version;
    }

    /// <summary>Signs in by name alone, on debug channels.</summary>
    [Message(191)]
    public partial class P_CS_DebugLogin_Req
    {
        public string username;
        public string version;
    }

    /// <summary>Signs in with the publisher's login token.</summary>
    [Message(262)]
    public partial class P_CS_SvLogin_Req
    {
        public DeviceData deviceData;
        [Secret] public string token;
        public string version;
    }

    [Message(26)]
    public partial class P_SC_Login_Ack
    {
        [EndsUnless(0)] public ushort code;
        public string username;
        public List<AccountUserBriefData> userList; // the account's characters, world by world
        public int newAccount; // 1 on the first sign-in
    }

    [Message(183)]
    public partial class P_CS_CreateAccount_Req
    {
        public string username;
        [Secret] public string password; // MD5 of the typed password, in upper-case hexadecimal
        public string version;
    }

    [Message(81)]
    public partial class P_SC_CreateAccount_Ack
    {
        [EndsUnless(0)] public ushort code;
        public string username;
    }

    /// <summary>Some of the worlds to choose from; several of these may come.</summary>
    [Message(184)]
    public partial class P_SC_WorldList_Ntf
    {
        public List<WorldData> worldList;
    }

    [Message(263)]
    public partial class P_CS_SelectWorld_Req
    {
        public int worldID;
    }

    /// <summary>Answers the choice of a world, and a return with the token.</summary>
    [Message(192)]
    public partial class P_SC_SelectWorld_Ack
    {
        public ushort code;
        public int complain; // when a ban ends
        [OnlyWhen(nameof(code), 0)] public AccountUserData userData;
        [OnlyWhen(nameof(code), 0)][Secret] public string token; // opens the UDP channel and a later return
    }

    /// <summary>Signs in again after the connection broke.</summary>
    [Message(80)]
    public partial class P_CS_LoginToken_Req
    {
        public int userID;
        [Secret] public string token;
        public string version;
        public DeviceData data;
        public bool isSvLogin;
    }

    /// <summary>The server has signed the player out.</summary>
    [Message(79)]
    public partial class P_SC_KickUser_Ntf;

    /// <summary>The playing time allowed to the player is over.</summary>
    [Message(434)]
    public partial class P_SC_WallowKickUser_Ntf;
}
