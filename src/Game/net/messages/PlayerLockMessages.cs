public static partial class ProtoC
{
    /// <summary>The player's data is saved, and the hero may act again.</summary>
    [Message(426)]
    public partial class P_BC_Unlock_Ntf;

    /// <summary>Asks again to be unlocked.</summary>
    [Message(427)]
    public partial class P_CB_RefreshUnlock_Ntf;

    /// <summary>Debug: unlocks the player.</summary>
    [Message(428)]
    public partial class P_CB_DebugUnlock_Req;

    [Message(429)]
    public partial class P_BC_DebugUnlock_Ack
    {
        public ushort code;
    }
}
