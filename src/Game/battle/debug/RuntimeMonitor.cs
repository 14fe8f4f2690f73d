namespace brav.debug.profile;

/// <summary>Measures what one stretch of a frame costs.</summary>
public sealed class RuntimeMonitor
{
    public enum MontiorType
    {
        MT_ROUTINE,
        MT_FUNC,
        MT_PERFORM,
    }

    /// <summary>A measurement under way, while developers profile; none otherwise.</summary>
    public static RuntimeMonitor? tryStart(MontiorType type)
    {
        if (!ProfileModule.getInstance().runtimeMonitorFlag)
            return null;

        var monitor = ClassObjectPool<RuntimeMonitor>.getInstance().get();
        monitor.start(type);
        return monitor;
    }

    /// <summary>Begins a whole presentation pass.</summary>
    [Pending]
    public void start() { }

    [Pending]
    public void start(MontiorType type) { }

    /// <returns>Whether it took too long.</returns>
    [Pending]
    public bool stop(string label) => false;

    [Pending]
    public bool stop(string format, string value1, string value2) => false;

    /// <summary>Writes a slow measurement to the runtime profile, under a heading that names its frame.</summary>
    public void save(string heading, uint frame)
    {
        ProfileModule.getInstance().startLog(PROFILE_TYPE.PT_RUNTIME, xstring.get().format(heading, frame));
        save();
    }

    [Pending]
    public void save() { }

    [Pending]
    public void stopPerform(uint frame) { }
}
