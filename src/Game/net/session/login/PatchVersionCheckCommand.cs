using brav.conf;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.logic.validate;
using Engine;

/// <summary>
/// Fails, and so ends the sign-in, if a newer patch than the installed one is configured. Without a new configuration, the last one
/// counts.
/// </summary>
/// <param name="signIn">Runs next if the check succeeds.</param>
public sealed class PatchVersionCheckCommand(Command? signIn = null) : Command
{
    private WebRequest m_reply;

    public override bool needRoutine => true;

    public override void start() => m_reply = GMConfig.request(GMConfig.PATIENCE_SECONDS);

    public override void routine()
    {
        if (!m_reply.IsDone)
            return;
        GMConfig.Instance.tryLoad(m_reply);
        var isCurrent = hasCurrentPatch();
        if (!isCurrent)
        {
            Log.Warning("patchVersionCheckCommand has error");
            EventModule.raise<VersionCheckError>();
        }
        else if (signIn != null)
        {
            CommandModule.getInstance().insertCommand(signIn);
        }
        finish(isCurrent);
    }

    private static bool hasCurrentPatch()
    {
        var (installed, configured) = (InstalledFiles.version, GMConfig.Instance.patchConfig.patch_version);
        ValidateModule.getInstance().addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, $"pv:{configured}  lv:{installed}");
        return installed >= configured;
    }
}
