public static partial class ProtoC
{
    /// <summary>Asks for the next recorded battle to check.</summary>
    [Message(324)]
    public partial class P_CB_ValidateBattle_Req;

    [Message(328)]
    public partial class P_BC_ValidateBattle_Ack
    {
        public ushort code;
        public string battleID;
        public int totalCount; // battles still waiting
    }

    /// <summary>Fetches a recorded battle; its files follow.</summary>
    [Message(323)]
    public partial class P_CB_DownloadBattle_Req
    {
        public string battleID;
    }

    [Message(322)]
    public partial class P_BC_DownloadBattle_Ack
    {
        public ushort code;
    }

    /// <summary>Starts what one player took out of the battle.</summary>
    [Message(321)]
    public partial class P_CB_ValidateGain_Ntf
    {
        public string battleID;
        public uint frameNum;
        public int userID;
        public UTF8String nickname;
        public string useDebugCommand; // the debug commands that the player used
    }

    /// <summary>One gain message, wrapped as a file record.</summary>
    [Message(319)]
    public partial class P_CB_ValidateGainData_Ntf
    {
        public TinyBinary data;
    }

    [Message(320)]
    public partial class P_CB_ValidateGainFinish_Ntf;

    /// <summary>Closes the report on a battle.</summary>
    [Message(333)]
    public partial class P_CB_ValidateBattleFinish_Ntf
    {
        public uint lastGainFrame; // frame of the last gains reported
    }

    [Message(98)]
    public partial class P_CB_TestValidateData_Ntf
    {
        public BattleUnit localUnit;
        public Pool<Item> wareHouseItems;
    }
}
