using brav.conf;
using brav.core;
using brav.ui;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using brav.vrk.quest;
using Engine;
using Engine.Widgets;
using game;
using game.ui.common;
using game.ui.uidata;
using LocalServer;
using LocalServer.Game;
using static game.ui.uidata.LoginUIData;

namespace Game.Tests.ui.screens.login;

/// <summary>From the login screen to the camp by touch, and the refusals on the way.</summary>
public sealed class LoginFlowTests : ClientFixture
{
    private const string LOGIN = UIPaths.LOGIN + "/";
    private const string SLOT = UIPaths.SELECT_ROLE + "/anchor/roles/grid/charInfo (0)/";
    private const string CREATE = UIPaths.CREATE_ROLE + "/";
    private const int BOSS = 2001;

    public LoginFlowTests()
    {
        fetchConfig();
        Scenes.Load("Scenes/Launcher");
        reachStartButton();
        tap(LOGIN + "UserXieyi/checkBox");
    }

    private static LoginUIData? login => UIModule.getInstance().getUIData<LoginUIData>();

    private static bool isChoosingCharacter => UIModule.getInstance().getTop() is SelectRoleUIData;

    private static bool isNetworkTipShown => node(UIPaths.NETWORK_TIP + "/info").Active;

    [Fact]
    public void A_newcomer_names_and_styles_a_character_and_arrives_in_the_camp()
    {
        needExtras();
        addPeer("Taken");
        signInByTouch();
        tap(SLOT + "create/bg2");
        create("私服王", "名称冲突或含有敏感词"); // the downloaded list
        create("外挂王", null); // the word service
        runUntil(() => input("spr_roleName").Value == "**王");
        create("Taken", "创建角色失败：重复昵称");

        tap(CREATE + "bg2/hairStyle/Grid/option (7)");
        tap(CREATE + "bg2/eyeColor/Grid/option (3)");
        input("spr_roleDay").Value = "31";
        input("spr_roleMonth").Value = "2";
        create("提灯人", "创建角色成功");
        var worn = describe(account.getCharacterList()[0].charData.equipData);
        tap(UIPaths.SELECT_ROLE + "/anchor/button/startgame");
        awaitArrival();
        Assert.Equal(stored(player => describe(player.ToSummary().equipData)), worn);

        var look = hero.asHero().charDetailData.preData;
        Assert.True(battle.floor.isLobby());
        Assert.Equal((7, 3, 2, 29), (look.hair, look.pupilColor, look.month, look.day));

        static (int, int, int, int) describe(ProtoC.EquipData equips) => (equips.head, equips.body, equips.mainWeapon, equips.secondWeapon);
    }

    [Theory]
    [InlineData(false, false, "bob")]
    [InlineData(true, false, "bob")]
    [InlineData(false, true, "ann")]
    public void A_new_character_is_selected_until_another_is_tapped(bool losesAnswer, bool tapsAnother, string selected)
    {
        signInByTouch();
        tap(SLOT + "create/bg2");
        create("ann", null);
        settle();
        tap(UIPaths.SELECT_ROLE + "/anchor/roles/grid/charInfo (1)/create/bg2");
        isServerPaused = losesAnswer;
        create("bob", null);
        if (losesAnswer)
            cutDuring(typeof(CreateCharacterCommand), isRequestServed: true);
        runUntil(() => isChoosingCharacter && !isNetworkTipShown);
        if (tapsAnother)
        {
            tap(SLOT + "detailInfo/bg1");
            session.close(); // The next sign-in fills the slots anew.
            runUntil(() => isNetworkTipShown);
            runUntil(() => !isNetworkTipShown);
        }
        tap(UIPaths.SELECT_ROLE + "/anchor/button/startgame");
        awaitArrival();
        Assert.Equal(selected, character.charData.nickname);
    }

    [Fact]
    public void Whoever_registers_by_name_gets_to_the_worlds()
    {
        const string FORM = LOGIN + "OriginLogin/SignupTable/";
        server.IsPlain = true; // sends them after a sign-in only
        GMConfig.Instance.channel = ServerOptions.DebugChannel;
        tap(LOGIN + "StartLogin");
        tap(LOGIN + "OriginLogin/Signup");
        node(FORM + "UserName/spr_userName").Need<TextInput>().Value = "ann";
        node(FORM + "PassWord/spr_password").Need<TextInput>().Value = "lamp";
        tap(FORM + "Button");
        runUntil(() => isChoosingCharacter);
    }

