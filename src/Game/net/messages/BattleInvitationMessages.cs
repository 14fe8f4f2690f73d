public static partial class ProtoC
{
    /// <summary>Invites a friend into a stage of a team raid.</summary>
    [Message(229)]
    public partial class P_CB_InviteBattle_Req
    {
        public uint userID;
        public int raidID;
        public int subID; // the stage
    }

    [Message(227)]
    public partial class P_BC_InviteBattle_Ack
    {
        public ushort code;
    }

    /// <summary>A friend invites the player to a raid.</summary>
    [Message(226)]
    public partial class P_BC_InvitedBattle_Ntf
    {
        public uint userID;
        public string battleID;
        public byte instanceType;
        public int floor;
        public string server; // address of the battle's server
        public UTF8String nickname;
        public int raidID;
        public int subID; // the stage
    }

    [Message(228)]
    public partial class P_CB_RefuseInviteBattle_Ntf
    {
        public uint userID;
        public byte reason; // 0 declined, 1 raid not unlocked
    }

    [Message(230)]
    public partial class P_BC_RefusedInviteBattle_Ntf
    {
        public uint userID;
        public UTF8String nickname;
        public byte reason; // 0 declined, 1 raid not unlocked
    }
}
