using System.Globalization;
using brav.conf;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.logic.validate;
using Engine;

/// <summary>Fails, and so ends the sign-in, if a newer patch than the installed one is configured.</summary>
public sealed class PatchVersionCheckCommand : Command
{
    public override void start()
    {
        var isCurrent = GMConfig.Instance.blockLoad() && hasCurrentPatch();
        if (!isCurrent)
        {
            Log.Warning("patchVersionCheckCommand has error");
            EventModule.raise<VersionCheckError>();
        }
        finish(isCurrent);
    }

    private static bool hasCurrentPatch()
    {
        var path = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + "version";
        try
        {
            var installed = int.Parse(SafeFile.ReadText(path), CultureInfo.InvariantCulture);
            var configured = GMConfig.Instance.patchConfig.patch_version;
            ValidateModule.getInstance().addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, $"{path} pv:{configured}  lv:{installed}");
            return installed >= configured;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            Log.Warning($"lv load fail----{error.Message}");
            return false;
        }
    }
}