    [Fact]
    public void A_banned_player_is_told_and_may_try_again()
    {
        signInByTouch();
        var name = account.account;
        GameCore.returnToLauncher();
        reachStartButton();

        server.Ban(name, TimeSpan.FromDays(1));
        tap(LOGIN + "StartLogin");
        waitForText("你被封号了");
        server.Ban(name, TimeSpan.Zero);
        signInByTouch();
    }

    [Fact]
    public void Maintenance_is_announced_until_it_is_over()
    {
        server.IsClosed = true;
        tap(LOGIN + "StartLogin");
        waitForText("你暂时无法登陆");
        GameCore.returnToLauncher();
        reachStartButton();
        tap(LOGIN + "StartLogin");
        waitForText("游戏正在维护中");
        settle();

        server.IsClosed = false;
        tap(LOGIN + "StartLogin"); // fetches the flags again
        settle();
        signInByTouch();
    }

    [Fact]
    public void A_refused_token_leads_back_to_the_login_screen()
    {
        signInByTouch();
        account.token = "stale";
        server.Transact(() => new User(server, account.userID).Connection!.Close());
        confirmRepeatedLoginAndSignIn();
    }

    [Fact]
    public void A_second_sign_in_leads_from_the_camp_back_to_the_login_screen()
    {
        enterCamp("ann");
        CommitTip.warning("left open", null);
        CommonUIModule.getInstance().getUIData<BottomTipInfoUIData>()!.addTipData(battle, new ExitTip(hero.handle, []));
        addPeer("ann");
        confirmRepeatedLoginAndSignIn();

        Assert.Empty(node(UIPaths.BOTTOM_TIP + "/tipList").Children);
        tap(UIPaths.SELECT_ROLE + "/anchor/roles/grid/charInfo (3)/deblock/bg2");
        Assert.True(isShown(UIPaths.COMMIT));
    }

    [Fact]
    public void A_kicked_player_stays_signed_out_and_reads_why()
    {
        enterCamp();
        var connection = server.Connections.Single();
        server.Transact(() =>
        {
            connection.Send(new ProtoC.P_SC_WallowKickUser_Ntf());
            connection.Close();
        });
        runUntil(() => login is { shown: true });
        runSeconds(3);
        waitForText(GlobalConfigReader.getInstance().check_timeout);
        Assert.Null(GameDataCenter.getInstance().currentAccount);
    }

    [Theory]
    [InlineData(typeof(CorrectTimeCommand))]
    [InlineData(typeof(LoadBalanceCommand))]
    public void A_connection_cut_on_the_way_to_the_game_server_is_reported_at_once(Type step)
    {
        GameCore.returnToLauncher();
        closeAnnouncement();
        cutDuring(step, isRequestServed: false);
        waitForText("无法连接服务器");
        runUntil(() => login!.phase == CurrUIPhase.PressScreenStartGame);
        signInByTouch();
    }

    [Fact]
    public void The_start_button_finds_a_server_that_was_corrected_since()
    {
        GMConfig.Instance.noticeUrl = "http://127.0.0.1:1/"; // Nobody listens there.
        GMConfig.Instance.areaConfigList.ForEach(area => area.serverConfigList.Clear());
        GameCore.returnToLauncher();
        waitForText("无法连接服务器");
        signInByTouch();
    }

    [Theory]
    [InlineData(typeof(SarvidoLoginCommand))]
    [InlineData(typeof(SelectWorldCommand))]
    [InlineData(typeof(ChangeRecordSelectCharacterIndexCommand))]
    public void A_connection_cut_during_the_sign_in_leaves_the_screen_usable(Type step)
    {
        isServerPaused = true;
        tap(LOGIN + "StartLogin");
        cutDuring(step, isRequestServed: false);
        runUntil(() => !isNetworkTipShown && (isChoosingCharacter || login?.phase == CurrUIPhase.PressScreenStartGame));
        if (!isChoosingCharacter)
            signInByTouch();
        Assert.False(isNetworkTipShown);
    }

    [Fact]
    public void A_character_and_a_slot_survive_their_lost_answers()
    {
        signInByTouch();
        tap(SLOT + "create/bg2");
        session.close();
        runUntil(() => !isNetworkTipShown);
        isServerPaused = true;
        create("提灯人", null);
        cutDuring(typeof(CreateCharacterCommand), isRequestServed: true);
        runUntil(() => isChoosingCharacter && !isNetworkTipShown);
        Assert.Single(account.getCharacterList());

        server.Transact(() => new User(server, account.userID).Record.killBossList.Add(BOSS));
        var price = GlobalConfigReader.getInstance().create_character_cost_list[2];
        server.Transact(() => new User(server, account.userID).Record.mcash = price + 7);
        CommandModule.getInstance().addCommand(new UnlockCharacterCommand(2));
        cutDuring(typeof(UnlockCharacterCommand), isRequestServed: true);
        runUntil(() => node(UIPaths.SELECT_ROLE + "/anchor/roles/grid/charInfo (2)/create").Active);
        Assert.Equal(7, account.userData.mcash);
        Assert.Equal([BOSS], account.userData.killBossList);
    }

