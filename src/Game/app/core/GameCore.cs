using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using brav.conf;
using brav.setting;
using brav.vrk.battle.logic.debug.command;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.perform.command;
using brav.vrk.quest;
using Engine;
using game.ui.common;
using game.ui.uidata;
using sdk;

namespace game;

/// <summary>
/// Drives the whole client once the launcher has finished: prepares the process, runs every module each frame, and shuts
/// everything down when the program ends.
/// </summary>
public sealed class GameCore : Component, IFirstFrame, IFrameStep
{
    private const string BOTTOM_TIP = "Common/BottomTip";
    private const string NETWORK_TIP = "Common/NetworkTip";
    private const string LOADING = "VRK/LoadingUI";
    private const int MS_PER_SECOND = 1000;

    private static GameCore? _instance;

    /// <summary>
    /// How long a frame may wait for an answer behind the loading screen. Signing in takes some 40 requests, each of which needs the
    /// answer to the one before it.
    /// </summary>
    public static TimeSpan answerWait;

    /// <summary>The exception that ends the program, or null.</summary>
    public static string? failure { get; private set; }

    private readonly int m_mainThread = Environment.CurrentManagedThreadId;
    private float m_unspentMs;

    /// <summary>1 when the program was opened to claim a reward and the player wasn't in the camp.</summary>
    public byte iosDeepLink;

    public static GameCore getInstance()
    {
        if (!_instance.IsAlive())
            _instance = new Node(nameof(GameCore)) { Persistent = true }.Add<GameCore>();
        return _instance;
    }

    /// <summary>Returns the waiting deep link flag and clears it, so that its reward is claimed once.</summary>
    public static byte takeGiftCode() => _instance == null ? (byte)0 : Interlocked.Exchange(ref _instance.iosDeepLink, 0);

    public static void restartApplication() => Platform.IsQuitting = true;

    /// <summary>Goes back to the sign-in, and says why.</summary>
    public static void returnToLauncher(LangText reason)
    {
        returnToLauncher();
        Toast.high(reason, ToastLength.Long);
    }

    /// <summary>Leaves the battle and the account, and goes back to the sign-in.</summary>
    public static void returnToLauncher()
    {
        CommitTip.clear();
        UIModule.getInstance().closeAll();
        LowUIModule.getInstance().closeAll();
        CommonUIModule.getInstance().getUIData<NetworkTipUIData>()?.letSignIn();
        BattleModule.getInstance().reset();
        ProgressReportModule.getInstance().end();
        var center = GameDataCenter.getInstance();
        var canSignOut = center.currentAccount is { isLogin: true } && center.currentCharacter != null;
        center.currentAccount?.isLogin = false;
        center.currentCharacter?.resetLog();

        var commands = CommandModule.getInstance();
        commands.reset();
        AssetsCommandModule.getInstance().reset(); // a waiting item request would be sent for the next account
        if (canSignOut)
            commands.addCommand(new CharacterLogoutCommand(isClosing: true));
        else
            center.currentCharacter = null;
        commands.addCommand(new ClearAccountCommand());
        commands.addCommand(new QuietDisconnectCommand());
        commands.addCommand(new AsyncLoadSceneCommand("Scenes/Launcher"));
    }

    void IFirstFrame.OnFirstFrame()
    {
        if (AgoraVoiceConfig.Enable)
            AgoraVoiceInterface.GetInstance().Init();
        var status = Service.getInstance().start();
        if (status != 0)
            Log.Error($"The service did not start: {status}");
    }

    void IFrameStep.OnFrame()
    {
        Clock.getInstance().setTime();
        Selector.getInstance().run();
        // The fraction is carried over; dropping it would slow all animations by an eighth at 144 frames a second.
        m_unspentMs += World.Delta * MS_PER_SECOND;
        var ms = (int)m_unspentMs;
        m_unspentMs -= ms;
        BattleSessionModule.getInstance().routine(ms);
        Service.getInstance().routine(ms);
        Selector.getInstance().run();
        BattleSessionModule.getInstance().routine(ms);
        awaitAnswers();
    }

