/*
 * Drives the client from the launcher by taps and reads the labels that it shows. The constructor
 * brings each test to the start button with the licence accepted; signInByTouch then leads to the
 * role selection. Tests that lose the connection or return to the launcher must pass
 * reachStartButton again before they sign in. Waiting goes through waitFor, which polls between
 * frames.
 */
using brav.conf;
using brav.setting;
using brav.ui;
using Engine;
using Engine.Widgets;
using game;
using game.ui.common;
using game.ui.uidata;
using LocalServer.Game;
using static game.ui.uidata.LoginUIData;

/// <summary>From the login screen to the camp by touch, and the refusals on the way.</summary>
public sealed class LoginFlowTests : ClientFixture
{
    private const string LOGIN = UIPaths.LOGIN + "/";
    private const string SLOT = UIPaths.SELECT_ROLE + "/anchor/roles/grid/charInfo (0)/";
    private const string CREATE = UIPaths.CREATE_ROLE + "/";

    public LoginFlowTests()
    {
        Assert.True(GMConfig.Instance.blockLoad());
        Scenes.Load("Scenes/Launcher");
        reachStartButton();
        tap(LOGIN + "UserXieyi/checkBox");
    }

    private static LoginUIData? login => UIModule.getInstance().getUIData<LoginUIData>();

    public override void Dispose()
    {
        // These settings are static and outlive the test, so they are put back for the next one,
        // after the client is torn down.
        base.Dispose();
        GameQualitySetting.Instance.commitUserLicence = false;
        (Config.SELECTED_SERVER_IP, Config.SELECTED_SERVER_PORT) = (null, 0);
    }

    [Fact]
    public void A_newcomer_names_and_styles_a_character_and_arrives_in_the_camp()
    {
        // Occupies the name, so that the later attempt to use it is refused as a duplicate.
        addPeer("Taken");
        signInByTouch();
        tap(SLOT + "create/bg2");
        create("私服王", "名称冲突或含有敏感词"); // the downloaded list
        // With null, create waits for no message; the sign of refusal is the field itself, where
        // the two offending characters become "**".
        create("外挂王", null); // the word service
        waitFor(() => input("spr_roleName").Value == "**王");
        create("Taken", "创建角色失败：重复昵称");

        tap(CREATE + "bg2/hairStyle/Grid/option (7)");
        tap(CREATE + "bg2/eyeColor/Grid/option (3)");
        // Day 31 is entered before month 2, and the character arrives with day 29: the day is cut
        // to the longest February.
        input("spr_roleDay").Value = "31";
        input("spr_roleMonth").Value = "2";
        create("提灯人", "创建角色成功");
        tap(UIPaths.SELECT_ROLE + "/anchor/button/startgame");
        awaitArrival();

        var look = hero.body.hero.charDetailData.preData;
        Assert.True(battle.floor.isLobby());
        Assert.Equal((7, 3, 2, 29), (look.hair, look.pupilColor, look.month, look.day));
    }

    [Fact]
    public void A_banned_player_is_told_and_may_try_again()
    {
        signInByTouch();
        var name = account.account;
        // The ban is checked at sign-in, so the client goes back to the launcher with a known
        // account first.
        GameCore.returnToLauncher();
        reachStartButton();

        server.Ban(name, TimeSpan.FromDays(1));
        tap(LOGIN + "StartLogin");
        waitForText("你被封号了");
        // A ban of zero length ends the running one, as the sign-in after it shows.
        server.Ban(name, TimeSpan.Zero);
        signInByTouch();
    }

    [Fact]
    public void Maintenance_is_announced_until_it_is_over()
    {
        server.IsClosed = true;
        tap(LOGIN + "StartLogin");
        waitForText("你暂时无法登陆");
        // The first attempt is refused with one text; after a return to the launcher, the client
        // announces the maintenance with another.
        GameCore.returnToLauncher();
        reachStartButton();
        tap(LOGIN + "StartLogin");
        waitForText("游戏正在维护中");

        server.IsClosed = false;
        tap(LOGIN + "StartLogin"); // fetches the flags again
        settle();
        signInByTouch();
    }

    [Fact]
    public void A_refused_token_leads_back_to_the_login_screen()
    {
        signInByTouch();
        // The token is spoilt before the server closes the connection, so that the client comes
        // back with the stale one and is refused.
        account.token = "stale";
        server.Transact(() => new User(server, account.userID).Connection!.Close());
        confirmRepeatedLoginAndSignIn();
    }

    [Fact]
    public void A_second_sign_in_leads_from_the_camp_back_to_the_login_screen()
    {
        enterCamp("ann");
        // Signing in the same account elsewhere pushes the client out of the camp.
        addPeer("ann");
        confirmRepeatedLoginAndSignIn();
    }

    private static TextInput input(string name) => node(CREATE + "bg2/roleinfo/" + name).Need<TextInput>();

    private void reachStartButton()
    {
        settle();
        // The login data can still be missing while the launcher loads, so it is tested before the
        // node is looked up. The announcement must be closed before the start phase is awaited.
        waitFor(() => login != null && node(LOGIN + "Annoucement").Active);
        tap(LOGIN + "Annoucement/close");
        waitFor(() => login!.phase == CurrUIPhase.PressScreenStartGame);
    }

    private void signInByTouch()
    {
        tap(LOGIN + "StartLogin");
        waitFor(() => UIModule.getInstance().getTop() is SelectRoleUIData);
    }

    private void confirmRepeatedLoginAndSignIn()
    {
        waitForText(NetworkStringTable.RepeatLogin!);
        tap(UIPaths.NETWORK_TIP + "/info/button/sprite");
        reachStartButton();
        // The old account must be forgotten by now, or the next sign-in would not prove a fresh
        // start.
        Assert.Null(GameDataCenter.getInstance().currentAccount);
        signInByTouch();
    }

    private void create(string name, string? answer)
    {
        input("spr_roleName").Value = name;
        tap(CREATE + "create/button");
        if (answer != null)
            waitForText(answer);
        step(2);
    }

    /// <summary>
    /// Searches the labels of all windows anew in each poll, counting only visible ones, and
    /// accepts the text as part of a longer one.
    /// </summary>
    private void waitForText(string text) => waitFor(() =>
    {
        var labels = new List<Label>();
        UIRootManager.getInstance().getUIRoot().Node.GetAllBelow(labels);
        return labels.Exists(label => label.Node.ActiveInTree && label.Text.Contains(text));
    });

    /// <summary>Gives web requests the real time that they need.</summary>
    private void waitFor(Func<bool> isDone) => runUntil(() =>
    {
        Thread.Sleep(2);
        return isDone();
    });
}
