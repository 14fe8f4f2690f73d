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
    public void stop(string format, string value1, string value2) { }

    [Pending]
    public void stopPerform(uint frame) { }
}
