public static partial class ProtoC
{
    /// <summary>The player who opens a battle.</summary>
    [Record]
    public partial class UnitInitParam
    {
        public int playerID;
        public byte characterIndex;
        public ushort level;
        public int globalWeightChangeIndex;
        public int newbieWeightChangeIndex;
        public int openingWeightChangeIndex; // positions in the random events' weight tables
        public List<ShopPurchaseRecordItem> shopPurchaseRecord;
    }

    [Record]
    public partial class InitParam
    {
        public UnitInitParam playerData;
        public long randomNum;
        public byte battleType;
        public uint corpseSize;
        public int index;
        public bool teamFlag;
        public byte difficulty;
        public uint currentLevel;
        public WeaponBuffInfo playerWeaponBuff;
        public List<uint> bossBuff;
        public int time;
        public List<UnitHpInfo> unitHpInfo;
        public uint raidID;
    }

    /// <summary>The body of the put-unit action as the server writes it, with the carried state left unparsed.</summary>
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
        public TinyBinary battleData; // the bytes of a UnitBattleData after its length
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
}
