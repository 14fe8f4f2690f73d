using Engine;
using Engine.Audio;
using Engine.Stage;

namespace brav.audio;

/// <summary>One pooled sound source that follows a node.</summary>
public sealed class AudioFairy
{
    private const float DESTROY_THRESHOLD = 5;

    private readonly AudioSource m_source;
    private Node? m_target;
    private Settings m_settings;
    private bool m_stop;

    /// <summary>When the sound was stopped, or when the source became idle.</summary>
    private double m_startTime;

    public AudioFairy(Node root) => m_source = new Node("Audio Fairy", root).Add<AudioSource>();

    public void open(Node? target, AudioClip clip, in Settings settings, float volumeFactor)
    {
        m_stop = false;
        m_target = target;
        m_settings = settings;
        m_source.Clip = clip;
        m_source.Pitch = settings.pitch;
        m_source.Spatial = settings.spatialAtten ? 1 : 0;
        m_source.Loop = settings.loop;
        m_source.MinDistance = settings.minDistance;
        m_source.MaxDistance = settings.maxDistance;
        updateVolumeFactor(volumeFactor);
        follow();
        m_source.Play();
    }

    /// <summary>Returns true when the source is due for release.</summary>
    public bool update()
    {
        follow();
        if (m_stop)
            return World.Now - m_startTime > m_settings.removeDelay;
        if (m_settings.autoDestroy && !m_source.IsPlaying)
            stop();
        return false;
    }

    /// <summary>Ends the sound after its removal delay.</summary>
    public void stop()
    {
        m_stop = true;
        m_startTime = World.Now;
    }

    public void close()
    {
        m_source.Stop();
        m_target = null;
        m_startTime = World.Now;
    }

    public bool isDestroyable() => World.Now - m_startTime > DESTROY_THRESHOLD;

    public void destroy() => m_source.Node.Destroy();

    public void updateVolumeFactor(float factor) => m_source.Volume = m_settings.volume * factor;

    private void follow()
    {
        if (m_target.IsAlive())
            m_source.Node.WorldPosition = m_target.WorldPosition;
    }

    /// <summary>How a sound is played.</summary>
    /// <param name="spatialAtten">The sound fades with its distance from the listener.</param>
    /// <param name="removeDelay">Seconds that it goes on after it was stopped.</param>
    /// <param name="autoDestroy">The source is released when its clip has ended.</param>
    public readonly record struct Settings(
        float volume, float pitch, bool spatialAtten, bool loop,
        float removeDelay, int minDistance, int maxDistance, bool autoDestroy);
}
