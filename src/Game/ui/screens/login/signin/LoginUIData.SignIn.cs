using Assets.SarvidoSdk.Bean;
using brav.audio;
using brav.conf;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using Engine;
using sdk;

namespace game.ui.uidata;

// The requests of the screen, and what it does with their answers.
public sealed partial class LoginUIData
{
    private const int SDK_TIMEOUT_SECONDS = 40;

    private bool m_isProcessingLogin;
    private TaskRun? m_loginTimeout;

    private static CommandModule commands => CommandModule.getInstance();

    private static bool isConnected =>
        BattleSessionModule.getInstance().getSession().getLinkState() == SessionC.LINK_STATE.LS_CONNECTED;

    private static void connectIfNeeded()
    {
        if (!isConnected)
            Requests.send(new ConnectCommand(Config.SELECTED_SERVER_IP ?? "", Config.SELECTED_SERVER_PORT));
    }

    private void registerEvents()
    {
        registerEvent<GetWebConfigErrorEvent>(_ => Toast.middle(LoginStringTable.GetServerConfigError));
        registerEvent<LoginFailedEvent>(onLoginFailed);
        registerEvent<CreateUserFailed>(e => LoginStringTable.showRegisterError(e.code));
        registerEvent<CreateUserSuccess>(onCreateUserSuccess);
        registerEvent<ConnectSuccessEvent>(_ => onReconnected());
    }

    private void setProcessingLogin(bool isProcessing)
    {
        m_isProcessingLogin = isProcessing;
        m_licence.setLockChange(isProcessing);
    }

    /// <summary>Shows the spinner until the queue is empty. Shows the start button again if the sign-in got no further.</summary>
    private void waitForServer()
    {
        showPhase(CurrUIPhase.Waiting);
        Run(waitUntilIdle());

        IEnumerator<Wait> waitUntilIdle()
        {
            while (commands.hasCommand())
                yield return Wait.NextFrame;

            // With an account, a lost connection is restored first; onReconnected goes on from there.
            var account = LocalPlayer.account;
            if (phase == CurrUIPhase.Waiting && (account == null || (account.token == "" && isConnected)))
                startOver();
        }
    }

    private void startOver()
    {
        // With an account, the session would take every closed connection for a lost one.
        GameDataCenter.getInstance().clear();
        setProcessingLogin(false);
        showPhase(CurrUIPhase.PressScreenStartGame);
        if (LoginWarningUIData.isEnabled())
            UIModule.getInstance().open(UIPaths.LOGIN_WARNING);
    }

    private void connect(ServerConfig server)
    {
        Config.SELECTED_SERVER_IP = server.ip;
        Config.SELECTED_SERVER_PORT = server.port;
        Config.SELECTED_SERVER_INDEX = server.serverIndex;
        Requests.send(new UpdateFWordCommand());
        Requests.send(new QuietDisconnectCommand());
        Requests.send(new ConnectCommand(server.ip, server.port));
        Requests.send(new LoadBalanceCommand());
        waitForServer();
    }

    /// <summary>The server may have moved, so its new address is fetched before the sign-in goes on.</summary>
    private IEnumerator<Wait> reconnect()
    {
        showPhase(CurrUIPhase.Waiting);
        yield return Wait.For(Run(GMConfig.Instance.asyncLoad(GMConfig.PATIENCE_SECONDS)));
        servers.initServerList(GMConfig.Instance.areaConfigList);
        chooseServer();
        while (phase == CurrUIPhase.Waiting)
            yield return Wait.NextFrame;
        if (phase == CurrUIPhase.PressScreenStartGame && isConnected)
            startLogin();
    }

    /// <summary>Fetches missing flags again first. If that fails, too, the last ones count.</summary>
    private void startLogin()
    {
        if (!isConnected && !m_isProcessingLogin)
            Run(reconnect());
        else if (WebConfig.Instance.hasError)
            Run(fetchFlags(signIn));
        else
            signIn();
    }

    private void signIn()
    {
        if ((WebConfig.Instance.maintaining & WebConfig.ANDROID_MASK) == 0)
        {
            Toast.middle(LoginStringTable.ServerMaintaining);
            Run(fetchFlags());
            return;
        }
        if (!checkMayLogin() || commands.hasCommand())
            return;

        if (GMConfig.Instance.isDebugChannel())
        {
            showPhase(CurrUIPhase.InputAccountPassWord);
            return;
        }
        setProcessingLogin(true);
        m_loginTimeout = Run(loginTimeout());
        SarvidoSdk.Instance.Login(onLoginEvent);
    }

