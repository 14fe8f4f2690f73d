public static partial class ProtoC
{
    public partial class Action
    {
        public partial class BODY
        {
            [Record]
            public partial class EnterSummation
            {
                public Handle unitHandle;
            }

            [Record]
            public partial class UnitLeaveBattle
            {
                public string battleID; // where the hero goes next
                public string serverAddress;
                public byte battleType;
                public string reason;
                public bool leaveTeam;
            }

            [Record]
            public partial class BattlePass
            {
                public byte difficulty;
                public int floor;
            }

            [Record]
            public partial class UnitPrepareExit;

            [Record]
            public partial class NextFloor
            {
                public string battleID;
                public string server;
                public int userID;
                public int characterIndex;
            }

            [Record]
            public partial class ServerAddKillBoss
            {
                public int bossID;
            }
        }
    }
}
