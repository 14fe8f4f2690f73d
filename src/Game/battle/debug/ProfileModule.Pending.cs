namespace brav.debug.profile;

public sealed partial class ProfileModule
{
    // How evenly frames are announced:
    [Pending] public readonly JitterInfo tcpJitter = new();
    [Pending] public readonly JitterInfo udpJitter = new();

    /// <summary>Adds a record to the profile of this run.</summary>
    [Pending]
    public void addBinLog(Message message) { }

    /// <summary>How many milliseconds frames run late, to make up for uneven announcements.</summary>
    [Pending]
    public int getJitterDelay() => 0;

    /// <summary>Takes in how late a frame was announced.</summary>
    [Pending]
    public void updateJitter(int currentJitter) { }

    [Pending]
    public readonly JitterInfo frameJitter = new();

    [Pending]
    public int fps, udpFrameCount, tcpFrameCount, udpLostCount, udpLostMaxFrame;
}
