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

    [Pending]
    public void start(MontiorType type) { }

    [Pending]
    public void stop(string format, string value1, string value2) { }
}
