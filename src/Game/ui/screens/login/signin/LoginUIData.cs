using brav.audio;
using brav.conf;
using brav.localization;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.perform.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The first screen. It leads through the announcements, the choice of a server, the sign-in and the choice of a world.</summary>
public sealed partial class LoginUIData : UIBaseData
{
    private const string MUSIC = "Sound/Env/Theme";
    private const string REPLAY_SCENE = "Scenes/BattleLogDebug";

    private static readonly string[] s_hiddenOverseas = ["Label", "Label (2)", "Age", "UserXieyi"];

    private UserLicenceComponent m_licence;
    private AccountPanel m_accountPanel;

    public enum CurrUIPhase
    {
        Annoucement,
        ChooseServer,

        /// <summary>Connecting, or waiting for the server's answer.</summary>
        Waiting,
        PressScreenStartGame,
        InputAccountPassWord,
        ChooseWorld,
    }

    public CurrUIPhase phase { get; private set; }

    public AnnoucementComponent announcements { get; private set; }

    public ServerChoice servers { get; private set; }

    public WorldChoice worlds { get; private set; }

    /// <summary>Shows the widgets of a phase and hides those of all others.</summary>
    public void showPhase(CurrUIPhase next)
    {
        phase = next;
        Node.Need("Waiting").Active = next == CurrUIPhase.Waiting;
        Node.Need("StartLogin").Active = next == CurrUIPhase.PressScreenStartGame;
        servers.setActive(next == CurrUIPhase.ChooseServer);
        m_accountPanel.setActive(next == CurrUIPhase.InputAccountPassWord);
        worlds.setActive(next == CurrUIPhase.ChooseWorld);
    }

    protected override void Initialize()
    {
        announcements = new AnnoucementComponent(Node.Need("Annoucement"), chooseServer);
        servers = new ServerChoice(Node, connect);
        worlds = new WorldChoice(Node, selectWorld);
        m_licence = new UserLicenceComponent(Node.Need("UserXieyi"));
        m_accountPanel = new AccountPanel(Node.Need("OriginLogin"), loginByName, register);
        Node.Need<Label>("version").Text = $"{InstalledFiles.version}  {Config.APP_VERSION}";

        Node.OnClick("StartLogin", startLogin);
        Node.OnClick("AnnouButton", () => Run(announcements.fetchAnnoucement(manualOpen: true)));
        Node.OnClick("AccountCenter", openAccountCenter);
        Node.OnClick("Kefu", SarvidoSdk.Instance.Helper);
        Node.OnClick("Age/Button", () => Node.Need("Age/Content").Active = true);
        Node.OnClick("Age/Content/close", () => Node.Need("Age/Content").Active = false);
        if (File.Exists(DataResLoader.PATCH_ROOT + "/openReplay"))
        {
            Node.OnClick("Annoucement/title/label/bg", openReplayScene);
            Node.OnClick("CheckBattle", openReplayScene);
        }
        registerEvents();
    }

    protected override void ShowImp()
    {
        BgmModule.getInstance().playIfNew(MUSIC);
        showChannel(GMConfig.Instance);
        m_accountPanel.reset();
        servers.initServerList(GMConfig.Instance.areaConfigList);
        setProcessingLogin(false);
        showPhase(CurrUIPhase.Annoucement);

        if (string.IsNullOrEmpty(GMConfig.Instance.noticeUrl))
            chooseServer();
        else
            Run(announcements.fetchAnnoucement(manualOpen: false));
    }

    protected override void HideImp() => SarvidoSdk.Instance.LoginEvent = null;

    private static void openReplayScene() => Requests.send(new AsyncLoadSceneCommand(REPLAY_SCENE));

    private static void openAccountCenter()
    {
        if (isSignedIn())
        {
            SarvidoSdk.Instance.AccountCenter();
            return;
        }
        SarvidoSdk.Instance.Login(_ =>
        {
            if (isSignedIn())
                SarvidoSdk.Instance.AccountCenter();
        });

        static bool isSignedIn() => !string.IsNullOrEmpty(SarvidoSdkUtils.Instance.sdkToken);
    }

    private void showChannel(GMConfig config)
    {
        Node.Need("Kefu").Active = config.isSarvidoChannel();
        Node.Need("AccountCenter").Active = config.isSarvidoChannel() || config.isOverSeaChannel();
        foreach (var path in s_hiddenOverseas)
            Node.Need(path).Active = !config.isOverSeaChannel();

        // A region without a logo of its own keeps the template's.
        if (AssetStore.Load<Atlas>($"Arts/Logo/{LocalizationConfigure.region}/logo") is { } logo)
            Node.Need<Sprite>("logo").Atlas = logo;
    }

    private void chooseServer()
    {
        if (servers.isEmpty)
        {
            Toast.middle(ConnectCommand.unreachableText);
            showPhase(CurrUIPhase.PressScreenStartGame);
            return;
        }
        if (!GMConfig.Instance.isOverSeaChannel() && !GMConfig.Instance.isDebugChannel())
        {
            servers.onRandomServer();
            return;
        }
        showPhase(CurrUIPhase.ChooseServer);
        servers.startUpdateServerPingData();
    }
}
