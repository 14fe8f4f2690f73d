using brav.conf;
using brav.vrk.guild;
using brav.vrk.pay;

namespace brav.vrk.account;

/// <summary>The signed-in player, with one control for each feature of the account.</summary>
[Pending]
public sealed class Account
{
    public int userID;
    public string account = "";

    /// <summary>Signs in again without a password; empty when that isn't possible.</summary>
    public string token = "";
    public AccountUserData userData = new();
    public int selectWorldID;
    public int selectCharacterIndex = -1;
    public bool isLogin;
    public byte topDifficult;
    public readonly PayControl paycontrol = new();
    public readonly GuildControl guildControl = new();
    public readonly ActivityControl activityControl = new();

    private readonly List<Character> m_characters = [];

    public List<Character> getCharacterList() => m_characters;

    /// <summary>Names the selected character in reports to the publisher.</summary>
    public string getCharacterCombineID() => $"{userData.userID}_{selectCharacterIndex}";

    public string getCharacterCombineID(ulong characterID) => $"{userData.userID}_{characterID}";

    /// <summary>Names the world in reports to the publisher.</summary>
    public string getZoneID() => $"{GMConfig.Instance.channel}_{selectWorldID}";
}
