namespace brav.debug.profile;

/// <summary>Writes traces and holds the switches that developers profile with.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed partial class ProfileModule : Module<ProfileModule>
{
    /// <summary>Times the routines of the control owners.</summary>
    public bool runtimeMonitorFlag;

    /// <summary>Traces what the client does.</summary>
    public bool profileFlag;

    /// <summary>Writes down how damages are rolled.</summary>
    public bool demageFlag;

    /// <summary>Writes lost packets and the cost of each frame to the battle's own logs.</summary>
    public bool profileBattleFlag;

    /// <summary>Traces what the sessions do.</summary>
    public bool nethreadFlag;

    [Pending]
    public void addLog(PROFILE_TYPE channel, string text) { }

    [Pending]
    public void addLog(PROFILE_TYPE channel, string format, params ReadOnlySpan<FormatValue> values) { }

    [Pending]
    public void startLog(PROFILE_TYPE channel, string text) { }

    [Pending]
    public void finishLog() { }
}
