using brav.conf;

namespace sdk;

public static class AgoraVoiceConfig
{
    /// <summary>Whether players can talk to their team. No version of the game has this so far.</summary>
    public static bool Enable => false;
}

/// <summary>Owns the engine for team voice and knows the channel that the player is in.</summary>
public sealed class AgoraVoiceInterface
{
    private static readonly AgoraVoiceInterface _instance = new();

    /// <summary>Creates the vendor's engine; a program that includes one sets this at its start.</summary>
    public static Func<RtcEngineConfig, IRtcEngine>? createEngine;

    private IRtcEngine? mRtcEngine;
    private string? mChannelName;

    public static AgoraVoiceInterface GetInstance() => _instance;

    public void Init()
    {
        mRtcEngine = createEngine?.Invoke(new RtcEngineConfig(ServiceSettings.get("voiceAppId"), AREA_CODE.AREA_CODE_CN));
        if (mRtcEngine == null)
            return;
        mRtcEngine.OnJoinChannelSuccess += (channelName, _, _) => mChannelName = channelName;
        mRtcEngine.OnLeaveChannel += () => mChannelName = null;
        mRtcEngine.SetDefaultAudioRouteToSpeakerphone(true);
        mRtcEngine.SetChannelProfile(CHANNEL_PROFILE.CHANNEL_PROFILE_COMMUNICATION);
        mRtcEngine.SetParameters("""{"che.audio.keep.audiosession":true}""");
    }

    /// <summary>Returns null before <see cref="Init"/> and on platforms without voice chat.</summary>
    public IRtcEngine? GetEngine() => mRtcEngine;

    public string? GetCurrentChannelName() => mChannelName;

    /// <summary>Whether the player lets the game use the microphone.</summary>
    public bool RequestPermission() => SarvidoSdk.Instance.checkRecordAudioPermission();

    public void Destroy()
    {
        mRtcEngine?.Destroy();
        mRtcEngine = null;
    }
}
