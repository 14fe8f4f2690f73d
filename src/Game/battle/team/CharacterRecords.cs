public static partial class ProtoC
{
    /// <summary>What a character's owner sees before choosing it.</summary>
    [Record]
    public partial class CharacterData
    {
        public ulong characterID;
        public UTF8String nickname;
        public ushort level;
        public PreData preData = new();
        public EquipData equipData = new();
        public List<EquipFashionData> fashionData;
        public List<MaxFloorData> maxFloorData;
    }

    /// <summary>A character's balances and progress.</summary>
    [Record]
    public partial class CharacterDetailData
    {
        public ulong characterID;
        public UTF8String nickname;
        public PreData preData = new();
        public BaseAttrData baseAttrData = new();
        public int gcash;
        public int mcash;
        public int rcash;
        public int level;
        public int exp;
        public int itemVersion;
        public List<int> killBossList = [];
        public int resetIncreaseTimes;
        public List<ShopPurchaseRecordItem> shopPurchaseRecord = [];
        public byte card;
        public int cardDeadline;
        public int createTime;
        public IncreaseData increaseData = new();
        public int worldID;
    }

    /// <summary>A character as the other members of a room see it.</summary>
    [Record]
    public partial class CharacterDataDetail
    {
        public UTF8String nickname;
        public int userID;
        public int charID;
        public int world;
        public int level;
        public byte hair;
        public byte hairColor;
        public byte skin;
        public byte pupilColor;
        public byte card;
        public List<int> head;
        public List<int> body;
        public List<int> mainWeapon;
        public List<int> secondWeapon; // item id and 1 for a flashing item
        public List<int> fashions; // one for each slot, -1 for none
        public List<MaxFloorData> maxFloorData;
        public List<int> killBossList;
        public UTF8String guildName;
    }

    /// <summary>Whether a member of the team room is ready.</summary>
    [Record]
    public partial class CharacterState
    {
        public int userID;
        public bool state;
    }
}
