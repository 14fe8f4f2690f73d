/*
 * Samples of the way from the title to a chosen character: login phases, server and world lists,
 * and selecting, creating and renaming a role. LoginSampleBase empties the server configuration,
 * opens the login screen in a given phase and lets fill add the data for it. The role samples put
 * an account or character into GameDataCenter before opening their screen. The last classes go on
 * from a login sample by tapping one of its nodes.
 */
using System.Text.Json;
using brav.conf;
using brav.vrk.account;
using game.ui.uidata;
using static game.ui.uidata.LoginUIData;

namespace game.ui.samples;

/// <summary>The login screen without a server: no announcements to fetch, and nothing to connect to.</summary>
public abstract class LoginSampleBase(CurrUIPhase phase) : ScreenSample
{
    protected override void open()
    {
        showScene("Scenes/TitleBackdrop");
        // The configuration is emptied before the screen opens, so that the screen doesn't start
        // from real entries.
        GMConfig.Instance.noticeUrl = "";
        GMConfig.Instance.channel = 0;
        GMConfig.Instance.areaConfigList.Clear();
        UIModule.getInstance().open(UIPaths.LOGIN);
        var login = UIModule.getInstance().getUIData<LoginUIData>()!;
        // The phase comes before fill, so the overrides work on a screen that is already in it.
        login.showPhase(phase);
        fill(login);
    }

    /// <summary>
    /// Left empty for phases that need no data.
    /// </summary>
    protected virtual void fill(LoginUIData login) { }
}

[SampleOf(UIPaths.LOGIN)]
public sealed class LoginSample() : LoginSampleBase(CurrUIPhase.PressScreenStartGame);

[SampleOf(UIPaths.LOGIN + " account")]
public sealed class LoginAccountSample() : LoginSampleBase(CurrUIPhase.InputAccountPassWord);

[SampleOf(UIPaths.LOGIN + " announcements")]
public sealed class LoginAnnouncementsSample() : LoginSampleBase(CurrUIPhase.Annoucement)
{
    private const int PUBLISHED = 1_790_000_000;
    private const string NEWS = "亲爱的提灯人：\n\n新赛季「霜语峡谷」已经开启。\n\n[F0A43C]◆ 新的首领[-]\n峡谷深处的冰冠女王已经苏醒，击败她即可获得专属武器。\n\n"
        + "[F0A43C]◆ 平衡调整[-]\n双手剑的蓄力时间缩短，法杖的法力消耗降低。\n\n愿灯火与你同在。";

    protected override void fill(LoginUIData login)
    {
        // Sets the clock to the moment of publication and keeps the time zone, so that the
        // announcements look the same on any day.
        time.reset(PUBLISHED, time.timeZone);
        string[] titles = ["新赛季开启", "周末双倍经验活动", "停服维护公告", "公平游戏声明"];
        // show takes JSON text: an array of objects with title, content and time. All four
        // announcements share one text and differ in title only.
        login.announcements.show(JsonSerializer.Serialize(titles.Select(title => new { title, content = NEWS, time = PUBLISHED })));
    }
}

[SampleOf(UIPaths.LOGIN + " servers")]
public sealed class LoginServersSample() : LoginSampleBase(CurrUIPhase.ChooseServer)
{
    protected override void fill(LoginUIData login)
    {
        // The areas are built first and their servers have ping results by then, so the automatic
        // choice that follows has them to work with.
        login.servers.initServerList([area("华东", "余烬之地", "霜语峡谷", "暮色王庭", "回音港", "无光之渊"), area("华南", "赤砂荒原")]);
        login.servers.autoSelectAreaServer();
        login.servers.showList();
    }

    private static AreaConfig area(string name, params string[] servers)
    {
        var area = new AreaConfig { areaName = name };
        // The name doubles as the address, which gives each server its own key for the ping
        // records; the port is left at its default.
        area.serverConfigList.AddRange(servers.Select(server => new ServerConfig { name = server, ip = server }));
        area.serverConfigList.ForEach(answerPing);
        return area;
    }

    private static void answerPing(ServerConfig server)
    {
        // Records a ping that starts and ends at once and was reachable, in the order a real one
        // would take. The reset then drops whatever commands are queued, so none is left to run.
        var pings = GameDataCenter.getInstance().reqPingControl;
        pings.updatePing(server.ip, server.port);
        pings.updatePingStartTimeStamp(server.ip, server.port);
        pings.updatePingEndTimeStamp(server.ip, server.port, isReachable: true);
        CommandModule.getInstance().reset();
    }
}