    /// <summary>Handles a reward link with which the program was opened.</summary>
    public void onDeepLinkResponse(string url)
    {
        if (BattleModule.getInstance().getBattle() is { } battle && battle.floor.isLobby())
        {
            AssetsCommandModule.getInstance().addCommand(new IosGiftCommand(url));
            return;
        }
        iosDeepLink = 1;
        ToastModule.getInstance().show(StringTable.getText("奖励将会在本次游戏首次回到主城后自动领取"), ToastLocation.Low, ToastLength.Long);
    }

    protected override void OnCreated()
    {
        GameSetting.CheckControlGCCondition();
        Log.Written += onLogMessageReceived;
        Clock.getInstance().setTime();
        PlayerConfigCenter.load();
        FAssetBundleAsyncLoader.Instance = Node.Add<FAssetBundleAsyncLoader>();
        LateUpdateActionInvoker.Instance = Node.Add<LateUpdateActionInvoker>();
        openStandingScreens();
        try
        {
            printProfierInfo();
        }
        catch (Exception error)
        {
            debuger.error("print profiler exception " + error.Message);
        }
    }

    protected override void OnQuit()
    {
        if (AgoraVoiceConfig.Enable)
            AgoraVoiceInterface.GetInstance().Destroy();
        PlayerConfigCenter.save();
        Preferences.Flush();
        Log.Written -= onLogMessageReceived;
        debuger.warning("[{0}]:application quit start", localTime);
        XunfeiInterface.onDestroy();
        CommonUIModule.getInstance().close(BOTTOM_TIP);
        CommonUIModule.getInstance().close(NETWORK_TIP);
        TipInfoModule.getInstance().close(UIPaths.TUTORIAL);
        TipInfoModule.getInstance().close(UIPaths.TIP);
        Service.getInstance().stop();
        SceneObjectLightPool.clear();
        ObjectLightPoolManager.clear();
        debuger.warning("[{0}]:application quit end", localTime);
        gc.force_enable();
    }

    private static string localTime => DateTime.Now.ToString("hh:mm:ss.fff", CultureInfo.InvariantCulture);

    private static void openStandingScreens()
    {
        var common = CommonUIModule.getInstance();
        common.open(BOTTOM_TIP);
        common.open(LOADING);
        common.getUIDataByName(LOADING)?.Hide();
        // After the loading screen, which would cover its messages and their button.
        common.open(NETWORK_TIP);
        TipInfoModule.getInstance().open(UIPaths.TIP);
        TipInfoModule.getInstance().open(UIPaths.TUTORIAL);
        UIModule.getInstance().preload(UIPaths.BAG);
        UIModule.getInstance().preload(UIPaths.ACHIEVEMENT);
    }

    /// <summary>Calls the native profiler library, if developers have put it beside the program.</summary>
    private static unsafe void printProfierInfo()
    {
        if (NativeLibrary.TryLoad("libprofiler", typeof(GameCore).Assembly, null, out var library))
            ((delegate* unmanaged<void>)NativeLibrary.GetExport(library, nameof(printProfierInfo)))();
    }

    private static void awaitAnswers()
    {
        if (answerWait == TimeSpan.Zero || CommonUIModule.getInstance().getUIDataByName(LOADING) is not { shown: true })
            return;
        var start = Stopwatch.GetTimestamp();
        while (CommandModule.getInstance().getCurrentCommand() is { isAwaitingAnswer: true } && Stopwatch.GetElapsedTime(start) < answerWait)
        {
            Thread.Sleep(0);
            BattleSessionModule.getInstance().routine(0);
        }
    }

    /// <summary>The last handler of exceptions: it reports them and ends the program.</summary>
    private void onLogMessageReceived(string condition, string stackTrace, LogKind kind)
    {
        if (kind != LogKind.Exception)
            return;
        if (Environment.CurrentManagedThreadId != m_mainThread)
        {
            World.Post(() => onLogMessageReceived(condition, stackTrace, kind));
            return;
        }
        if (BattleModule.getInstance().blameSave($"{condition}\n{stackTrace}"))
            return;
        CommandInfoReporter.getInstance().dumpInfo();
        ErrorReporter.getInstance().dumpException(GameDataCenter.getInstance().getCharInfo(), version.VERSION, $"{condition}\n{stackTrace}");
        failure ??= condition;
        Environment.ExitCode = 1;
        Platform.IsQuitting = true;
    }
}
