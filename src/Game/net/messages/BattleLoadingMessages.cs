public static partial class ProtoC
{
    [Message(4)]
    public partial class P_BC_BattleInitParam_Ntf
    {
        public InitParam initParam;
    }

    /// <summary>What a new battle is built from.</summary>
    [Message(70)]
    public partial class P_BC_BattleBuildParam_Ntf
    {
        public BattleBuildParam buildParam;
    }

    /// <summary>Announces the two files from which a running battle is rebuilt.</summary>
    [Message(275)]
    public partial class P_BC_BattleSaveFile_Ntf
    {
        public uint frame; // the frame they lead up to
        public long initSize;
        public long actionSize;
    }

    /// <summary>One piece of the battle's initial state.</summary>
    [Message(253)]
    public partial class P_BC_BattleInitFile_Ntf
    {
        public TinyBinary data;
    }

    /// <summary>One piece of the actions since then.</summary>
    [Message(254)]
    public partial class P_BC_BattleActionFile_Ntf
    {
        public TinyBinary data;
    }
}
