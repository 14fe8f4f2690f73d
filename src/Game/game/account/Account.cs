using brav.conf;
using brav.vrk.account.season;
using brav.vrk.amulet;
using brav.vrk.battle.logic.mail;
using brav.vrk.battle.logic.shop;
using brav.vrk.battle.logic.warehouse;
using brav.vrk.chat;
using brav.vrk.growth;
using brav.vrk.guild;
using brav.vrk.handbook;
using brav.vrk.leTou;
using brav.vrk.pay;
using AccountBoPiControl = brav.vrk.battle.logic.bopi.BoPiControl;

namespace brav.vrk.account;

/// <summary>The signed-in player, with one control for each feature of the account.</summary>
public sealed partial class Account
{
    /// <summary>Asks the battle screen to abandon the current battle.</summary>
    public bool shouldAutoLeave;

    public int userID;

    /// <summary>Used to sign in again after a lost connection. Empty until a world is selected.</summary>
    public string token = "";

    public string account = "";
    public AccountUserData userData = new();

    /// <summary>The account's characters in each world.</summary>
    public List<AccountUserBriefData> accountUserBriefDataList = [];

    // The selected world and its limits:
    public int selectWorldID;
    public byte topDifficult;
    public byte topLevel;

    /// <summary>True from the end of the character's loads until the connection closes.</summary>
    public bool isLogin;

    /// <summary>The connection was renewed because the server didn't answer a load of the character.</summary>
    public bool isLoadingAgain;

    public readonly WareHouseControl warehouseControl = new();
    public readonly MailControl mailControl = new();
    public readonly AccountFriendControl friendControl = new();
    public readonly AccountFashionControl fashionControl = new();
    public readonly AccountSeasonControl seasonControl = new();
    public readonly ActivityControl activityControl = new();
    public readonly AccountMPRaidControl mpraidControl = new();
    public readonly ActivityInstanceControl activityInstance = new();
    public readonly AccountTeamRoomControl teamRoomControl = new();
    public readonly HuntingControl huntingControl = new();
    public readonly PayControl paycontrol = new();

    /// <summary>The character that fights guild battles.</summary>
    public readonly Character guildCharacter = new();

    public readonly AccountConditionCheckControl accountConditionCheckControl;
    public readonly ChatControl chatControl;
    public readonly AccountWuJinControl wujinControl;
    public readonly AccountBoPiControl bopiControl;
    public readonly ShopControl shopControl;
    public readonly DailyRecordControl dailyRecordControl = new();
    public readonly WeeklyRecordControl weeklyRecordControl = new();
    public readonly MonthlyRecordControl monthlyRecordControl = new();
    public readonly OnelyRecordControl onelyRecordControl = new();
    public readonly GrowthControl growth = new();
    public readonly RealMonthCardControl realMonthCardControl = new();
    public readonly HandBookControl handbookControl;
    public readonly LeTouControl leTouControl = new();
    public readonly GuildControl guildControl;
    public readonly DirectGiftControl directGiftControl = new();
    public readonly AmuletControl amuletControl;

    private readonly BattleLogFile m_log = new();

    public Account()
    {
        accountConditionCheckControl = new(this);
        chatControl = new(this);
        wujinControl = new();
        bopiControl = new(this);
        shopControl = new(this);
        handbookControl = new(this);
        guildControl = new(this);
        amuletControl = new(this);
    }

    /// <summary>Identifies the world in reports to the publisher.</summary>
    public string getZoneID() => $"{GMConfig.Instance.channel}_{selectWorldID}";

    /// <summary>Stores a new balance.</summary>
    /// <returns>The change; 0 if the balance belongs to a character and none is selected.</returns>
    public int updateMoney(CHARACTER_CASH_TYPE type, int value) => (type, getCurrentCharDetailData()) switch
    {
        (CHARACTER_CASH_TYPE.CCT_GCASH, { } detail) => replace(ref detail.gcash, value),
        (CHARACTER_CASH_TYPE.CCT_RCASH, { } detail) => replace(ref detail.rcash, value),
        (CHARACTER_CASH_TYPE.CCT_MCASH, _) => replace(ref userData.mcash, value),
        (CHARACTER_CASH_TYPE.CCT_TOKEN, _) => replace(ref userData.tcash, value),
        (CHARACTER_CASH_TYPE.CCT_FCASH, _) => replace(ref userData.fcash, value),
        (CHARACTER_CASH_TYPE.CCT_VCASH, _) => replace(ref userData.vcash, value),
        (CHARACTER_CASH_TYPE.CCT_GUILDCASH, _) => replace(ref guildControl.guildCash, value),
        _ => 0,
    };

    /// <summary>Writes a line to the account's log of the current battle, if that battle is logged.</summary>
    public void addLog(string format, params ReadOnlySpan<FormatValue> args) => m_log.write("account", format, args);

    public void resetLog() => m_log.close();

    private static int replace(ref int balance, int value)
    {
        var change = value - balance;
        balance = value;
        return change;
    }
}
