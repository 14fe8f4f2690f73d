namespace brav.conf;

/// <summary>The configuration that the web service sends.</summary>
public sealed class WebConfig
{
    public static readonly WebConfig Instance = new();

    /// <summary>Every session writes the frames that it sends and receives to the net log.</summary>
    [Pending]
    public bool netlog;
}
