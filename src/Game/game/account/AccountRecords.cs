using brav.vrk.account;

public static partial class ProtoC
{
    [Record]
    public partial class AccountUserData
    {
        public int userID;
        public byte mask; // not 0 for a developer
        public int mcash;
        public int tcash;
        public int fcash;
        public int vcash;
        public int maxLevel;
        public bool tmpShowBanner;
        public int tmpBackDeadLine; // the end of the returning-player period
        public List<int> killBossList;
        public List<CharacterData> characterList;
        public List<byte> unlockList;
    }

    [Record]
    public partial class AccountUserBriefData
    {
        public int worldID;
        public int userID;
        public List<UTF8String> characterList;
    }

    /// <summary>The part of a custom value that isn't sent to the server.</summary>
    public class CustomData
    {
        public Account.DATA_STATE state;
    }

    /// <summary>An entry of the account's own key-value store.</summary>
    [Record]
    public partial class CustomString : CustomData
    {
        public string key;
        public string value;
    }

    [Record]
    public partial class DeviceData
    {
        public string channel;
        public string osVer;
        public string terminInfo;
        public string mac;
        public string imei;
        public string userId;
        public string game;
        public string oaid;
        public string media;

        public override string ToString() =>
            $"channel={channel}osVer={osVer}terminInfo={terminInfo}mac={mac}imei={imei}userId={userId}"
            + $"game={game}oaid={oaid}media={media}";
    }

    /// <summary>A character's look and birthday.</summary>
    [Record]
    public partial class PreData
    {
        public byte hair;
        public byte hairColor;
        public byte skin;
        public byte pupilColor;
        public byte month;
        public byte day;
    }

    /// <summary>The highest floor reached at a difficulty.</summary>
    [Record]
    public partial class MaxFloorData
    {
        public byte type; // DIFFICULTY_TYPE
        public int floor;
    }

    /// <summary>The items that show on a character, 0 for none.</summary>
    [Record]
    public partial class EquipData
    {
        public int head;
        public int body;
        public int mainWeapon;
        public int secondWeapon;
    }
}
