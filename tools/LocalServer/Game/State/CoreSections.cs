namespace LocalServer.Game;

/// <summary>The index of all users and characters.</summary>
[Record]
public sealed partial class Census
{
    public const int FirstUserID = 1001;

    public int nextUserID = FirstUserID;
    public List<Entry> characters = [];

    public Entry? Find(string nickname) => characters.Find(entry => entry.nickname.ToString() == nickname);

    [Record]
    public sealed partial class Entry
    {
        public int userID;
        public byte index;
        public UTF8String nickname;
    }
}

[Record]
public sealed partial class AccountRecord
{
    public int userID; // 0 until the account has signed in or registered
    public string passwordHash = ""; // empty for an account that signs in by name alone
    public int bannedUntil;
}

[Record]
public sealed partial class UserRecord
{
    public UTF8String accountName = "";
    public string tokenHash = "";
    public int lastCharacterIndex;
    public int mcash;
    public int tcash;
    public int fcash;
    public int vcash;
    public int guildCash;
    public List<int> killBossList = [];
    public List<byte> unlockList = [0, 1]; // the character slots that cost nothing
}

/// <summary>A character's progress, apart from its items and its <see cref="CharacterDetailData"/>.</summary>
[Record]
public sealed partial class CharacterProgress
{
    public List<EquipedSkill> skills = [];
    public List<MaxFloorData> maxFloorData =
        [.. Enumerable.Range(0, (int)DIFFICULTY_TYPE.DT_COUNT).Select(type => new MaxFloorData { type = (byte)type })];
    public List<EquipFashionData> fashions = EquipFashionData.createSet([]);
    public int bopiCount;
    public int globalWeightChangeIndex;
    public int newbieWeightChangeIndex;
    public int openingWeightChangeIndex;

    public void RaiseMaxFloor(byte difficulty, int floor)
    {
        foreach (var best in maxFloorData.Where(best => best.type == difficulty))
            best.floor = Math.Max(best.floor, floor);
    }
}

[Record]
internal sealed partial class StoredItems
{
    public List<Entry> entries = [];

    [Record]
    internal sealed partial class Entry
    {
        public byte bagType;
        public Item item;
    }
}