    private static IEnumerator<Wait> fetchFlags(Action? onEnded = null)
    {
        UIModule.getInstance().open(UIPaths.WEB_REQUEST_TIP);
        Requests.send(new GetWebConfigCommand());
        while (commands.hasCommand())
            yield return Wait.NextFrame;
        UIModule.getInstance().close(UIPaths.WEB_REQUEST_TIP);
        onEnded?.Invoke();
    }

    /// <summary>Returns false, and shows the reason as a toast, if a sign-in is not possible now.</summary>
    private bool checkMayLogin()
    {
        if (m_isProcessingLogin)
            return Toast.refuse(LoginStringTable.IsLogining, ToastLocation.Mid);
        if (!m_licence.isAgree)
            return Toast.refuse(LoginStringTable.CommitPrivcy, ToastLocation.Mid);
        return true;
    }

    private IEnumerator<Wait> loginTimeout()
    {
        yield return Wait.Seconds(SDK_TIMEOUT_SECONDS);
        setProcessingLogin(false);
        Toast.low(LoginStringTable.LoginErrorTimeout, ToastLength.Long);
    }

    /// <summary>The answer holds the player's token, so it isn't logged.</summary>
    private void onLoginEvent(string json)
    {
        m_loginTimeout?.Stop();
        var answer = BaseBean.read<LoginCallbackBean>(json);
        setProcessingLogin(answer is { isSuccess: true });
        if (!m_isProcessingLogin)
        {
            Toast.middle(answer?.memo ?? LoginStringTable.ServerLoginErrorUnknown);
            return;
        }

        connectIfNeeded();
        Requests.send(new SarvidoLoginCommand(SarvidoSdkUtils.Instance.sdkToken));
        waitForServer();
        LebianSdk.Instance.openDownload();
    }

    private void loginByName(string name, string password)
    {
        if (!checkMayLogin())
            return;
        setProcessingLogin(true);
        UISfxModule.getInstance().playByName("startGame");
        GameDataCenter.getInstance().clear();
        m_accountPanel.remember(name, password);
        SarvidoSdkUtils.Instance.buildDeviceData(name);
        SarvidoSdkManager.reportAccountLogin();

        connectIfNeeded();
        Requests.send(GMConfig.Instance.isDebugChannel()
            ? new DebugLoginCommand(name, password)
            : new LoginCommand(name, password));
        waitForServer();
    }

    private static void register(string name, string password)
    {
        SarvidoSdkUtils.Instance.buildDeviceData(name);
        connectIfNeeded();
        Requests.send(new CreateAccountCommand(name, password, version.VERSION));
    }

    private void onCreateUserSuccess(CreateUserSuccess created)
    {
        m_accountPanel.remember(created.username, created.password);
        if (GameDataCenter.getInstance().worldList.Count > 0)
        {
            chooseWorld();
            return;
        }

        // The worlds come with a sign-in.
        showPhase(CurrUIPhase.InputAccountPassWord);
        loginByName(created.username, created.password);
    }

    private void onLoginFailed(LoginFailedEvent failure)
    {
        LoginStringTable.showLoginError(failure.code, failure.complain);
        startOver();
        SarvidoSdkUtils.Instance.sdkToken = "";
        SarvidoSdkUtils.Instance.buildDeviceData("");
        SarvidoSdk.Instance.Logout(answer => debuger.log(answer));
    }

    /// <summary>Without a token the new connection can't be signed in, so the player has to do that.</summary>
    private void onReconnected()
    {
        if (LocalPlayer.account is not { token: "" })
            return;
        CommonUIModule.getInstance().getUIData<NetworkTipUIData>()?.hideInfo();
        startOver();
    }

    private void onLoggedIn()
    {
        if (GameDataCenter.getInstance().worldList is [var only])
            selectWorld(only);
        else
            chooseWorld();
    }

    private void chooseWorld()
    {
        showPhase(CurrUIPhase.ChooseWorld);
        worlds.show(GameDataCenter.getInstance().worldList, LocalPlayer.account!);
    }

    private void selectWorld(WorldData world)
    {
        Requests.send(new SelectWorldCommand(world.worldID, (byte)world.diffculty, (byte)world.maxLevel));
        waitForServer();
    }

    [RegisterEvent(typeof(LoginSuccessEvent))]
    public sealed class onLoginSuccess()
        : ScreenEventHandler<LoginUIData, LoginSuccessEvent>(static (login, _) => login.onLoggedIn());
}
