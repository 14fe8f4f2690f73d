/*
 * Connects two icons and their marks to a battle's voice control. SetActive has to run with a
 * battle that has such a control before a click has any effect: it stores the control, subscribes
 * to its changes and draws the marks. A click only asks the control to switch; the marks are
 * redrawn from its callbacks.
 */
using brav.vrk.battle.perform.common;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle.team;

/// <summary>The switches for the player's microphone and for the team's voices. They mirror the battle's voice control.</summary>
public sealed class TeamVoiceComponent
{
    private readonly Node m_gameObject;
    private readonly Node m_mutedMark;
    private readonly Node m_dumbMark;
    private Perform_TeamVoiceControl? m_voice;

    public TeamVoiceComponent(Node go)
    {
        m_gameObject = go;
        m_mutedMark = go.Need("Speaker/Mark");
        m_dumbMark = go.Need("Ear/Mark");
        go.OnClick("Speaker/Icon", HandleClickSpeaker);
        go.OnClick("Ear/Icon", HandleClickEar);
    }

    public void SetActive(Battle? battle, bool active)
    {
        m_gameObject.Active = active;
        if (!active || battle?.teamVoiceControl is not { } voice)
            return;
        m_voice = voice;
        // Assignment replaces the handlers of an earlier call, so showing the component repeatedly
        // does not pile them up.
        voice.OnMuteStateChanged = voice.OnDumbStateChanged = _ => showState(voice);
        showState(voice);
    }

    private void HandleClickSpeaker()
    {
        m_voice?.CheckUserWish();
        m_voice?.SwitchMute();
    }

    private void HandleClickEar()
    {
        m_voice?.CheckUserWish();
        m_voice?.SwitchDumb();
    }

    private void showState(Perform_TeamVoiceControl voice)
    {
        m_mutedMark.Active = voice.isMuted;
        m_dumbMark.Active = voice.isDumb;
    }
}
