public static partial class ProtoC
{
    /// <summary>What a battle is built from.</summary>
    [Record]
    public partial class BattleBuildParam
    {
        public byte difficulty; // DIFFICULTY_TYPE
        /// <summary>
        /// Selects the member of body that applies. A new param has 0 here, which is BFT_ADVENTURE.
        /// </summary>
        public byte type; // BATTLEFIELD_TYPE
        public long randomNum; // the battle's random seed
        public byte floorDetailIndex;
        public uint floor;
        public UnitInitParam createrData = new();
        /// <summary>
        /// Set type and the matching member together: with type BFT_ADVENTURE, isTeamAdventure and
        /// BattleContinueControl.open use body.adventure without a null check.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(BATTLEFIELD_TYPE.BFT_ADVENTURE)] public Adventure adventure;
            [Case(BATTLEFIELD_TYPE.BFT_TEAMROOM)] public TeamRoom teamRoom;
            [Case(BATTLEFIELD_TYPE.BFT_TEAMRAID)] public Raid raid;
            [Case(BATTLEFIELD_TYPE.BFT_HUNT)] public Hunt hunt;
            [Case(BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE)] public Activity activity;
            [Case(BATTLEFIELD_TYPE.BFT_LOBBY)] public Lobby lobby;
            public GuildBattle guildBattle;

            [Record]
            public partial class Adventure
            {
                public bool allowMatch;
                public PyxoArray<int> teamInfo;
                /// <summary>
                /// Counts bytes and not characters, so the length of the corpse string can differ
                /// from it.
                /// </summary>
                public uint corpseSize; // bytes of the complete corpse text
                /// <summary>
                /// May be null, which BattleContinueControl.open treats as an empty list; otherwise
                /// the entries fill its currentHpList.
                /// </summary>
                public PyxoArray<UnitHpInfo> unitHpInfo;
                public bool hasTreasure;
                /// <summary>
                /// isTeamAdventure reads it only after type has proved to be BFT_ADVENTURE.
                /// </summary>
                public byte mode; // PlayMode
            }

            [Record]
            public partial class TeamRoom
            {
                public int raidID;
                [Secret] public UTF8String password;
            }

            [Record]
            public partial class Raid
            {
                public int raidID;
                public int level;
            }

            [Record]
            public partial class Hunt
            {
                public int raidID;
                public int configID;
            }

            [Record]
            public partial class Activity
            {
                public int activityID;
            }

            [Record]
            public partial class Lobby
            {
                public int extractorLevel;
            }

            [Record]
            public partial class GuildBattle
            {
                public bool allowMatch;
                public int maxCount;
            }
        }
    }

    /// <summary>
    /// Numbered from 0 in this order, so BFT_ADVENTURE is 0 and BFT_GUILDBATTLE is 7.
    /// BattleBuildParam.type stores the number as a byte, so a member inserted in the middle shifts
    /// the meaning of the later numbers.
    /// </summary>
    public enum BATTLEFIELD_TYPE : byte
    {
        BFT_ADVENTURE,
        BFT_HUNT,
        BFT_CHALLENGE,
        BFT_LOBBY,
        BFT_TEAMROOM,
        BFT_TEAMRAID,
        BFT_ACTIVITYINSTANCE,
        BFT_GUILDBATTLE,
    }
}
