using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using brav.conf;
using brav.setting;
using Engine;
using Engine.Stage;
using sdk;

/// <summary>
/// The launcher, in the first scene: brings the installed files up to date and then loads the scene of the sign-in. None of
/// the game's modules runs yet.
/// </summary>
public sealed partial class Update : Component
{
    private const string NEXT_SCENE = "Scenes/Launcher";
    private const string RESOURCE_VERSION = InstalledFiles.RESOURCE_VERSION;
    private const string APK_VERSION = "bundleversion";
    private const string PACKAGE_HASH = "packagehash";
    private const string CANT_WRITE = "无法保存游戏数据，请检查磁盘空间和文件夹的权限。";
    private const int RETRY_SECONDS = 2;

    private UpdateUI m_updateUI;
    private LauncherTexts m_texts;

    /// <summary>The version of the resources that came with the program.</summary>
    private string m_internal_version = "";

    /// <summary>Identifies the data files that came with the program, or null if they can't be read.</summary>
    private string? m_packageHash;

    private static string LANG_JSON_PATH => $"{Folders.Packaged}/lang.json";

    protected override void OnCreated()
    {
        SarvidoSdkManager.reportGameBoot();
        ResourceBankConfig.isLoadFromResources = false;
        m_lock = new Node(nameof(FolderLock)) { Persistent = true }.Add<FolderLock>();
        m_updateUI = new UpdateUI(World.Find("Canvas")!);
        m_updateUI.alterComponent.setActive(false);
        m_updateUI.updateLogo();
        showTexts();
        Run(start());
        World.Find("Audio Source")!.Need<AudioSource>().Volume = AudioRuntimeSetting.BgmVolume;
        LebianSdk.Instance.closeDownload();
    }

    /// <summary>An update that has begun to replace files ends before the program does.</summary>
    protected override void OnQuit()
    {
        m_quit.Cancel();
        Task.WaitAny(m_change);
    }

    private IEnumerator<Wait> start()
    {
        m_updateUI.setText(getLangText("获取本地信息中"));
        yield return Wait.For(Run(Config.loadAppVersion()));
        showVersion();
        if (ownServer is { } starting)
            yield return Wait.For(Run(awaitOwnServer(starting)));
        m_updateUI.setText(getLangText("获取远端配置中"));
        yield return Wait.For(Run(GMConfig.Instance.asyncLoad()));
        while (GMConfig.Instance.hasParseError)
        {
            m_updateUI.setText(getLangText("连接服务器出现问题，等待重试"));
            yield return Wait.Seconds(RETRY_SECONDS);
            yield return Wait.For(Run(GMConfig.Instance.asyncLoad()));
        }

        if (!ResourceBankConfig.isLoadFromResources)
        {
            yield return Wait.For(Run(checkPackage()));
            yield return Wait.For(Run(checkUpdate()));
        }
        yield return Wait.For(Run(finish()));
    }

    private IEnumerator<Wait> checkPackage()
    {
        using (var version = getPackaged(RESOURCE_VERSION))
        {
            yield return Wait.For(version);
            m_internal_version = version.Text.Trim();
        }
        using (var archive = WebRequest.Get("file:///" + DATA_ZIP_PATH))
        {
            yield return Wait.For(archive);
            m_packageHash = archive.Error == null ? Convert.ToHexString(SHA256.HashData(archive.Bytes)) : null;
        }
        yield return Wait.For(Run(whileLocked(() => isOutdated() || needDecompress(), unpackPackage())));
    }

    private IEnumerator<Wait> unpackPackage()
    {
        m_updateUI.setText(getLangText("开始解压缩"));
        yield return Wait.For(Run(change(installPackage)));
        // Without them, the game runs on the packaged files. But old data files don't fit newer code.
        while (!isChanged && Directory.Exists(FAssetBundleConstants.DATA_PATH_ROOT))
        {
            yield return Wait.For(Run(confirm(getLangText(CANT_WRITE), getLangText("重试"))));
            yield return Wait.For(Run(change(installPackage)));
        }
        if (!isChanged)
            yield break;
        m_updateUI.setText(getLangText("释放资源完毕"));
        m_updateUI.setProgress(1);
    }

    /// <summary>The file is read at once: until then, the scene's own texts are in Chinese.</summary>
    private void showTexts()
    {
        m_texts = readTexts();
        m_updateUI.setTipsText(getLangText(m_updateUI.default_tips));
        m_updateUI.setStoryText(getLangText(m_updateUI.default_story));
    }

    private static LauncherTexts readTexts()
    {
        try
        {
            return new LauncherTexts(SafeFile.ReadText(LANG_JSON_PATH));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The launcher's texts can't be read: {error.Message}");
            return new LauncherTexts("{}");
        }
    }

    private string getLangText(string key) => m_texts.get(key);

    /// <summary>Shows the versions of the program and the resources.</summary>
    private void showVersion() =>
        m_updateUI.setVersionText(getLangText("版本 {0} · 资源 {1}").format(Config.APP_VERSION.ToString(), InstalledFiles.version));

    private IEnumerator<Wait> finish()
    {
        showVersion();
        while (!m_lock.tryShare())
            yield return Wait.NextFrame;
        m_updateUI.setText(getLangText("正在拼命加载游戏"));
        if (!ResourceBank.getInstance().LoadScene(NEXT_SCENE))
            ask(getLangText("游戏遇到问题，需要关闭。"), getLangText("退出"), leaveGame);
    }

    private void leaveGame() => Platform.IsQuitting = true;

    private void downloadNewApp() => Browser.Open(GMConfig.Instance.patchConfig.app_url);

    private static WebRequest getPackaged(string name) => WebRequest.Get($"file:///{Folders.Packaged}/{name}");

    /// <summary>Returns 0 if nothing is installed completely.</summary>
    private static int getInstalledVersion() => parseVersion(read(RESOURCE_VERSION));

    private static int parseVersion(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var version) ? version : 0;
}