[SampleOf(UIPaths.LOGIN + " worlds")]
public sealed class LoginWorldsSample() : LoginSampleBase(CurrUIPhase.ChooseWorld)
{
    protected override void fill(LoginUIData login)
    {
        string[] names = ["一区 · 初火", "二区 · 长夜", "三区 · 破晓"];
        // The account has a character in world 1 only, so the list shows one world with a
        // character and two without. World ids are the index plus one.
        var account = new Account { accountUserBriefDataList = [new() { worldID = 1, characterList = ["提灯人"] }] };
        login.worlds.show([.. names.Select((name, index) => new WorldData { worldID = index + 1, desc = name })], account);
        login.worlds.showList();
    }
}

[SampleOf(UIPaths.LOGIN_WARNING)]
public sealed class LoginWarningSample : ScreenSample
{
    protected override void open() => UIModule.getInstance().open(UIPaths.LOGIN_WARNING);
}

[SampleOf(UIPaths.SELECT_ROLE)]
public sealed class SelectRoleSample : ScreenSample
{
    protected override void open()
    {
        showScene("Scenes/RoleBackdrop");
        // The local variable and the data centre hold the same account, so what is set on it below
        // is there when the screen opens.
        var account = GameDataCenter.getInstance().currentAccount = new Account { userData = { mcash = 1_280 } };
        // Three characters are unlocked but only 0 and 1 exist, which leaves 2 unlocked and not
        // yet created.
        account.setUnlockedCharacters([0, 1, 2]);
        account.setInfo([character(0, "夜巡的提灯猎人", level: 12, floor: 5), character(1, "Aurelia", level: 34, floor: 18)]);
        UIModule.getInstance().open(UIPaths.SELECT_ROLE);
    }

    private static CharacterData character(byte id, string name, ushort level, int floor) => new()
    {
        characterID = id,
        nickname = name,
        level = level,
        preData = new PreData { hair = (byte)(3 * id), hairColor = (byte)(4 * id) },
        maxFloorData = [new MaxFloorData { floor = floor }],
    };
}

[SampleOf(UIPaths.SELECT_ROLE + " empty")]
public sealed class SelectRoleEmptySample : ScreenSample
{
    protected override void open()
    {
        showScene("Scenes/RoleBackdrop");
        GameDataCenter.getInstance().currentAccount = new Account();
        // Unlocked characters without any character data give the empty state.
        GameDataCenter.getInstance().currentAccount!.setUnlockedCharacters([0, 1]);
        UIModule.getInstance().open(UIPaths.SELECT_ROLE);
    }
}

[SampleOf(UIPaths.CREATE_ROLE)]
public sealed class CreateRoleSample : ScreenSample
{
    protected override void open()
    {
        showScene("Scenes/RoleBackdrop");
        UIModule.getInstance().open(UIPaths.CREATE_ROLE);
    }
}

[SampleOf(UIPaths.SWAP_NAME)]
public sealed class SwapNameSample : ScreenSample
{
    protected override void open()
    {
        // Only the nickname is filled in, and it has to be there before the screen opens.
        GameDataCenter.getInstance().currentCharacter = new Character { charData = { nickname = "夜巡的提灯猎人" } };
        UIModule.getInstance().open(UIPaths.SWAP_NAME);
    }
}

[SampleOf(UIPaths.GUIDE_COMMENT)]
public sealed class GuideCommentSample : ScreenSample
{
    protected override void open() => UIModule.getInstance().open(UIPaths.GUIDE_COMMENT);
}

[SampleOf(UIPaths.LOGIN + " sign-up")]
public sealed class SignUpSample() : FollowUpSample(UIPaths.LOGIN + " account", "OriginLogin/Signup");

[SampleOf(UIPaths.LOGIN + " age")]
public sealed class AgeNoticeSample() : FollowUpSample(UIPaths.LOGIN, "Age/Button");

/// <summary>
/// Closes the server list after the automatic choice, which leaves the login screen with a server
/// chosen.
/// </summary>
[SampleOf(UIPaths.LOGIN + " server")]
public sealed class ChosenServerSample() : FollowUpSample(UIPaths.LOGIN + " servers", "AreaList/close");

[SampleOf(UIPaths.LOGIN + " world")]
public sealed class ChosenWorldSample() : FollowUpSample(UIPaths.LOGIN + " worlds", "WorldList/close");
