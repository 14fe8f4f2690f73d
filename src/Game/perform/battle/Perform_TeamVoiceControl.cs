/*
 * Drives the voice engine on maps that use team voice. init joins the battle's channel and close
 * leaves it; in between, CheckUserWish asks the player and SetActive turns audio on or off. Mute
 * and Dumb change their state and notify only if the engine accepts the call; a missing engine
 * yields null, which doesn't equal ACCEPTED, so nothing changes then.
 */
using game.ui.common;
using sdk;

namespace brav.vrk.battle.perform.common;

/// <summary>Joins the team's voice channel and switches the microphone and the speaker.</summary>
[RegisterControl(typeof(Battle))]
public sealed class Perform_TeamVoiceControl(Battle owner) : BattlePerformControl(owner)
{
    private const int ACCEPTED = 0;

    private static readonly LangText OPEN_TEAM_VOICE = StringTable.getText("开启队伍语音");

    private bool m_active;

    // For the battle screen's voice widget.
    public Action<bool>? OnJoinChannel;
    public Action<bool>? OnLeaveChannel;
    public Action<bool>? OnMuteStateChanged;
    public Action<bool>? OnDumbStateChanged;

    /// <summary>The player's microphone is off.</summary>
    public bool isMuted { get; private set; }

    /// <summary>All other members are silenced.</summary>
    public bool isDumb { get; private set; }

    /// <summary>The player has answered whether to use voice.</summary>
    public bool FstChoice { get; private set; }

    private static IRtcEngine? engine => AgoraVoiceInterface.GetInstance().GetEngine();

    private bool isUsed => battle.perfromMapControl?.UseTeamVoice == true;

    public void Mute(bool mute)
    {
        if (engine?.EnableLocalAudio(!mute) != ACCEPTED)
            return;
        isMuted = mute;
        OnMuteStateChanged?.Invoke(mute);
    }

    public void Dumb(bool dumb)
    {
        if (engine?.MuteAllRemoteAudioStreams(dumb) != ACCEPTED)
            return;
        isDumb = dumb;
        OnDumbStateChanged?.Invoke(dumb);
    }

    public void SwitchMute() => Mute(!isMuted);

    public void SwitchDumb() => Dumb(!isDumb);

    public void SetActive(bool active)
    {
        if (!isUsed)
            return;
        if (!active)
        {
            engine?.DisableAudio();
            m_active = false;
        }
        else if (AgoraVoiceInterface.GetInstance().RequestPermission())
        {
            engine?.EnableAudio();
            // Set only once permission is granted; if it is refused, the old value stays, and
            // while that is false CheckUserWish asks again.
            m_active = true;
        }
        // Both follow active, so turning voice on also undoes an earlier mute or silence.
        Mute(!active);
        Dumb(!active);
    }

    public void CheckUserWish()
    {
        if (!m_active)
            RequestUserChoice();
    }

    public void RequestUserChoice() => CommitTip.warning(OPEN_TEAM_VOICE, wanted =>
    {
        // Set whatever the answer was.
        FstChoice = true;
        SetActive(wanted);
    });

    public override void close()
    {
        if (!isUsed)
            return;
        // False if the engine is missing or refuses; listeners are told either way, unlike in Mute
        // and Dumb.
        bool hasLeft = engine?.LeaveChannel() == ACCEPTED;
        OnLeaveChannel?.Invoke(hasLeft);
    }

    protected override void init()
    {
        if (!isUsed)
            return;
        bool hasJoined = engine?.JoinChannel(battle.id, "", (uint)battle.localPlayerID) == ACCEPTED;
        Mute(false);
        Dumb(false);
        OnJoinChannel?.Invoke(hasJoined);
    }
}
