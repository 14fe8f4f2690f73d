using System.Numerics;

namespace Engine.Audio;

/// <summary>Plays one clip at a time, anywhere in the world. Its values may change while it plays.</summary>
public sealed class SoundSource(Mixer mixer)
{
    private Playback? _playback;

    public AudioClip? Clip { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>1 as recorded, 2 twice as fast and an octave higher.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>0 is not positional; 1 is attenuated and panned by distance and direction.</summary>
    public float Spatial { get; set; }

    public Vector3 Position { get; set; }

    /// <summary>Full volume up to this distance, then a linear fade.</summary>
    public float MinDistance { get; set; } = 1;

    /// <summary>From here on it is silent.</summary>
    public float MaxDistance { get; set; } = 50;

    public bool IsPlaying => Playback is { IsDone: false };

    /// <summary>How many seconds of the clip have been played.</summary>
    public float Time => Playback is { } playback ? (float)(playback.Place / playback.Clip.SampleRate) : 0;

    /// <summary>Null once the mixer has reused a finished playback for another source.</summary>
    private Playback? Playback => _playback?.Source == this ? _playback : null;

    /// <summary>Plays the clip from its start, and stops the previous one.</summary>
    public void Play()
    {
        Stop();
        if (Clip is { Length: > 0 } clip)
            _playback = mixer.Start(this, clip);
    }

    public void Stop()
    {
        Playback?.IsDone = true;
        _playback = null;
    }
}
