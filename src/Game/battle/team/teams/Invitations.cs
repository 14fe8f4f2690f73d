public static partial class ProtoC
{
    /// <summary>An invitation to a team, or to go to the next floor with it.</summary>
    [Record]
    public partial class FriendInvitation
    {
        public Handle inviter;
        public uint startFrame;
        public uint duration; // milliseconds
    }

    /// <summary>An invitation into the battle that a teammate has entered.</summary>
    [Record]
    public partial class GoNextBattleInvite
    {
        public UTF8String inviteName;
        public ulong charaterID;
        public string battleID;
        public string server;
        public ushort port;
        public uint startFrame;
        public uint duration; // milliseconds

        /// <summary>Whether both are the same invite. Port and duration don't take part.</summary>
        public static bool compare(GoNextBattleInvite? lhs, GoNextBattleInvite? rhs) => lhs?.identity == rhs?.identity;

        private (string, ulong, string, string, uint) identity => (inviteName, charaterID, battleID, server, startFrame);
    }

    /// <summary>A teammate who has started for the next floor.</summary>
    [Record]
    public partial struct GoTogetherInviteCache
    {
        public UTF8String nickname;
        public uint characterID;
        public uint startFrame;
    }
}
