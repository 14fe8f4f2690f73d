namespace sdk;

/// <summary>The vendor's engine for voice in a channel. Results are 0 for success.</summary>
public interface IRtcEngine
{
    /// <summary>The channel's name, the own user id and the milliseconds that it took.</summary>
    event Action<string, uint, int>? OnJoinChannelSuccess;

    event Action? OnLeaveChannel;

    int SetDefaultAudioRouteToSpeakerphone(bool on);

    int SetChannelProfile(CHANNEL_PROFILE profile);

    /// <param name="parameters">A JSON object.</param>
    int SetParameters(string parameters);

    int JoinChannel(string channelName, string info, uint userID);

    int LeaveChannel();

    int EnableAudio();

    int DisableAudio();

    int EnableLocalAudio(bool on);

    int MuteAllRemoteAudioStreams(bool mute);

    void Destroy();
}

public enum CHANNEL_PROFILE
{
    CHANNEL_PROFILE_COMMUNICATION,
}

public enum AREA_CODE : uint
{
    AREA_CODE_CN = 1,
}

/// <param name="appId">What the application is registered as with the vendor.</param>
public sealed record RtcEngineConfig(string appId, AREA_CODE areaCode);
