public static partial class ProtoC
{
    public partial class Action
    {
        public partial class BODY
        {
            [Record]
            public partial class TeamInviteAck
            {
                public Handle unitHandle;
                public Handle targetHandle;
                public int code; // the answer
            }

            [Record]
            public partial class TeamInvite
            {
                public Handle unitHandle;
                public Handle targetHandle;
            }

            [Record]
            public partial class GoTargetBattle
            {
                public ulong friendCharID;
                public string battleID;
                public string ip;
                public ushort port;
                public bool agree;
            }

            [Record]
            public partial class LeaveTeam
            {
                public Handle unitHandle;
                public int teamID;
            }

            [Record]
            public partial class ReviveFriend
            {
                public Handle friendHandle;
            }

            [Record]
            public partial class NextFloorInvite
            {
                public UTF8String nickname;
                public ulong characterID;
                public string battleID;
                public string ip;
                public string port;
            }

            [Record]
            public partial class Revive
            {
                public Handle unitHandle;
                public byte type; // 1 costs a revive coin
            }

            [Record]
            public partial class MPRaidKickPlayer
            {
                public uint targetPlayerID;
            }

            [Record]
            public partial class MPRRaidSelectLevel
            {
                public byte level;
            }

            [Record]
            public partial class DiamondRevive
            {
                public Handle unitHandle;
            }
        }
    }
}
