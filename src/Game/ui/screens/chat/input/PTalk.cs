using Engine;
using Engine.Widgets;
using sdk;

namespace game.ui.uidata.chat;

/// <summary>Turns speech into text while its button is held. Letting go beside the button cancels the recording.</summary>
public sealed partial class PTalk : Component, IFrameStep
{
    private const byte LISTENING = 0;
    private const byte RESULT_READY = 1;

    /// <summary>The volume that fills the bar.</summary>
    [Stored] public float maxVolume = 100;

    /// <summary>Gets the recognised text, which is never empty.</summary>
    public Action<string>? onTalk;

    private Node m_bar;
    private Slider m_volume;
    private bool m_isPolling;

    void IFrameStep.OnFrame()
    {
        if (m_isPolling)
            updateSpeech();
    }

    protected override void OnCreated()
    {
        m_bar = Node.Need("Volume");
        m_volume = m_bar.Need<Slider>("Fill");
        m_bar.Active = false;
        Listener.Of(Node).Pressed = (_, isDown) => onPress(isDown);
        Node.Active = XunfeiInterface.isInited();
    }

    private void onPress(bool isDown)
    {
        if (isDown)
            startRecording();
        else
            endRecording();
    }

    private void startRecording()
    {
        if (!SarvidoSdk.Instance.checkRecordAudioPermission())
            return;
        XunfeiInterface.startRecognize(XunfeiInterface.SPEECHTYPE.NO_UI);
        m_isPolling = m_bar.Active = true;
    }

    private void endRecording()
    {
        // Not tracked by drag events: a quick flick leaves the button before it counts as a drag.
        if (Touches.Current?.Current == Node)
            XunfeiInterface.stopRecognize();
        else
            XunfeiInterface.cancelRecognize();
        m_bar.Active = false;
    }

    private void updateSpeech()
    {
        var state = XunfeiInterface.checkState();
        m_isPolling = state == LISTENING;
        if (m_isPolling)
        {
            m_volume.Value = XunfeiInterface.volume() / maxVolume;
        }
        else if (state == RESULT_READY && XunfeiInterface.getResult() is { Length: > 0 } text)
        {
            m_bar.Active = false;
            onTalk?.Invoke(text);
        }
    }
}
