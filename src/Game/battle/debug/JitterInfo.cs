namespace brav.debug.profile;

/// <summary>How evenly something comes that should come at a fixed interval.</summary>
[Pending]
public sealed class JitterInfo
{
    public bool hasError;
    public bool hasWarning;

    public void hit() { }

    public int average;

    public int max;

    public bool isDelay() => false;

    public void reset() { }
}