    [Fact]
    public void A_second_character_gets_the_slot_that_was_unlocked_out_of_order()
    {
        signInByTouch();
        server.Transact(() => new User(server, account.userID).Record.mcash = 1_000);
        server.Transact(() => new User(server, account.userID).Record.unlockList = [0]); // as in older accounts
        account.setUnlockedCharacters([0]);
        run(new CreateCharacterCommand(new ProtoC.CharacterData { nickname = "ann" }));
        run(new UnlockCharacterCommand(2));
        tap(UIPaths.SELECT_ROLE + "/anchor/roles/grid/charInfo (2)/create/bg2");
        create("提灯人", null);
        runUntil(() => node(UIPaths.SELECT_ROLE + "/anchor/roles/grid/charInfo (2)/detailInfo").Active);
    }

    [Fact]
    public void A_character_can_start_without_equipment()
    {
        signInByTouch();
        GlobalConfigReader.getInstance().init_equip_reward = 0;
        run(new CreateCharacterCommand(new ProtoC.CharacterData { nickname = "ann" }));
        Assert.Empty(server.Transact(() => server.FindPlayer("ann")!.Inventory.In(ProtoC.BAG_TYPE.BT_EQUIP)));
    }

    [Fact]
    public void The_client_recovers_from_a_cut_at_any_request_before_the_camp()
    {
        signInByTouch();
        run(new CreateCharacterCommand(new ProtoC.CharacterData { nickname = "ann" }));
        UIModule.getInstance().close(UIPaths.SELECT_ROLE);
        UIModule.getInstance().open(UIPaths.SELECT_ROLE);
        isServerPaused = true;
        tap(UIPaths.SELECT_ROLE + "/anchor/button/startgame");

        HashSet<Type> interrupted = [];
        while (!isPlaying)
        {
            var request = CommandModule.getInstance().getCurrentCommand();
            if (request is { isAwaitingAnswer: true } && interrupted.Add(request.GetType()))
                cutDuring(request.GetType(), isRequestServed: interrupted.Count % 2 == 0);
            runUntil(() => isPlaying || CommandModule.getInstance().getCurrentCommand() != request);
        }
        Assert.Superset(new HashSet<Type> { typeof(TokenLoginCommand), typeof(CharacterLoads), typeof(EnterBattleCommand) }, interrupted);
    }

    [Fact]
    public void A_connection_cut_while_signing_out_still_leads_to_the_login_screen()
    {
        enterCamp();
        GameCore.returnToLauncher();
        server.Connections.Single().Close();
        reachStartButton();
        signInByTouch();
    }

    private static TextInput input(string name) => node(CREATE + "bg2/roleinfo/" + name).Need<TextInput>();

    /// <summary>Waits for a command, and closes its connection on the server before the answer is sent.</summary>
    /// <param name="isRequestServed">Lets the server handle the request before the cut.</param>
    private void cutDuring(Type command, bool isRequestServed)
    {
        isServerPaused = false;
        runUntil(() => CommandModule.getInstance().getCurrentCommand()?.GetType() == command);
        if (isRequestServed)
        {
            session.sendData();
            server.Step();
            session.close();
            return;
        }
        foreach (var connection in server.Connections)
            connection.Close();
    }

    private void reachStartButton()
    {
        closeAnnouncement();
        runUntil(() => login!.phase == CurrUIPhase.PressScreenStartGame);
    }

    private void closeAnnouncement()
    {
        settle();
        runUntil(() => login != null && node(LOGIN + "Annoucement").Active);
        tap(LOGIN + "Annoucement/close");
    }

    private void signInByTouch()
    {
        tap(LOGIN + "StartLogin");
        runUntil(() => isChoosingCharacter);
    }

    private void confirmRepeatedLoginAndSignIn()
    {
        waitForText(NetworkStringTable.RepeatLogin!);
        tap(UIPaths.NETWORK_TIP + "/info/button/sprite");
        reachStartButton();
        Assert.Null(GameDataCenter.getInstance().currentAccount);
        Assert.All<EventBase>([new KillMonsterEvent(), new LevelUpEvent()], e => Assert.Empty(QuestEventModule.getInstance().getListeners(e)!));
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

    private void waitForText(string text) =>
        runUntil(() => UIRootManager.getInstance().getUIRoot().Node.shownTexts().Any(shown => shown.Contains(text)), text);
}
