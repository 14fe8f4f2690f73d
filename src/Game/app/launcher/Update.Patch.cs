using System.Globalization;
using brav.conf;
using Engine;

// Offers a newer patch, downloads it and puts it in place.
public sealed partial class Update
{
    private const string WHOLE_PATCH = "0";

    /// <summary>Code from an earlier patch, which doesn't fit another version of the program.</summary>
    private static string HOTDLL_TARGET => DataResLoader.PATCH_ROOT + "/../DyncDll.dll";

    /// <summary>The staging folder in which a patch is unpacked before it replaces any installed file.</summary>
    private static string PATCH_STAGE => ASSETBUNDLE_EXTRACT_TARGET + ".new";

    /// <param name="isWhole">A full patch holds everything since the program's own resources, not just the difference to one version.</param>
    private sealed record Patch(string version, string address, long size, bool isWhole)
    {
        public string sizeText => HttpRequestUtils.formatFileSize(size);
    }

    /// <summary>Ends when the installed files are up to date.</summary>
    private IEnumerator<Wait> checkUpdate()
    {
        for (var isAccepted = false; ; isAccepted = true)
        {
            showVersion();
            m_updateUI.setText(getLangText("检查更新"));
            var config = GMConfig.Instance.patchConfig;
            if (config.min_app_version > Config.APP_VERSION)
            {
                yield return Wait.For(Run(change(static () => File.Delete(HOTDLL_TARGET))));
                var text = getLangText("版本已经过时了，需要下载新的安装包");
                if (config.app_url == "")
                    ask(text, getLangText("退出"), leaveGame);
                else
                    ask(text, getLangText("点击下载"), downloadNewApp);
                while (true)
                    yield return Wait.NextFrame;
            }
            var localVersion = InstalledFiles.version;
            if (localVersion >= config.patch_version)
                yield break;

            // The request blocks, so it runs in the background to keep the window responsive.
            var search = Background.Track(Task.Run(() => findPatch(config, localVersion)));
            while (!search.IsCompleted)
                yield return Wait.NextFrame;
            if (search.Result is not { } patch)
                yield return Wait.For(Run(offer(getLangText("下载更新遇到问题"), getLangText("重试"))));
            else if (isAccepted)
                yield return Wait.For(Run(download(patch)));
            else
                yield return Wait.For(Run(offer(getLangText("需要更新文件：") + patch.sizeText, getLangText("下载"))));
        }
    }

    /// <summary>Returns the patch for this version, else the full patch, else null.</summary>
    private static Patch? findPatch(PatchConfig config, int localVersion)
    {
        var version = config.patch_version.ToString(CultureInfo.InvariantCulture);
        var from = localVersion.ToString(CultureInfo.InvariantCulture);
        return find(from, isWhole: from == WHOLE_PATCH) ?? find(WHOLE_PATCH, isWhole: true);

        Patch? find(string name, bool isWhole)
        {
            var address = $"{config.patch_url}/{FAssetBundleConstants.PLATFORM}/{version}/{name}.zip";
            var size = HttpRequestUtils.getFileSize(address);
            return size > 0 ? new Patch(version, address, size, isWhole) : null;
        }
    }

    /// <summary>Asks the player, and then fetches the configuration again, because another patch may have been published meanwhile.</summary>
    private IEnumerator<Wait> offer(string text, string buttonText)
    {
        yield return Wait.For(Run(confirm(text, buttonText)));
        m_updateUI.setText(getLangText("获取远端配置中"));
        yield return Wait.For(Run(GMConfig.Instance.asyncLoad()));
    }

    private void ask(string text, string buttonText, Action answer)
    {
        var alert = m_updateUI.alterComponent;
        alert.setText(text);
        alert.setButtonText(buttonText);
        alert.setButtonFunc(answer);
        alert.setActive(true);
    }

    /// <summary>Asks, and ends when the button has been pressed.</summary>
    private IEnumerator<Wait> confirm(string text, string buttonText)
    {
        var isConfirmed = false;
        ask(text, buttonText, () => isConfirmed = true);
        while (!isConfirmed)
            yield return Wait.NextFrame;
        m_updateUI.alterComponent.setActive(false);
    }

    private IEnumerator<Wait> download(Patch patch)
    {
        var request = new AsyncWebDataRequest();
        request.request(patch.address, patch.size);
        m_updateUI.setText(getLangText("下载补丁中"));
        while (!request.isCompleted)
        {
            m_updateUI.setProgress(request.getProgress());
            yield return Wait.NextFrame;
        }
        var archive = request.getRawData();
        if (request.hasError || archive.Length != patch.size)
        {
            yield return Wait.For(Run(offerAgain(patch)));
            yield break;
        }

        m_updateUI.setProgress(1);
        m_updateUI.setText(getLangText("准备释放补丁"));
        yield return Wait.NextFrame;
        yield return Wait.For(Run(whileLocked(isMissing, change(() => apply(patch, archive)))));
        if (isMissing())
            yield return Wait.For(Run(m_change.Exception?.InnerException is InvalidDataException
                ? offerAgain(patch)
                : offer(getLangText(CANT_WRITE), getLangText("重试"))));

        bool isMissing() => InstalledFiles.version < parseVersion(patch.version);
    }

    /// <summary>No installed file changes before the whole archive has been verified.</summary>
    private void apply(Patch patch, byte[] archive)
    {
        try
        {
            DeleteDirectory(PATCH_STAGE);
            runDecompress(new DecompressParam(PATCH_STAGE, archive));
            if (patch.isWhole)
            {
                removeInstalled(ASSETBUNDLE_EXTRACT_TARGET);
                decompressPackage();
            }
            putInPlace(patch);
        }
        finally
        {
            DeleteDirectory(PATCH_STAGE);
        }
    }

    /// <summary>Replaces all files of a patch or, if another program keeps one of them open, none.</summary>
    private static void putInPlace(Patch patch)
    {
        var files = Directory.GetFiles(PATCH_STAGE, "*", SearchOption.AllDirectories);
        foreach (var place in files.Select(placeOf).Append(pathOf(RESOURCE_VERSION)).Where(File.Exists))
            release(place);
        forgetVersion();
        foreach (var file in files)
        {
            var place = placeOf(file);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            SafeFile.Insist(() => File.Move(file, place, overwrite: true));
        }
        writeVersion(patch.version);

        static string placeOf(string file) => Path.Combine(ASSETBUNDLE_EXTRACT_TARGET, Path.GetRelativePath(PATCH_STAGE, file));
    }

    private IEnumerator<Wait> offerAgain(Patch patch) =>
        offer(getLangText("下载更新遇到问题\n需要再次更新文件：") + patch.sizeText, getLangText("重试"));
}
