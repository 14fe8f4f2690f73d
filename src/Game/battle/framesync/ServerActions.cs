public static partial class ProtoC
{
    public partial class Action
    {
        public partial class BODY
        {
            [Record]
            public partial class PutUnit
            {
                public ushort level;
                public long exp;
                public List<Item> bagList; // the bags themselves
                public List<Item> bag; // what is in them
                public List<Item> equips;
                public List<EquipedSkill> skills;
                public List<EquipFashionData> fashionData;
                public List<MopanCell> mopanData;
                public List<MaxFloorData> maxFloorData;
                public CharacterDetailData charDetailData;
                public int bopiCount;
                public uint handbookExp;
                public int currentTreeIndex;
                public List<TalentData> currentTalentList;
                public List<TalentData> yellowTalentList; // talents that count in every tree
                public byte joinTeam; // not 0 to join a team on arrival
                public int inviterUserID; // 0 for none
                public byte demandQuality;
                public long tutorialFlagMask;
                public UnitBattleData data; // the state from the battle before
                public int world;
                public List<GuildSkillsData> guildSkills;
                public UTF8String guildName;
                public UTF8String guildRealName;
                public byte guildIcon;
                public List<Item> amulets;
                public List<Item> chips;
                public uint characterMaxLevel;
                public uint maxDifficult;
            }

            [Record]
            public partial class ChangeFashion
            {
                public List<EquipFashionData> equipFashionDatas; // one entry for each slot
            }

            [Record]
            public partial class UpdateBattleData
            {
                public List<BattleDataInfo> battleDataInfoList;
            }

            [Record]
            public partial class ServerUpdateUnitItem
            {
                public byte bagType; // BAG_TYPE
                public Item item; // a count of 0 empties the place
                public int itemVersion;
            }

            [Record]
            public partial class ServerUpdateBattleItem
            {
                public Item item; // a count of 0 takes it off the floor
            }

            [Record]
            public partial class ServerUpdateIncreaseData
            {
                public IncreaseData increaseData;
            }

            [Record]
            public partial class ServerUpdateUnitMoney
            {
                public byte type; // CHARACTER_CASH_TYPE
                public int value; // the new balance
            }

            [Record]
            public partial class ServerClearBag
            {
                public byte bagType; // BAG_TYPE
                public int bagIndex; // -1 for every bag
            }

            [Record]
            public partial class ServerUpdateUnitMopan
            {
                public MopanCell mopanCell;
            }

            [Record]
            public partial class ServerUpdateBattleExtractor
            {
                public int level;
            }

            [Record]
            public partial class ServerUnlockPlayer;

            [Record]
            public partial class ServerUpdateUnitHandBook
            {
                public uint unlockHandBookID;
                public uint addExp;
            }

            [Record]
            public partial class ServerUseTalent
            {
                public int treeIndex; // counted from 0
                public List<TalentData> dataList;
            }

            [Record]
            public partial class ServerTalentLevelUp
            {
                public TalentData data;
            }

            [Record]
            public partial class ServerTalentReset;

            [Record]
            public partial class ServerReName
            {
                public UTF8String name;
            }
        }
    }
}
